/*
 * Assigns drawings to the picture paths of the circles pages, in four folders that are spread into
 * one table. Most entries come from shared makers for icons, markers, panels and titles; the
 * opening quote, the rating bubble and the chip are composed here because they combine or turn
 * basic shapes. Several drawings stand under more than one path, since the same file name in
 * another folder is a separate key. The folder /static/own/ is also filled by the tables for home,
 * jobs and market, so look there as well before adding a name to it.
 */
import { colourful, disc, glyph, line, soft, tile } from '../icons'
import { corner, hot, pin, place } from '../markers'
import * as illustrations from '../illustrations'
import * as marks from '../marks'
import * as panels from '../panels'
import { caption, pill, title } from '../titles'
import { box, colours, gradient, inFolder, svg, type Drawing, type Drawings } from '../svg'

/**
 * Two ways of giving a colour meet in this table. The makers line and disc take a value, such as
 * the constants here or a literal like '#ff5f8f', while tile, soft, pin, corner and panels.head
 * take a name in quotes, such as 'orange'. The constant orange and the string 'orange' are
 * therefore not interchangeable. The chip also writes the constant straight into its stroke
 * attribute, where a colour value is needed.
 */
const { ink, dark, grey, orange, white, blue, green, gold } = colours

/**
 * Makes the opening mark by turning the closing one half a circle. The turn is about 24,24, the
 * middle of the 48 square, so a point at 10,12 lands on 38,36 and stays in the picture; a turn
 * about the corner would move it to negative coordinates, out of sight. The entry
 * icon_yinhao_right.png shows the same glyph unturned, with the colour written out a second time,
 * so change both to keep the pair alike.
 */
const openingQuote: Drawing = () =>
  svg(48, 48, `<g transform="rotate(180 24 24)">${glyph('quotes-fill', 0, 0, 48, '#d9c3a5')}</g>`)

/** Stars that somebody gives, beside the star of the favourites. */
const rating =
  (bubble: string, colour: string, star = colour): Drawing =>
  () =>
    svg(48, 48, glyph(bubble, 0, 0, 48, colour) + glyph('star-fill', 13, 13, 22, star))

/** The ground of a chosen chip. */
const chip: Drawing = () =>
  svg(
    160,
    160,
    `<defs>${gradient('ground', ['#fff0e0', '#ffe0c2'])}</defs>` +
      box(2, 2, 156, 156, `fill="url(#ground)" stroke="${orange}" stroke-width="3"`, 20),
  )

export const circles: Drawings = {
  ...inFolder('/static/gyq/', {
    'icon_more.png': marks.more,
    'bt_selected.png': marks.underline,
    'icon_approve_clicked.png': line('thumbs-up-fill', orange),
    'icon_approve_normal.png': line('thumbs-up', grey),
    'icon_arrow.png': line('caret-down', blue),
    'icon_circle_affiliation.png': line('users-three-fill', orange),
    'icon_collect_normal.png': marks.starOutline,
    'icon_collected.png': marks.starLit,
    'icon_del_2.png': marks.close,
    'icon_success.png': colourful('checkmark-circle-48'),
    'img-hot-t.png': title('热门话题', ['#f5382c', '#ff8a1f'], 36),
    'img_gyq_answers.png': illustrations.empty('question-fill'),
    'img_gyq_dynamic.png': illustrations.empty('camera-fill'),
    'fb/icon_add_img.svg': marks.addPicture,
    'fb/icon_circle-selected.png': line('users-three', dark),
    'fb/icon_draft_Box.svg': line('tray-arrow-down', dark),
    'fb/icon_location.svg': line('map-pin', dark),
    'fb/icon_topic.svg': line('hash', orange),
    'gy-more/icon_remove.png': line('user-minus', dark),
    'gy-more/icon_report_40.png': marks.report,
    'qr/card_code.png': panels.wash(600, 860, ['#fff1e3', '#ffffff', '#ffffff'], 32),
    'qr/icon_download.png': line('download-simple-bold', white),
    'qr/icon_ercode.png': line('qr-code', white),
    'qr/text.png': title('扫码加入圈子', ['#e75900', '#ff9d2e'], 44),
    'wd/circle_joined.png': panels.head('blue', 360),
    'wd/circle_mine.png': panels.head('orange', 360),
  }),

  ...inFolder('/static/img/gyq/', {
    'icon_arrows_chevron-left.png': marks.back,
    'icon_navbar_back@2x.png': marks.back,
    'icon_navbar_type_search1.png': line('magnifying-glass', ink),
    'is_shou_cang.png': marks.starLit,
    'not_shou_cang.png': marks.starOutline,
    'icon_collection.png': line('star', white),
    'icon_scored.png': rating('chat-circle-fill', '#ff9f1c', white),
    'icon_not_score.png': rating('chat-circle', ink),
    'stars_1.png': marks.starLit,
    'stars_2.png': marks.starGrey,
    'star@3x.png': marks.starLit,
    'star_on@3x.png': marks.starLit,
    'star_off@3x.png': marks.starGrey,
    'radio_circle_type_selected.png': marks.chosen,
    'radio_status_normal.png': marks.unchosen,
    'radio_disabled.png': marks.unavailable,
    'icon_multipleSheets.png': line('images-square-fill', white),
    'icon_add.png': line('plus-bold', orange),
    'icon_add_bule.png': line('plus-bold', blue),
    'icon_join_circle.png': line('plus-circle-fill', orange),
    'icon_address.png': line('map-pin-fill', orange),
    'icon_in_map@2x.png': line('map-trifold-fill', blue),
    'icon_arrows_fill-down.png': line('caret-down-fill', grey),
    'icon_arrows_fill-down@2x.png': line('caret-down-fill', grey),
    'icon_dimensional_code.png': line('qr-code', ink),
    'icon_approve_clicked.png': line('thumbs-up-fill', orange),
    'icon_approve_normal.png': line('thumbs-up', grey),
    'icon_comment_normal.png': line('chat-circle-dots', grey),
    'icon_Comment_Property_wen_da.png': line('chat-teardrop-text', grey),
    'icon_topic.png': line('hash', orange),
    'icon_topic_details.png': line('hash', orange),
    'icon_yinhao_left.png': openingQuote,
    'icon_yinhao_right.png': line('quotes-fill', '#d9c3a5'),
    'icon_member.png': line('crown-simple-fill', gold),
    'gender_icon_men@3x.png': disc(blue, 'gender-male-bold', white, 32),
    'gender_icon_women@3x.png': disc('#ff5f8f', 'gender-female-bold', white, 32),
    'marker_circle_joined@2x.png': pin('green', 'users-three-fill'),
    'marker_circle_orange@2x.png': pin('orange', 'users-three-fill'),

    'icon_circle-img.png': line('users-three-fill', orange),
    'icon_business-img.png': line('handshake-fill', blue),
    'icon_shebei-img.png': line('bulldozer-fill', '#f59a00'),
    'icon_personal_circle.png': tile('orange', 'user-circle-fill'),
    'icon_circle_enterprises.png': tile('blue', 'buildings-fill'),
    'icon_publish_hire@2x.png': tile('orange', 'megaphone-fill'),
    'icon_group_chat@2x.png': tile('blue', 'chats-circle-fill'),
    'icon_entry_fee@2x.png': tile('red', 'hand-coins-fill'),
    'icon_individualType.png': chip,

    'icon-top1.png': place(1),
    'icon-top2.png': place(2),
    'icon-top3.png': place(3),
    'icon-top4.png': place(4),
    'icon_hot1@2x.png': hot(1),
    'icon_hot2@2x.png': hot(2),
    'icon_hot3@2x.png': hot(3),
    'icon-top-isFee.png': corner('收费', 'orange'),

    'bg_worker_details.png': panels.head('orange', 480),
    'bg_top.png': panels.head('orange', 480),
    'bg_individual.png': panels.horizon('#3d4653', '#6b4a32', 460),
    'best-circles-bg.png': panels.horizon('#1e1a17', '#5a3d22', 420, '#ffcf8a'),
    'bg_creatingCirclesType.png': panels.head('orange', 1334),
    'bg_creat_group@2x.png': illustrations.groupCard,
    'img-bannar1.png': title('好评圈子榜', ['#ffe9c4', '#ffc061'], 64),
    'img-bannar2.png': title('接单圈子榜', ['#ffe9c4', '#ffc061'], 64),
    'img_emptyState_2.png': illustrations.empty('users-three-fill'),
    'img_emptyState_3.png': illustrations.empty('trophy-fill'),

    'img_to_group@2x.png': caption('我创建和加入的圈子', '都在这里查看'),
    'text_to_group@2x.png': caption('点这里可以创建', '属于自己的圈子'),
    'text_topic_ hot_list.png': caption('点击话题，', '发现行业新鲜事'),
    'btn_kown@2x.png': pill('知道了'),
    'btn_go@2x.png': pill('去看看'),
  }),

  ...inFolder('/static/img/circle/', {
    'bg_circleCreate.png': panels.head('blue', 420),
    'icon_circle_more.png': soft('grey', 'dots-three-bold'),
    'icon_circle_woodworking.png': soft('orange', 'hammer-fill'),
    'icon_real_name_authentication.png': line('seal-check-fill', blue),
    'icon_enterprise_certification.png': line('seal-check-fill', green),
    'img_real-name_authentication.png': illustrations.colourEmblem('contact-card-48', 'blue'),
    'img_enterprise_certification.png': illustrations.colourEmblem('building-48', 'green'),
    'img_maintenance_personnel_certification.png': illustrations.colourEmblem(
      'wrench-screwdriver-32',
      'orange',
    ),
  }),

  ...inFolder('/static/own/', {
    'link_circles.png': tile('blue', 'users-three-fill'),
    'link_praise.png': tile('red', 'thumbs-up-fill'),
    'link_orders.png': tile('amber', 'trophy-fill'),
    'link_posts.png': tile('green', 'chat-circle-text-fill'),
    'link_map.png': tile('violet', 'map-trifold-fill'),
    'img_team_certification.png': illustrations.colourEmblem('people-team-48', 'teal'),
  }),
}
