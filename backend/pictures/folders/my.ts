/*
 * Maps the picture files of the personal pages to their drawings: heads, menu tiles, states, empty
 * lists and small signs. Three pictures that no maker supplies are put together first from plain
 * shapes, and the table then refers to them by name. In those, shapes joined with + are painted in
 * that order, so a later one covers an earlier one: the avatar's hair or cap goes over the head,
 * and the tick over the filled corner.
 */
import { colourful, line, soft, tile } from '../icons'
import * as illustrations from '../illustrations'
import * as marks from '../marks'
import * as panels from '../panels'
import { title } from '../titles'
import { box, circle, colours, fill, inFolder, path, picture, stroke, type Drawings } from '../svg'

/**
 * The greys tell states apart where the glyph stays the same: the trash is dark in
 * icon_clear_normal.png and faint in icon_clear_disable.png. In the same way green, red and orange
 * carry the meaning of the succeeded, failed and waiting signs, next to their different glyphs.
 */
const { ink, dark, grey, pale, faint, orange, white, blue, green, red } = colours

/** The ticked corner of the chosen option. */
const tickedCorner = picture(
  48,
  48,
  path('M48 0V40a8 8 0 0 1-8 8H0z', fill(orange)) + path('M25 33l5 5l10-10', stroke(white, 4)),
)

/** A worker without a face, for whoever has set no picture. */
const avatar = picture(
  120,
  120,
  box(0, 0, 120, 120, fill('#ffe6d2')) +
    path('M14 120c0-26 20-38 46-38s46 12 46 38z', fill('#ff9d52')) +
    box(50, 70, 20, 22, fill('#f7bd8e'), 8) +
    circle(60, 56, 23, fill('#ffd0a8')) +
    path('M34 50C34 31 44 22 60 22s26 9 26 28z', fill(orange)) +
    box(29, 47, 62, 7, fill(orange), 3.5),
)

/**
 * The yuan sign as strokes, so its look depends on no font. Two arms run from (12, 8) and (36, 8)
 * to meet at (24, 23), a stem goes down to 42, and two bars cross it at 24 and 32. Everything is
 * symmetrical about 24, the middle of the canvas; a shifted point would put the sign off centre.
 */
const yuan = picture(48, 48, path('M12 8L24 23L36 8M24 23V42M12 24H36M12 32H36', stroke(ink, 5)))

/**
 * emblem takes a scale as its last argument: the default 1 gives 96 by 96, and the 3 of
 * img_boss_1.png gives 288 by 288 with the same layout enlarged. colourful always draws at 48,
 * whatever number the icon's name ends in: an icon 32 units wide and high is scaled by 48 / 32 =
 * 1.5, one of 48 by 1. Several keys share one drawing, such as tickedCorner, yuan and the company
 * tile, so editing a shared constant changes each of its files, while the company tile is written
 * out twice and needs both lines changed.
 */
export const my: Drawings = {
  ...inFolder('/static/img/my/', {
    'bg_mine.png': panels.head('orange', 520),
    'bg_submission.png': panels.head('orange', 200),
    'contact_bg.png': panels.head('orange', 420),
    'qiye_bg_2.png': panels.horizon('#2f6be8', '#6aa2ff', 420),
    'default_avatar.png': avatar,
    'company_Logo.png': tile('blue', 'buildings-fill'),
    'icon_qiye_S@3x.png': tile('blue', 'buildings-fill'),

    'icon_switching_identitie.png': line('user-switch', ink),
    'icon_sweep.png': line('scan', ink),
    'icon_settings.png': line('gear-six', ink),
    'icon_mine_jobhunter_resume.png': tile('orange', 'identification-card-fill'),
    'icon_mine_jobhunter_expect.png': tile('blue', 'target-bold'),
    'icon_mine_jobhunter_record.png': tile('teal', 'clipboard-text-fill'),
    'icon_mine_recruiter_issue.png': tile('orange', 'megaphone-fill'),
    'icon_mine_recruiter_recruitment_managemen.png': tile('blue', 'users-four-fill'),
    'icon_mine_recruiter_data.png': tile('teal', 'clipboard-text-fill'),

    'img_job_on.png': illustrations.emblem('construction-worker', 'orange'),
    'img_work_out.png': illustrations.emblem('magnifying-glass-tilted-left', 'blue'),
    'job_selection.png': tickedCorner,
    'job_search_option.png': tickedCorner,
    'img_boss_1.png': illustrations.emblem('office-worker', 'blue', 3),
    'img_niuren_1.png': illustrations.emblem('construction-worker', 'orange', 3),

    'img_emptyState.png': illustrations.empty('tray-fill'),
    'img_emptyState3.png': illustrations.empty('hard-hat-fill'),
    'img_emptyState_tool.png': illustrations.empty('ticket-fill'),
    'img_empty_record.png': illustrations.empty('receipt-fill'),
    'icon_expectations_1.png': illustrations.emblem('bullseye', 'orange'),
    'icon_strengths_1.png': illustrations.emblem('trophy', 'amber'),
    'icon_experience_1.png': illustrations.emblem('building-construction', 'blue'),

    'img_successful_authentication.png': colourful('shield-checkmark-48'),
    'img_successful_submission.png': colourful('send-clock-32'),
    'img_authentication_failed.png': colourful('dismiss-circle-48'),
    'icon_time.png': line('clock-countdown-fill', orange),
    'icon_succeed.png': line('check-circle-fill', green),
    'icon_failed.png': line('x-circle-fill', red),

    'icon_add_img.png': marks.addPicture,
    'icon_imgdel.png': marks.remove,
    'icon_add.png': line('plus-circle', orange),
    'icon_del_24.png': line('x', grey),
    'icon_del@2x.png': line('x-circle-fill', faint),
    'icon_edit.png': marks.edit,
    'icon_phone.png': line('phone-fill', green),
    'icon_wechat.png': marks.wechat,
    'icon_experience.png': line('crane-tower', orange),
    'icon_clear_normal.png': line('trash', dark),
    'icon_clear_disable.png': line('trash', faint),
    'icon_illustrate_size_S.png': line('info', pale),
    'icon_notice.png': line('warning-circle-fill', '#ff9f1c'),
    'icon_navbar_type_not_interested.png': line('x-circle', white),
    'icon_arrows.png': line('arrow-right', pale),
    'icon_arrows_chevron-right.png': marks.forward,
    'icon_arrows_property_blue_chevron-right.png': line('caret-right-bold', blue),
    'icon_arrows_property_orange_right.png': line('caret-right-bold', orange),
    'img_title_selected@2x.png': marks.underline,

    'icon_qz_position@2x.png': soft('orange', 'map-pin-fill'),
    'icon_qx_phone@2x.png': soft('green', 'address-book-fill'),
    'icon_qx_mic@2x.png': soft('violet', 'microphone-fill'),
    'icon_qx_camera-image@2x.png': soft('blue', 'image-fill'),

    'img_nav_info.png': title('招采信息', ink, 40),
    'zhaobiao_nav.png': title('招标信息', ink, 40),
    'zhongbiao_nav.png': title('中标信息', ink, 40),
    'img_nav_searchCompany@3x.png': title('查企业', ink, 40),

    'icon-ji_fen_zhuan_huan_qian.png': yuan,
    'icon_unitRMB.png': yuan,
    'icon_ji_fen_zhuan_huan.png': marks.coins,
    'icon_ji_fen_zhuan_huan_fang_xiang.png': soft('orange', 'arrow-down-bold'),
  }),
  ...inFolder('/static/own/', {
    'icon_unlocked.png': line('lock-key-open', ink),
    'icon_platform_code.png': line('barcode', grey),
    'img_phone_number.png': illustrations.emblem('mobile-phone', 'blue'),
    'img_cancel_account.png': illustrations.emblem('warning', 'amber'),
    'icon_add_account.png': soft('orange', 'user-plus-fill'),
    'icon_current_account.png': line('check-bold', orange),
    'icon_remove_account.png': line('minus-circle-fill', red),
    'icon_creative_post.png': tile('orange', 'camera-fill'),
    'icon_creative_question.png': tile('blue', 'question-fill'),
    'icon_creative_drafts.png': tile('teal', 'tray-fill'),
  }),
}
