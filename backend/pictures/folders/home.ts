/*
 * Assigns drawings to the picture paths of the tab bar, the home page, its banners and the general
 * icons used around them. Finished drawings, such as the banners and the logo, are entered as they
 * are, while line, tile, disc and similar makers are called when the module loads and leave a
 * drawing behind. The groups end up in one flat table, in which a path repeated further down would
 * replace the earlier entry without a warning.
 */
import * as banners from '../banners'
import { appIcon, logo } from '../brand'
import { colourful, disc, emoji, line, soft, tile } from '../icons'
import * as illustrations from '../illustrations'
import * as marks from '../marks'
import * as panels from '../panels'
import { title } from '../titles'
import { colours, inFolder, type Drawings } from '../svg'

/**
 * The palette's red is not taken out here; its one use, the failed payment, spells it colours.red.
 * The brand greens and blues of the payment and chat icons are literals, since they belong to
 * those services and should not follow a change of the palette.
 */
const { ink, dark, grey, pale, orange, white } = colours

/**
 * In the tab bar, each of the four tabs has a pair: a dark outline at rest and the filled form of
 * the same icon in orange when selected, so a new icon needs both forms. Names may hold further
 * folders, as 'img/login/zentrovi_logo.png' does under /static/. The logo stands under three paths
 * and is the same drawing each time. It has no lettering, so toFile turns it into a PNG of 200 *
 * 1.5 = 300 pixels, whereas the banners contain words and go out as SVG despite names ending in
 * .png.
 */
export const home: Drawings = {
  ...inFolder('/static/tabar-icon/', {
    'home.png': line('house', dark),
    'home-selected.png': line('house-fill', orange),
    'zp.png': line('hard-hat', dark),
    'zp-selected.png': line('hard-hat-fill', orange),
    'qz.png': line('users-three', dark),
    'qz-selected.png': line('users-three-fill', orange),
    'my.png': line('user', dark),
    'my-selected.png': line('user-fill', orange),
    'icon_comment.png': line('chat-circle-dots', grey),
  }),

  ...inFolder('/static/img/index/', {
    'icon_home_job.png': tile('orange', 'hard-hat-fill'),
    'icon_home_recruitment.png': tile('blue', 'users-three-fill'),
    'icon_home_device.png': tile('amber', 'bulldozer-fill'),
    'icon_icon_home_repair.png': tile('teal', 'wrench-fill'),
    'icon_AI_resume.png': tile('violet', 'robot-fill'),
    'icon_home_apprentice.png': tile('red', 'hand-coins-fill'),
    'icon_legal_aid.png': tile('green', 'scales-fill'),
    'icon_sign_in.png': line('calendar-check', ink),
    'icon_sing_in.png': marks.done,
    'icon_add_circle.png': line('plus-circle', ink),
    'icon_search.png': marks.search,
    'icon_refresh.png': line('arrows-clockwise', pale),
    'icon_del.png': line('trash', pale),
    'caret_down.svg': line('caret-down-fill', pale),
    'img_title_selected.png': marks.underline,
    'img_selected_bar.png': marks.underline,
    'label_charge_for.png': panels.feeTag,
    'default@2x.png': disc('#ffd9bd', 'user-fill', orange),
    'icon_pay_success.png': marks.done,
    'icon_pay_fail.png': line('x-circle-fill', colours.red),
  }),

  ...inFolder('/static/images/', {
    'banner_home01.png': banners.boostBanner,
    'banner_home02.png': banners.jobsBanner,
    'banner_home03.png': banners.hiringBanner,
    'banner_home05.png': banners.inviteBanner,
  }),

  ...inFolder('/static/img/generalPurpose/', {
    'icon_positioning.png': line('map-pin-fill', orange),
    'text_title.png': title('建筑招工找活 就上Zentrovi', ['#e75900', '#ff9d2e'], 44),
    'icon_navbar_close.png': marks.close,
    'checkbox-circle_type_selected.png': marks.chosen,
    'radio_status_normal.png': marks.unchosen,
    'icon_permission_camera.png': soft('blue', 'camera-fill'),
    'icon_permission_location.png': soft('orange', 'map-pin-fill'),
    'icon_permission_storage.png': soft('green', 'folder-open-fill'),
    'img_newVersion.png': illustrations.newVersion,
    'icon_add_orange.png': line('plus-bold', orange),
    'icon_weChat.png': disc('#2dc100', 'wechat-logo-fill'),
    'icon_alipay.png': disc('#1677ff', 'wallet-fill'),
    'icon_arrows_fill_right_24.png': line('caret-right', pale),
    'icon_arrows_orange-right.png': line('caret-right-bold', orange),
    'icon_filter_normal.png': line('funnel-simple', dark),
    'icon_messages_hint.png': line('info-fill', '#ff9f1c'),
    'icon_no_comments_yet.png': illustrations.empty('chat-circle-dots-fill'),
    'icon_scoring.png': line('info-fill', '#ff9f1c'),
    'icon_xinzenggenjinjiluadd.png': marks.addPicture,
    'icon_zan.png': line('thumbs-up-fill', orange),
    'img-expression1.png': emoji('loudly-crying-face'),
    'img-expression2.png': emoji('disappointed-face'),
    'img-expression3.png': emoji('neutral-face'),
    'img-expression4.png': emoji('slightly-smiling-face'),
    'img-expression5.png': emoji('smiling-face-with-heart-eyes'),
    'img_star_all.png': marks.starLit,
    'img_star_half.png': marks.starHalf,
    'img_star_none.png': marks.starGrey,
  }),

  ...inFolder('/static/', {
    'message-icon.png': colourful('alert-48'),
    'img/zentrovi_logo.png': logo,
    'img/app_icon.png': appIcon,
    'img/login/zentrovi_logo.png': logo,
    'img/my/zentrovi_logo.png': logo,
    'img/login/icon_wechat.png': disc('#2dc100', 'wechat-logo-fill', white, 32),
    'img/radio_status_normal.png': marks.unchosen,
    'img/checkbox-circle_type_selected.png': marks.chosen,
    'img/alarm-bg.png': panels.notice,
    'img/home/icon_arrows_chevron-right.png': line('caret-right-bold', white),
  }),

  ...inFolder('/static/own/', {
    'caret_up.png': line('caret-up-fill', orange),
    'icon_coin.png': marks.coins,
    'icon_today.svg': marks.today,
  }),
}
