/*
 * Maps the picture files of payments, points, invitations and paid extras to their drawings. Small
 * signs come from the glyph makers, wide grounds from panels and words from title, so a page with
 * its own colour has entries that must agree, as the violet strips and heads do with the violet
 * titles. The folder /static/img/my/ is also filled by my.ts; the two tables share no file name
 * there, and a new entry should keep it so.
 */
import { inviteHead } from '../banners'
import { colourful, disc, line, solid, tile } from '../icons'
import * as illustrations from '../illustrations'
import * as marks from '../marks'
import * as panels from '../panels'
import * as posters from '../posters'
import { ornament, title } from '../titles'
import { colours, fill, inFolder, path, picture, type Drawings } from '../svg'

/**
 * line paints no ground, so a glyph in white, such as shield-check-fill below, shows up only over
 * something darker. The white title of the earnings page likewise depends on what lies behind it.
 */
const { ink, grey, orange, white, red } = colours

/**
 * A triangle that points up: its base spans the whole lower edge from 0 to 32, and its tip touches
 * the upper edge at 16, the middle. With no margin below, it can sit flush on a box of the same
 * colour. The left, centre and right tips share it, as the shape is symmetrical.
 */
const bubblePoint = picture(32, 16, path('M0 16L16 0L32 16z', fill('#fff0e4')))

export const money: Drawings = {
  ...inFolder('/static/images/', {
    'checkbox-circle_type_selected.png': marks.chosen,
    'radio_status_normal.png': marks.unchosen,
    'radio_disabled.png': marks.unavailable,
    'icon_Payment_balance.png': solid('amber', 'wallet-fill'),
    'icon_Payment_integral.png': marks.coins,
    'icon_Payment_success.png': colourful('checkmark-circle-48'),
    'icon_Payment_fail.png': colourful('dismiss-circle-48'),
    'icon_project.png': line('shield-check-fill', white),
    'icon_arrows_fill-right.png': line('caret-right-fill', grey),
    'icon_arrows_right@2x.png': line('caret-right', grey),
    'icon_pay_circle@3x.png': marks.coins,
    'icon_step_arrow@3x.png': line('caret-double-right', '#ffb26b'),
    'icon-share-step1@3x.png': tile('orange', 'share-network-fill'),
    'icon-share-step2@3x.png': tile('blue', 'user-plus-fill'),
    'icon-share-step3@3x.png': tile('red', 'gift-fill'),
    'img_barcode@2x.png': marks.barcode,
    'img_card_top@3x.png': inviteHead,
    'text_myCode@3x.png': title('我的', ink, 40),
    'img_imvit_code@3x.png': title('邀请码', ['#f3700f', '#ff9d2e'], 40),
  }),

  ...inFolder('/static/img/distribution/', {
    'fenxiao_bg.png': posters.inviteSheet,
    'fenxiao_profit_bg.png': panels.horizon('#ff9d3c', '#ffe2c4', 460),
    'bg__revenue_custom@3x.png': panels.plate('orange', 'users-three-fill', 702, 240),
    'share_code.png': posters.inviteCode,
    'profit_title_img.png': title('我的收益', white, 56),
    'jieshao.png': line('sparkle-fill', orange),
    'icon_gyq.png': tile('orange', 'users-three-fill'),
    'icon_shangji.png': tile('blue', 'handshake-fill'),
    'icon_guanzhu.png': tile('red', 'heart-fill'),
    'icon_rule@3x.png': line('question', ink),
    'icon_jifen_yaoqing@3x.png': solid('amber', 'user-plus-fill'),
    'profit_type_1.png': solid('amber', 'user-plus-fill'),
    'profit_type_2.png': marks.coins,
    'img-empty-noInvited@3x.png': illustrations.empty('user-plus-fill'),
  }),

  ...inFolder('/static/img/my/', {
    'bg_signIn_jifen.png': illustrations.rewardCard,
    'bank_card_bg.png': panels.plate('red', 'bank-fill', 702, 300),
    'icon_points-2.png': disc(white, 'bank-fill', '#d63a45'),
    'bg_balance_2.png': panels.plate('orange', 'wallet-fill', 702, 260),
    'icon_takeOrders.png': illustrations.emblem('construction-worker', 'orange'),
    'icon_take_zp.png': illustrations.emblem('megaphone', 'blue'),
    'icon_recharge_details.png': solid('green', 'hand-withdraw-fill'),
    'img_zhuangs-left@2x.png': ornament('left'),
    'img_zhuangs-right@2x.png': ornament('right'),

    'bg_refresh-1@2x.png': panels.strip('blue'),
    'bg_refresh-2@2x.png': panels.head('blue', 420),
    'title_refreh_job@2x.png': title('简历自动刷新', ['#2565ea', '#5aa8ff'], 52),
    'title_refreh_job2@2x.png': title('职位自动刷新', ['#2565ea', '#5aa8ff'], 52),
    'icon_auto_re@2x.png': solid('blue', 'arrows-clockwise-bold'),
    'icon_improv@2x.png': solid('orange', 'trend-up-bold'),
    'icon_push@2x.png': solid('green', 'paper-plane-tilt-fill'),
    'icon_youhui@2x.png': line('seal-percent-fill', red),

    'bg_urgent-1@2x.png': panels.strip('red'),
    'bg_urgent-2@2x.png': panels.head('red', 420),
    'title_urgent@2x.png': title('加急找活', ['#ee3b3b', '#ff8a3c'], 52),
    'icon_first@2x.png': solid('orange', 'thumbs-up-fill'),
    'icon_improve@2x.png': solid('blue', 'trend-up-bold'),
    'icon_urgent@2x.png': solid('red', 'lightning-fill'),

    'bg_waigua.png': panels.head('violet', 560),
    'title_waigua@2x.png': title('找活神器', ['#5243e0', '#9a7bff'], 56),
    'title_zhaopin@2x.png': title('招人神器', ['#5243e0', '#9a7bff'], 56),
    'icon_job_up@2x.png': tile('orange', 'rocket-launch-fill'),
    'icon_waigua_urgent@2x.png': tile('red', 'lightning-fill'),
    'icon_waigua_shuaxin_jianli@2x.png': tile('blue', 'arrows-clockwise-bold'),
    'icon_waigua_card@2x.png': tile('teal', 'phone-call-fill'),
    'icon_waigua_chart@2x.png': tile('violet', 'chats-circle-fill'),
    'bg_quanyi_nav-1@2x.png': panels.strip('violet'),
    'bg_quanyi_bg-2@2x.png': panels.head('violet', 420),

    'bg_card-1@2x.png': panels.strip('teal'),
    'bg_card-2@2x.png': panels.head('teal', 420),
    'title_fast_card@2x.png': title('极速电话卡', ['#0b8a7c', '#3fd9c0'], 52),
    'bg_chart-1@2x.png': panels.strip('violet'),
    'bg_chart2@2x.png': panels.head('violet', 420),
    'title_chart_freely@2x.png': title('无限畅聊', ['#5243e0', '#9a7bff'], 52),
    'img_tip_left@2x.png': bubblePoint,
    'img_tip_center@2x.png': bubblePoint,
    'img_tip_right@2x.png': bubblePoint,
  }),

  ...inFolder('/static/own/', {
    'bg_job_up-1.png': panels.strip('orange'),
    'bg_job_up-2.png': panels.head('orange', 420),
    'title_job_up.svg': title('职位置顶', ['#f3700f', '#ff9d2e'], 52),
  }),
}
