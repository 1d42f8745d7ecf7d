import {
  BOSS,
  cancellationPages,
  orderPages,
  type Id,
  type JobOrder,
  type JobOrderItem,
  type Role,
} from '@contract'
import { ask } from '@/request/ask'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'

/** Where an order shows its present state. One of an unknown state has no page. */
export const placeOf = ({ total_order_status, order_people_id }: JobOrder) =>
  [orderPages[total_order_status] as string | undefined, { order_people_id }] as const

/** Opens an order on the page that shows its present state. */
export const { run: openOrder } = useAction(async (id: Id) => {
  const order = await ask('/order/get_order_details', { order_people_id: id })
  const [path, query] = order ? placeOf(order) : []
  if (path) await openPage(path, query)
})

/** Opens what became of a wish to cancel a taken job. */
export const openCancellation = (
  {
    cancel_type,
    cancel_id,
    order_people_id,
  }: Pick<JobOrderItem, 'cancel_type' | 'cancel_id' | 'order_people_id'>,
  role: Role,
) => openPage(cancellationPages[role], { cancel_type, cancel_id, order_people_id })

/** The pages around an order. Each loads it by its id. */
const open = (path: string) => (order: Pick<JobOrder, 'order_people_id'>) =>
  openPage(path, { order_people_id: order.order_people_id })

/** With `back` "ok" the opener closes with the form. */
export const openCancelForm = (
  { order_people_id }: Pick<JobOrder, 'order_people_id'>,
  role: Role,
  back?: 'ok',
) =>
  openPage(
    role === BOSS
      ? '/pagesCommon/boss/cancelOrderSubmissionBoss'
      : '/pagesCommon/job/cancelOrderSubmissionJob',
    { order_people_id, back },
  )

/** The proof that work has begun: the worker's form, the same to mend it, what he sent, and the boss's review. */
export const certify = open('/pagesM/takeOrders/submissionDuty')
export const certifyAgain = open('/pagesM/takeOrders/xiugaiSubmissionDuty')
export const openCertificate = open('/pagesM/takeOrders/certificateEmployment')
export const reviewCertificate = open('/pagesM/takeOrders/renyuanCertificateEmployment')

export const payFee = ({
  order_people_id,
  order_pay_id,
}: Pick<JobOrderItem, 'order_people_id' | 'order_pay_id'>) =>
  openPage('/pagesCommon/payFee', { order_people_id, order_pay_id, way: 1 })

/** Rates the other side, for one of their orders if it is known which. */
export const rate = (id: Id, role: Role, order_people_id?: Id) =>
  openPage(role === BOSS ? '/pagesScoring/zpScoring' : '/pagesScoring/qzScoring', {
    id,
    info: order_people_id && JSON.stringify({ order_people_id }),
  })

export const openRating = (id: Id, role: Role) =>
  openPage('/pagesScoring/scoringDetails', { id, type: role === BOSS ? 'zp' : 'qz' })
