import type {
  OrderItemState,
  OrderPayStatus,
  OrderStatus,
  TakingRecordItem,
  TotalOrderStatus,
} from '@contract'
import type { Store } from '../store'
import type { Order, OrderStep } from './records'

/** Nobody ended these. They did it themselves, by waiting too long. */
const lateSteps: Partial<Record<OrderStep, OrderStep>> = { waiting: 'late', feeDue: 'feeLate' }

export function stepOf(store: Store, { step, until }: Order): OrderStep {
  return (store.now() >= until && lateSteps[step]) || step
}

/** Seconds left for the answer or the payment that an order waits for. */
export const secondsLeft = (store: Store, order: Order) =>
  stepOf(store, order) in lateSteps ? Math.ceil((order.until - store.now()) / 1000) : 0

export function payStatus(store: Store, order: Order): OrderPayStatus {
  const step = stepOf(store, order)
  if (step === 'feeDue') return 10
  if (step === 'feeLate') return 40
  return order.paidAt ? 30 : 0
}

/** How each group of paths tells a step. */
interface Numbers {
  /** `order_state` in the order centre and of the applications for a posting. */
  centre: OrderItemState
  /** `status` of the card with the application or the invitation in the chat. */
  card: 0 | 1 | 2 | 4 | 5 | 6
  /** `order_status` of the card with the answer in the chat. */
  answer?: OrderStatus
  /** `order_status` on the order's own page. */
  status: OrderStatus
  page: TotalOrderStatus
  /** `status` in the worker's records. Their `order_state` is the centre's, except for a few. */
  record: TakingRecordItem['status']
  recordState?: TakingRecordItem['order_state']
}

export const numbers: Record<OrderStep, Numbers> = {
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

/** What came to nothing and can be followed by a new order. */
export const hasFailed = (step: OrderStep) => numbers[step].page === 2
