import type { ListType } from '@contract'
import type { CancelWish } from '../orders/records'
import type { Money } from '../money'
import { Table } from '../table'

export type PayPurpose =
  | 'introductionFee'
  /** Of a boss who cancels a taken job. */
  | 'cancellationFee'
  | 'circle'
  | 'points'
  /** Money for the balance. */
  | 'topUp'
  /** Of who has offered one for trading his machine. */
  | 'tradeFee'
  /** Of somebody who repairs machines. */
  | 'deposit'
  /** The deposit of somebody who publishes opportunities. */
  | 'publishing'
  /** What opens a business opportunity. */
  | 'opportunity'
  /** What opens the notices of a tender, an award or a project. */
  | 'tender'
  | 'boost'

/** Something to pay. It is known under this one id wherever it shows. */
export interface PayOrder {
  id: number
  userId: number
  purpose: PayPurpose
  /** The record that the purpose is about: a job order, a circle, a purchase. 0 without one. */
  subjectId: number
  price: Money
  /** What it and its log entry are called, such as "圈子入圈费". */
  title: string
  /** The record that its log entry leads to. */
  about?: EntrySubject
  /** The application to cancel a job that this service fee starts. */
  wish?: CancelWish
  until: number
  paidAt?: number
  way?: PayWay | 'wechat'
}

/** What WeChat knows of a payment. */
export interface Bill {
  id: number
  payOrderId: number
  prepayId: string
  paySign: string
}

/** The deposits are kept apart: one of who repairs machines, one of who publishes opportunities. */
export type Purse = 'points' | 'money' | 'deposit' | 'publishing'
/** The purses that something can be paid from. */
export type PayWay = 'points' | 'money'

/** A movement in one of a user's purses. What the purse holds is their sum. */
export interface Entry {
  id: number
  userId: number
  purse: Purse
  /** Whole price, or whole tenths of a point; above 0 it came in. */
  amount: number
  cause:
    | PayPurpose
    | 'storePurchase'
    | 'welcome'
    | 'signIn'
    | 'task'
    | 'invitation'
    | 'commission'
    | 'call'
    | 'chat'
    | 'wages'
    | 'withdrawal'
    | 'conversion'
    | 'deduction'
    | 'refund'
    /** Of an introduction fee. */
    | 'feeIncome'
    /** Of an opportunity that somebody has unlocked. */
    | 'opportunityIncome'
    /** Of a circle that somebody has paid to join. */
    | 'circleIncome'
  /** What its log entry is called. */
  title: string
  /** The record that its log entry leads to. */
  about?: EntrySubject
  at: number
}

export interface EntrySubject {
  /** `order`: a job that was taken. `repair`: an order for a repair. */
  type: ListType | 'order' | 'repair' | 'tender' | 'right' | 'person' | 'withdrawal' | 'commission'
  id: number
}

export const paymentTables = () => ({
  entries: new Table<Entry>(),
  payOrders: new Table<PayOrder>(),
  bills: new Table<Bill>(),
})
