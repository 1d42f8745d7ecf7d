/*
 * Assigns drawings to the picture paths for finding work, hiring, taking orders and claiming
 * unpaid wages. Almost everything is a one-line call to a shared maker, and the groups are spread
 * into one table. The clock under takeOrders is a single picture, so it is entered with its full
 * path instead of through inFolder. The folder /static/images/ is shared with the home table,
 * which keeps its banners there.
 */
import { disc, line, soft, tile } from '../icons'
import * as marks from '../marks'
import * as panels from '../panels'
import { title } from '../titles'
import { box, colours, fill, inFolder, picture, type Drawings } from '../svg'

/**
 * Values for line, disc and fill. In the status pictures, green marks success and red the icon of
 * a failure, but the wide ground behind a failed order is 'grey', a name that panels.head looks up
 * by itself.
 */
const { dark, grey, pale, white, orange, blue, red, green } = colours

/**
 * Two pictures are less plain than the icons. The ground drawable_bg_find_job.png runs from white
 * to white, so it is one flat colour and its 8 by 8 size can be stretched with no visible change.
 * The bar frame_40.png spans x 18 to 28 and y 6 to 42, and its radius of 5 is half its width,
 * which rounds both ends. Hours_of_pay.png and Proportion_of_wages.png stand in two folders with
 * equal drawings, so change them in pairs.
 */
export const jobs: Drawings = {
  ...inFolder('/static/img/zp/', {
    'drawable-xxxhdpi_icon_add.png': line('plus-circle-fill', orange),
    'drawable_bg_find_job.png': panels.wash(8, 8, [white, white]),
    'icon_location.png': marks.location,
    'icon_location_1.png': marks.location,
    'icon_map_position.png': line('map-pin-fill', red),
    'icon_report_40.png': marks.report,
    'Reporting.png': line('smiley-sad', dark),
    'icon_verified_1.png': marks.verified,
    'icon_Experience.png': line('briefcase', grey),
    'icon_construction_unit.png': line('buildings', grey),
    'icon_project.png': line('crane-tower', grey),
    'icon_explain.png': line('info', pale),
    'icon_latest_time.png': line('clock', grey),
    'Hours_of_pay.png': line('clock-countdown', orange),
    'Proportion_of_wages.png': line('currency-cny', orange),
  }),

  ...inFolder('/static/img/qz/', {
    '0_Scoring.png': marks.starGrey,
    'icon_del_2.png': line('x', grey),
    'icon_expect.png': line('target', orange),
    'icon_expect-1.png': line('target', orange),
    'icon_expect-2.png': line('medal', orange),
    'icon_kind_tips.png': line('lightbulb-fill', '#ff9f1c'),
    'icon_warning.png': line('shield-warning-fill', red),
    'icon_release_hack.png': line('paper-plane-tilt-fill', white),
    'icon_release2.png': line('paper-plane-tilt-fill', white),
    'icon_share.png': line('share-fat', colours.ink),
    'Hours_of_pay.png': line('clock-countdown', orange),
    'Proportion_of_wages.png': line('currency-cny', orange),
    'frame_40.png': picture(48, 48, box(18, 6, 10, 36, fill(orange), 5)),
  }),

  '/static/img/takeOrders/icon_clock.png': line('clock-countdown-fill', orange),

  ...inFolder('/static/images/', {
    'bg_onOrder.png': panels.head('orange', 460),
    'bg_successfulOrder.png': panels.head('green', 460),
    'bg_failureOrder.png': panels.head('grey', 460),
    'icon_waiting.png': line('clock-countdown-fill', orange),
    'icon_success.png': line('check-circle-fill', green),
    'icon_failure.png': line('x-circle-fill', red),
    'wx_bg_orderInvite.png': panels.head('orange', 460),
    'wx_bg_orderWaiting.png': panels.head('blue', 460),
    'wx_bg_OrderSuccess.png': panels.head('green', 460),
    'wx_bg_OrderFailure.png': panels.head('grey', 460),
    'icon_more.png': line('dots-three-circle', dark),
    'icon_phone.png': line('phone', dark),
  }),

  ...inFolder('/static/img/wageArrears/', {
    'icon_0.png': line('x-circle-fill', red),
    'icon_1.png': line('check-circle-fill', green),
    'icon_2.png': line('clock-fill', '#ff9f1c'),
    'icon_arrows_right2.png': line('caret-right', pale),
    'icon_bgt_3.png': soft('orange', 'hard-hat-fill'),
    'icon_qy_3.png': soft('blue', 'buildings-fill'),
    'icon_tijiao_shijian.png': line('clock', grey),
    'icon_time1.png': line('clock-countdown-fill', orange),
    'icon_success3x.png': line('check-circle-fill', green),
    'icon_fail3x.png': line('x-circle-fill', red),
    'icon_pdf.png': line('file-pdf-fill', red),
    'icon_word.png': line('file-doc-fill', blue),
    'bg_qianxin_2.png': panels.horizon('#f3700f', '#f4f6f8', 460),
    'legal-aid-bg.png': panels.horizon('#1d4fc9', '#f4f6f8', 640),
    'plate-text.png': title('专业律师 免费援助', [white, '#dbe7ff'], 60),
    'success-text.png': title('成功案例', ['#1d4fc9', '#4f86f7'], 40),
    'icon_security.png': line('shield-check-fill', white),
    'icon_call.png': line('phone-fill', white),
    'icon_cooperate.png': tile('blue', 'handshake-fill'),
    'icon_guarantee.png': tile('green', 'shield-check-fill'),
    'img_avatar.png': disc('#ffd9bd', 'user-fill', orange),
  }),

  ...inFolder('/static/own/', {
    'icon_take_40.png': line('handshake', dark),
  }),
}
