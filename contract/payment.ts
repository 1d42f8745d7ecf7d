import type { Flag, Id } from './answer'

/** The balance, and whether it covers what is to be paid. */
export interface BalanceInfo {
  /** Yuan. */
  money: Id
  /** 1 it doesn't. */
  insufficient_balance: Flag
}

/** What a user can pay with. */
export interface FeeInfo extends BalanceInfo {
  /** The points, and what they are worth, in brackets. */
  score: number
  about_score_balance: string
  /** 1 when the points don't cover the amount. */
  underintegration: Flag
}

export interface OrderFeeInfo extends FeeInfo {
  /** The introduction fee. A boss who cancels has none. */
  order_info?: {
    /** Yuan. */
    fee: Id
    /** Seconds left to pay. */
    order_pay_time_remaining: number
  }
}

/** How something was paid: 1 from the balance, 2 with points, 3 through WeChat; 0 when it wasn't. */
export type PayType = 0 | 1 | 2 | 3

/** What the phone's payment call takes. */
export interface PayParams {
  timeStamp: string
  nonceStr: string
  package: string
  signType: string
  paySign: string
}

/**
 * `PayParams` when the phone has to pay, with the number under which the backend is told of it afterwards. That is none of
 * an order's, and missing where nobody tells.
 */
export type PayAnswer = (PayParams & { order_pay_id?: number }) | null

export interface PaySuccessInfo {
  /** 1 still to pay, 2 paid, 3 failed. */
  paymentStatus: 1 | 2 | 3
  /** Yuan. */
  payment?: Id
  pay_time: string
  order_pay_id?: Id
  /** The taken job whose introduction fee it is. */
  order_people_id?: Id
}

export interface OrderResultInfo {
  /** "OK" when the order is paid. */
  order_code: string
  pay_time: string
  /** Yuan. */
  amount?: Id
  order_id?: Id
  /** The same two of a payment that failed. */
  payment?: Id
  order_pay_id?: Id
}

/** An order that the backend has just built. */
export interface BuiltOrder {
  order_id: number
  /** Seconds left to pay. */
  timeout_period: number
}

/** What the payment sheets of built orders show. */
export interface BuiltOrderFee extends BalanceInfo {
  /** Yuan. */
  amount: Id
  timeout_period: number
}

/** The introduction fee of a taken job, as its own page shows it. */
export interface PaidFee {
  pay_status: Flag
  entry_time: string
  pay_price: Id
  order_no: string
  pay_title: string
  pay_time: string
}

/** A change of a deposit. The last three name the repair behind it. */
export interface DepositLogItem {
  transaction_desc: string
  /** Yuan with their sign. */
  yum_score: string
  create_time: string
  /** 1 a payment; every other kind comes from a maintenance order. */
  transaction_type: 1 | 2
  wx_id: number
  order_people_id: number
  is_evaluation: Flag
}
