import type { BalanceInfo, FeeInfo, PayType } from '@contract'

/** What a user can pay with inside the app. */
export type PayWay = 'money' | 'points'
export type PaymentWay = PayWay | 'wechat'

export interface WayName {
  name: string
  picture: string
}

/** What a user has of each. Of the points nothing is told where they can't pay. */
export type Wallet = BalanceInfo & Partial<FeeInfo>

interface WayLook extends WayName {
  /** What the user has of it. */
  caption: string
  amount: (wallet: Wallet) => string
  short: string
  isShort: (wallet: Wallet) => boolean
  /** Where there is more of it. */
  page: string
}

export const wayLooks: Record<PayWay, WayLook> = {
  money: {
    name: '余额支付',
    picture: '/static/images/icon_Payment_balance.png',
    caption: '可用余额',
    amount: ({ money }) => `${money}元`,
    short: '余额不足',
    isShort: ({ insufficient_balance }) => insufficient_balance === 1,
    page: '/pagesIntegral/balance',
  },
  points: {
    name: '积分支付',
    picture: '/static/images/icon_Payment_integral.png',
    caption: '可用积分',
    amount: ({ score = '-', about_score_balance = '' }) => score + about_score_balance,
    short: '积分不足',
    isShort: ({ underintegration }) => underintegration === 1,
    page: '/pagesIntegral/rechargeAmount',
  },
}

const wechat: WayName = { name: '微信支付', picture: '/static/img/generalPurpose/icon_weChat.png' }

export const nameOf = (way: PaymentWay): WayName => (way === 'wechat' ? wechat : wayLooks[way])

/** The way that has paid. */
export const paidWays: Partial<Record<PayType, WayName>> = {
  1: wayLooks.money,
  2: wayLooks.points,
  3: wechat,
}
