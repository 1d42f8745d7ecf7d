import type { Flag, Id, Path } from '../answer'
import type {
  CancelReason,
  JobApplicationItem,
  JobOrder,
  OrderApplicationItem,
  NewOrder,
  OrderCentrePage,
  TakingRecordItem,
} from '../orders'

type Order = { order_people_id: Id }

/** Taking jobs. Only the two sides of an order see and change it. */
export interface OrderPaths {
  /**
   * The orders of the user's present role. `take_type`: 0 all, 1 waiting for his answer, 3 for the other side's, 4 taken,
   * 5 failed, 6 cancelled, 7 being cancelled.
   */
  '/my/applicationInformation': Path<{ page: number; take_type: number; keyword?: string }, OrderCentrePage>
  /** `status_type`: 0 all, 1 waiting for an answer, 2 ended. */
  '/order/my_taking_order_list': Path<{ page: number; status_type: number }, TakingRecordItem[]>
  '/my/apply_job': Path<{ id: Id; list_type: Id; page: number }, JobApplicationItem[]>
  /** Goes on after the application `lastID`; an empty page is the last. */
  '/order/apply_order_list': Path<{ lastID: Id }, OrderApplicationItem[]>
  '/my/application_is_read': Path<{ list_id: Id; list_type: Id }, null>
  '/order/get_order_details': Path<Order, JobOrder>

  /** The worker applies for a posting; with `initia_type` 1 its boss invites the worker. */
  '/chat/order_taking': Path<{ list_id: Id; list_type: Id; to_user_id: Id; initia_type?: Flag }, NewOrder>
  /** `type`: 1 a worker takes a posting, 2 a boss invites by a job-seeker post; the backend chooses his posting. */
  '/release/take_order': Path<{ list_id: Id; type: Id; entry_time: string }, null>
  '/release/cancel_order': Path<{ list_id: Id; type: Id }, null>
  /** Uses up an order that came to nothing for a new one. */
  '/order/reapply_order': Path<Order, null>

  /**
   * 220 a fee has to be paid before. `fee`: what a boss names in yuan who agrees without the dialog for date and fee, 0
   * for none.
   */
  '/order/agree_order': Path<Order & { fee?: Id }, { pay_price: string; is_cash: Flag; order_id: Id } | null>
  '/order/refuse_order': Path<Order, null>
  /** Refuses an application. */
  '/chat/cancel_order_taking': Path<Order, null>
  /** Agrees to an application at the same time if that still waits. */
  '/chat/confirm_starting_time_and_fee': Path<
    Order & { entry_time: string; wages: Id; fee_ceil: Id; fee: Id },
    null
  >

  /** 0 cancels at once with a reason, 1 needs the other side's consent, any other can't be cancelled now. */
  '/order/get_order_cancel_type': Path<Order, { cancel_type: number }>
  '/order/get_disposition': Path<object, CancelReason[]>
  '/order/cancel_order': Path<Order & { cancel_reason_id: Id; name: string }, null>

  /** Both take an order off the user's own lists. */
  '/order/delete_order_records': Path<Order, null>
  '/order/delete_order': Path<Order, null>
}
