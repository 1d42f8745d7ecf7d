/*
 * Covers the money and points pages: the logs with their filters, topping up, converting,
 * withdrawing and the daily sign-in.
 */
import { boss, worker } from '../../backend/testing'
import { testForms, testRequests } from './app'

// The button repeats the chosen sum, so the top-up row also fails if 50元 doesn't reach its label.
testRequests([
  ['what was paid out', boss, '/pagesIntegral/balanceMingXi', ['支出'], '/my/money_log_v2', { type: 2 }],
  [
    'what points were used for',
    worker,
    '/pagesIntegral/jiFenMingXi',
    ['已使用'],
    '/my/score_log_v2',
    { type: '2' },
  ],
  [
    'a top-up of a chosen sum',
    boss,
    '/pagesIntegral/voucherCenter',
    ['50元', '立即充值 ￥50', '确认支付'],
    '/order/recharge_money',
    { money: '50' },
  ],
])

// In the row for a typed sum, 35 is entered after 500积分 was chosen and must win, both on the
// button and as score. The withdrawal sends the picked card as account_id 2.
testForms([
  [
    'points for money',
    boss,
    '/pagesM/zhuanHuanJiFen',
    [{ 输入转换金额: '20' }, '确认转换'],
    '/my/convert_money',
    { money: '20' },
    '1230',
  ],
  [
    'a withdrawal',
    boss,
    '/pagesIntegral/yuETiXian',
    [{ 提现金额: '200' }, '工商银行（储蓄卡）', '确认提现'],
    '/my/withdraw',
    { money: '200', account_id: 2 },
    '提现申请已提交',
  ],
  [
    'points for a typed sum',
    boss,
    '/pagesIntegral/rechargeAmount',
    ['500积分', { 输入充值金额: '35' }, '立即充值 ￥35'],
    '/order/recharge_score',
    { score: '35' },
    '支付方式',
  ],
  ['the points of the day', boss, '/pagesIntegral/jifen', ['点击签到'], '/user/qian_dao', {}, '今日签到成功'],
])
