import type { Id } from './answer'

/** Yuan or points, as a number or as a text such as "12.50". */
export type Amount = number | string

/** What a user has: `money` in yuan, `score` in points. */
export interface WalletSummary {
  money: Amount
  score: number
}

/** What leads from an entry of a log to the record that caused it. */
export interface RecordLink {
  /** Title of the record; empty when there is none. */
  association_view: string
  /** The page of the record, without a query. */
  page_home: string
  /** 1 an order, 4 a bought right, any other an item. */
  list_type: Id
  list_id: Id
  order_people_id: Id
}

/** What the movements of both logs have. */
interface Movement {
  /** May be empty. */
  icon: string
  memo: string
  create_time: string
}

interface LogEntry extends Movement {
  remark: string
  /** 1 in, 2 out. */
  type: 1 | 2
}

/** `score` without its sign, `yum_score` with it. */
export interface PointsLogEntry extends LogEntry {
  id: number
  score: Amount
  yum_score: Amount
}

/** One of the latest movements. Yuan: `money` without its sign, `yum_money` with it. */
export interface LatestBalanceEntry extends Movement {
  id: number
  money: Amount
  yum_money: Amount
}

export interface BalanceLogEntry extends LogEntry, LatestBalanceEntry {}

/** The entries of a month that stand on one page of a log, with the sums of the whole month. */
interface LogMonth<Entry> {
  month: string
  short_month: Id
  income_sum: Amount
  expenditure_sum: Amount
  list: Entry[]
}

export interface PointsLogMonth extends LogMonth<PointsLogEntry> {
  gift_sum: Amount
}

export type BalanceLogMonth = LogMonth<BalanceLogEntry>

export interface PointsLogDetail extends LogEntry, RecordLink {
  yum_score: Amount
  /** Whom it has to do with, where `list_type` is 34. */
  related_user_name?: string
  order_id: Id
}

export interface BalanceLogDetail extends LogEntry, RecordLink {
  yum_money: Amount
  gl_user_name: string
  order_type: string
  order_id: Id
}

/** '' all, '3' given as a gift, '1' received, '2' spent. */
export type PointsLogFilter = '' | '1' | '2' | '3'

/** 0 all, 1 income, 2 expense, 3 introduction fees, 4 commissions, 5 recharges. */
export type BalanceLogFilter = 0 | 1 | 2 | 3 | 4 | 5

/** An amount of yuan as it is typed: at most two decimals. */
export const isAmount = (text: string) => /^\d{1,8}(\.\d{0,2})?$/.test(text)

/** Under what the App Store keeps who bought something. It wants a UUID: this one ends in the user's number. */
export const storeBuyer = (userId: number) => `00000000-0000-4000-8000-${String(userId).padStart(12, '0')}`

/** The least that can be withdrawn, in yuan, but for a whole balance. */
export const leastWithdrawal = 100
export const withdrawalRule = `每次至少提现${leastWithdrawal}元，余额不足${leastWithdrawal}元时须一次提完`

/** 0 under review, 1 waits for the user to accept the transfer, 2 paid, 3 refused, 4 failed, 5 expired. */
export type WithdrawalStatus = 0 | 1 | 2 | 3 | 4 | 5

export interface WithdrawalRecord {
  id: Id
  status_view: string
  apply_money: Amount
  desc: string
  status: WithdrawalStatus
  create_time: string
}

export interface WithdrawalStep {
  title: string
  /** 1 reached. */
  state: 0 | 1
  /** May be empty. */
  completion_time: string
  /** Stands in for the time of the second step. */
  desc: string
}

export interface WithdrawalDetail {
  apply_money: Amount
  status: WithdrawalStatus
  step?: WithdrawalStep[]
  desc_array?: { name: string; value: string }[]
  create_time: string
  /** The transfer that waits for the user; empty without one. */
  package_info: string
}

/** Where a withdrawal can go. */
export interface PayoutAccount {
  id: number
  way: 'wechat' | 'alipay' | 'card'
  /** "微信钱包", or the bank and the kind of card. */
  title: string
  /** Shortened, such as "•••• 6225". */
  account: string
}

/** A debit card as its holder files it. */
export interface BankCard {
  name: string
  cardIdentity: string
  yhkKaHao: string
  card_type: string
}

export interface BankBinAnswer {
  /** Whether this is a bank card's number that is known. */
  falg: boolean
  data?: { bankName: string; cardType: string }
}
