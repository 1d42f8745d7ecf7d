import { BOSS, WORKER, type EntryAuditStatus } from '@contract'
import { dateText } from '../wording'
import { notify } from '../notices/notify'
import { tellUnread } from '../notices/unread'
import { startWork } from '../people'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { EntryCertificate, Order } from './records'
import { orderOf, reasons, sideOf } from './sides'
import { stepOf } from './steps'

export const certificateOf = (store: Store, { id }: Order) =>
  store.entryCertificates.find(({ orderId }) => orderId === id)

/** The boss's record of a worker on a job, by which the proof is known, has a number of its own. */
const entries = 6000
export const entryIdOf = ({ id }: Order) => entries + id
export const orderOfEntry = (store: Store, user: User, entryId: number) =>
  orderOf(store, user, entryId - entries)

/** 5 while there is none. */
export const auditStatus = (store: Store, order: Order): EntryAuditStatus =>
  certificateOf(store, order)?.state ?? 5

type Statement = Pick<EntryCertificate, 'entryDate' | 'days' | 'place' | 'pictures'>

const service = { kind: 'service', event: 'entry_certification' } as const

function tellBoss(store: Store, order: Order, title: string) {
  const desc = `${store.users.get(order.workerId)!.realName}的上岗信息和现场照片，请及时审核。`
  const page = '/pagesM/takeOrders/renyuanCertificateEmployment'
  notify(store, order.bossId, {
    ...service,
    service: 'zp_service',
    title,
    desc,
    jump: { page, id: order.id, role: BOSS },
  })
}

function expect(store: Store, order: Order, allowed: boolean) {
  if (!allowed) refuse('请等待对方处理')
  const step = stepOf(store, order)
  if (step !== 'taken') refuse(reasons[step])
}

/** The worker proves that work has begun, or mends what he said. Until it is approved he can. */
export function certify(store: Store, user: User, order: Order, statement: Statement) {
  expect(store, order, sideOf(order, user) === 'worker')
  const known = certificateOf(store, order)
  if (known?.state === 1) refuse('上岗认证已通过，不能再修改')
  if (statement.entryDate < dateText(order.agreedAt ?? order.at)) refuse('选择的时间不能早于接单时间')
  const sent = { ...statement, state: 0, reason: '', at: store.now(), reviewedAt: undefined } as const
  if (known) Object.assign(known, sent)
  else store.entryCertificates.add({ ...sent, orderId: order.id })
  tellBoss(store, order, known ? '牛人更新了上岗认证' : '牛人已提交上岗认证')
}

function waiting(store: Store, order: Order) {
  const certificate = certificateOf(store, order)
  return certificate?.state === 0 ? certificate : refuse('没有待审核的上岗认证')
}

export function withdrawCertificate(store: Store, user: User, order: Order) {
  expect(store, order, sideOf(order, user) === 'worker')
  waiting(store, order).state = 4
  // No notice, but a review that is open on the boss's phone hears of it.
  tellUnread(store, order.bossId)
}

/** The boss approves the start of work, or refuses it with a reason. */
export function review(store: Store, user: User, order: Order, approved: boolean, reason: string) {
  expect(store, order, sideOf(order, user) === 'boss')
  const certificate = waiting(store, order)
  if (!approved && !reason) refuse('请输入拒绝原因')
  Object.assign(certificate, {
    state: approved ? 1 : 2,
    reason: approved ? '' : reason,
    reviewedAt: store.now(),
  })
  if (approved) startWork(store, store.users.get(order.workerId)!)
  notify(store, order.workerId, {
    ...service,
    service: 'qz_service',
    title: approved ? '上岗认证已通过' : '上岗认证未通过',
    desc: approved ? '招聘者已确认您上岗。' : `原因：${reason}。请修改后重新提交。`,
    jump: { page: '/pagesM/takeOrders/certificateEmployment', id: order.id, role: WORKER },
  })
}
