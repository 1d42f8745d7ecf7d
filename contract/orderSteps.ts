import type {
  JobOrder,
  JobOrderItem,
  OrderItemState,
  OrderPayStatus,
  OrderPeopleState,
  OrderStatus,
  TakingRecordItem,
  TaskOrderInfo,
  TotalOrderStatus,
} from './orders'

/** Where an order stands. Its records number this in six ways, and say with `order_pay_status` how the fee stands. */
export type OrderStep =
  'waiting' | 'agreed' | 'feeDue' | 'feeLate' | 'refused' | 'cancelled' | 'taken' | 'late' | 'cancelling'

interface StepNumbers {
  /** `order_state` in the order centre and of the applications for a posting. */
  centre: OrderItemState
  /** `status` of the card with the application or the invitation in the chat. */
  card: OrderPeopleState['status']
  /** `order_status` of the card with the answer in the chat. */
  answer?: OrderStatus
  /** `order_status` on the order's own page. */
  status: OrderStatus
  page: TotalOrderStatus
  /** `status` in the worker's records. Their `order_state` is the centre's, except for a few. */
  record: TakingRecordItem['status']
  recordState?: TakingRecordItem['order_state']
}

export const orderNumbers: Record<OrderStep, StepNumbers> = {
  waiting: { centre: 0, card: 0, status: 0, page: 1, record: 0 },
  agreed: { centre: 1, card: 1, answer: 0, status: 1, page: 1, record: 1 },
  feeDue: { centre: 2, card: 1, answer: 1, status: 1, page: 1, record: 1 },
  feeLate: { centre: 2, card: 1, answer: 1, status: 1, page: 2, record: 1, recordState: 1 },
  refused: { centre: 3, card: 2, answer: 2, status: 2, page: 2, record: 2 },
  cancelled: { centre: 4, card: 4, answer: 4, status: 4, page: 2, record: 2 },
  taken: { centre: 5, card: 1, answer: 3, status: 3, page: 3, record: 3 },
  late: { centre: 6, card: 5, answer: 5, status: 5, page: 2, record: 2 },
  cancelling: { centre: 7, card: 6, answer: 6, status: 6, page: 3, record: 3, recordState: 5 },
}

/** What `order_pay_status` says while the fee decides where the order stands. */
export const unpaid: Partial<Record<OrderStep, OrderPayStatus>> = { feeDue: 10, feeLate: 40 }

/** Somebody has still to do something before the job is taken. */
export const isOngoing = (step: OrderStep) => orderNumbers[step].page === 1
/** It came to nothing and can be followed by a new order. */
export const hasFailed = (step: OrderStep) => orderNumbers[step].page === 2
/** Also while somebody wants to cancel it. */
export const isTaken = (step: OrderStep) => orderNumbers[step].page === 3

function readStep(state: number, paid: OrderPayStatus | undefined, numberOf: (row: StepNumbers) => unknown) {
  const steps = Object.keys(orderNumbers) as OrderStep[]
  const matching = steps.filter((step) => numberOf(orderNumbers[step]) === state)
  return (matching.find((step) => unpaid[step] === paid) ?? matching[0])!
}

type Paid = { order_pay_status?: OrderPayStatus }

export function stepOfOrder(order: Pick<JobOrder, 'order_status' | 'is_fee'> & Paid): OrderStep {
  const { order_status, order_pay_status, is_fee } = order
  // A job whose fee is still to be paid can already count as taken.
  if (order_status === 3 && is_fee === 1 && order_pay_status === 10) return 'feeDue'
  return readStep(order_status, order_pay_status, ({ status }) => status)
}

/** Of an order in the order centre, or of an application for a posting. */
export const stepInCentre = (order: Pick<JobOrderItem, 'order_state'> & Paid) =>
  readStep(order.order_state, order.order_pay_status, ({ centre }) => centre)

/** Of an order in the worker's records. They tell nobody that it is being cancelled. */
export function stepInRecords(
  row: Pick<TakingRecordItem, 'order_state' | 'status' | 'entry_time'> & Paid,
): OrderStep {
  const { order_state, order_pay_status, status, entry_time } = row
  if (status === 1 && order_pay_status === 10 && entry_time) return 'feeDue'
  return readStep(order_state, order_pay_status, ({ recordState, centre }) => recordState ?? centre)
}

/** What the card with an answer says. */
export const stepOfAnswer = (order: Pick<TaskOrderInfo, 'order_status'> & Paid) =>
  readStep(order.order_status, order.order_pay_status, ({ answer }) => answer)
