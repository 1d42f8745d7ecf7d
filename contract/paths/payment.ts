import type { Flag, Id, Path } from '../answer'
import type {
  BuiltOrder,
  BuiltOrderFee,
  DepositLogItem,
  FeeInfo,
  OrderFeeInfo,
  OrderResultInfo,
  PaidFee,
  PayAnswer,
  PaySuccessInfo,
} from '../payment'

/**
 * Answers 2000 when it is paid, 200 with what the phone's payment needs, 221 too little balance, 222 too few points.
 * `order_type`: 1 from the balance, 2 with points.
 */
type Pay<Body> = Path<Body, PayAnswer>
/** Built orders answer 200 when they are paid, 221 and 222 as above. `pay_type`: 3 from the balance, 2 with points. */
type PayBuilt<Body = object> = Path<{ order_id: Id; pay_type: Id } & Body, null>

export interface PaymentPaths {
  '/order/get_pay_info': Path<{ order_people_id: Id }, OrderFeeInfo>
  '/order/getOrderInfoByOrderId': Path<{ order_id: Id }, FeeInfo>
  '/order/pay_order': Pay<{ order_pay_id: Id; order_type: Id }>
  /** The fee for a trade. */
  '/order/pay_order_v2': Pay<{ order_pay_id: Id; order_type: Id }>
  '/order/recharge_score_pay': Pay<{ order_id: Id; order_type: Id }>
  '/order/recharge_gyq_pay': Pay<{ order_id: Id; order_type: Id; gyq_id: Id }>
  /** 220 with what the phone's payment needs. */
  '/order/recharge_money': Pay<{ money: Id }>
  /** Succeeds once the payment has arrived. */
  '/order/test_order_pay': Path<{ order_pay_id: Id }, null>
  /** The same for a trade. */
  '/device/payment_successful': Path<{ order_pay_id: Id }, null>
  '/order/result_of_payment': Path<{ order_pay_id: Id }, PaySuccessInfo>
  /** The introduction fee from the card in a chat: 1 paid, 2 to pay. */
  '/chat/is_pay': Path<{ order_people_id: Id }, number>
  /** Takes it in one step. `order_id`: the payment to tell of. */
  '/chat/pay_fee': Path<{ order_people_id: Id }, { order_id: number }>
  /** The introduction fee that an application asks for, from the balance. */
  '/order/cash_pay': Path<{ order_id: Id; pay_type: 'cash' }, null>
  '/order/get_order_people': Path<{ order_id: Id }, PaidFee>

  /** `score`: yuan to spend on points. */
  '/order/recharge_score': Path<{ score: Id }, { order_id: number }>
  '/order/recharge_gyq': Path<{ gyq_id: Id }, { order_id: number; order_no: string; total_price: number }>

  '/order/weixiu_deposit_build_order': Path<object, BuiltOrder>
  '/weixiu/get_pay_info': Path<{ order_id: Id }, BuiltOrderFee>
  '/order/weixiu_deposit_recharge': PayBuilt
  /** `type`: the kind of unlock, as its order was built. */
  '/order/general_get_pay_info': Path<{ order_id: Id; type: Id }, BuiltOrderFee>
  '/order/general_recharge': PayBuilt<{ type: Id }>
  /** A boss who is liable applies to cancel by paying this. */
  '/order/boss_order_cancellation_build_order': Path<
    { order_people_id: Id; cancel_reason_id: Id },
    BuiltOrder & { amount: Id }
  >
  '/order/boss_order_cancellation_recharge': PayBuilt
  /** Known a moment after the payment. */
  '/order/get_order_result': Path<{ order_id: Id }, OrderResultInfo>

  /** `amount`: what is missing before services can be published. */
  '/weixiu/check_deposit': Path<
    object,
    { current_deposit: number; insufficient_deposit: Flag; amount: number }
  >
  '/weixiu/deposit_log_list': Path<{ page: number }, DepositLogItem[]>
}
