/*
 * Holds the catalogue of boosts as constant data: how each market is shown, which market a product
 * id buys, and the packages and price rules behind each id. An order looks up its package in
 * `products` and its market in `marketOf`, and the views read name and icon from `markets`. Some
 * entries share one object or builder between two ids, so a change there reaches both.
 */
import type { Amount, BoostProductId, BoostProducts, CallPackage, MarketType } from '@contract'

interface Market {
  name: string
  /** Below `/static/img/my/`. */
  icon: string
}

const refresh = 'icon_waigua_shuaxin_jianli@2x.png'
const card: Market = { name: '极速电话卡', icon: 'icon_waigua_card@2x.png' }
const chat: Market = { name: '无限畅聊', icon: 'icon_waigua_chart@2x.png' }

export const markets: Record<MarketType, Market> = {
  BOSS_POSITION_AT_THE_TOP: { name: '置顶职位', icon: 'icon_job_up@2x.png' },
  BOSS_REFRESH_POSITION: { name: '刷新职位', icon: refresh },
  BOSS_QUICK_CALL_CARD: card,
  BOSS_UNLIMITED_CONVERSATION: chat,
  NR_URGENT_RESUME: { name: '加急简历', icon: 'icon_waigua_urgent@2x.png' },
  NR_REFRESH_YOUR_RESUME: { name: '刷新简历', icon: refresh },
  NR_QUICK_CALL_CARD: card,
  NR_UNLIMITED_CONVERSATION: chat,
}

export const marketOf: Record<BoostProductId, MarketType> = {
  '1': 'BOSS_POSITION_AT_THE_TOP',
  '2': 'BOSS_REFRESH_POSITION',
  '3': 'BOSS_QUICK_CALL_CARD',
  '4': 'BOSS_UNLIMITED_CONVERSATION',
  '5': 'NR_URGENT_RESUME',
  '6': 'NR_REFRESH_YOUR_RESUME',
  '7': 'NR_QUICK_CALL_CARD',
  '8': 'NR_UNLIMITED_CONVERSATION',
}

const refreshing: BoostProducts['2'] = {
  rule: { time_unit_price: 0.1 },
  times: [
    { time: '1', discount_desc: '', discount: '' },
    { time: '3', discount_desc: '9折', discount: 0.9 },
    { time: '7', discount_desc: '8折', discount: 0.8 },
  ],
}

/**
 * Each total is the head count times the unit price, such as 20 × 1.5 = 30. `price` decides the
 * form of both amounts: product 3 keeps 9 as a number, product 7 gets "9.00".
 */
const calls = (price: (yuan: number) => Amount): CallPackage[] => [
  { person_count: 5, total_price: price(9), unit_price: price(1.8), is_recommendations: 0 },
  { person_count: 20, total_price: price(30), unit_price: price(1.5), is_recommendations: true },
  { person_count: 100, total_price: price(120), unit_price: price(1.2), is_recommendations: 0 },
]

const chats = (partner: string): BoostProducts['4'] => {
  // `special_price` is what a buyer pays and `total_price` what it is compared with: `days(3, 10,
  // 9.9, 18, …)` costs 9.9 and counts 8.1 as saved. The tag is wording alone, so it has to be kept
  // in step with the prices by hand.
  const days = (day: number, chats: number, special_price: number, total_price: number, tag: string) => ({
    title: `${day}天畅聊`,
    special_price,
    total_price,
    day,
    number_chats: chats,
    number_chatslimit: `${day}天内，每天可主动与${chats}位${partner}开聊，次日重新计数`,
    discount_desc: tag,
  })
  return {
    rule: {},
    times: [days(3, 10, 9.9, 18, '限时特惠'), days(7, 15, 19.9, 40, '半价'), days(30, 20, 68, 160, '超值')],
  }
}

/**
 * `time` means hours for product 1 but days for 2, 5 and 6, and is a string in some and a number
 * in others. Orders therefore compare it as text.
 */
export const products: BoostProducts = {
  '1': {
    rule: { city: 2, province: 3, city_price: 2, province_price: 8 },
    times: [
      { time: '24', discount_desc: '限时9折', discount: 0.9 },
      { time: '48', discount_desc: '8折', discount: 0.8 },
      { time: '72', discount_desc: '', discount: 0.8 },
    ],
  },
  '2': refreshing,
  '3': { rule: {}, times: calls((yuan) => yuan) },
  '4': chats('牛人'),
  '5': {
    rule: { city: 2, province: 3, city_price: '1.00', province_price: '5.00' },
    times: [{ time: 1 }, { time: 3 }, { time: 7 }],
  },
  '6': refreshing,
  '7': { times: calls((yuan) => yuan.toFixed(2)) },
  '8': chats('老板'),
}
