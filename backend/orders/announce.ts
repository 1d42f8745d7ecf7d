import { shownName } from '../people'
import { notify } from '../notices/notify'
import { tellUnread } from '../notices/unread'
import type { Store } from '../store'
import { workName } from '../jobs/workTypes'
import type { Order, Side } from './records'

type Words = [title: string, did: string]

/** What the one side hears in its notices when the other has done something. */
const news = {
  started: {
    boss: ['新的接单申请', '申请接单'],
    worker: ['新的接单邀请', '邀请您接单'],
  },
  agreed: {
    boss: ['接单邀请已同意', '同意了您的接单邀请'],
    worker: ['接单申请已同意', '同意了您的接单申请'],
  },
  refused: {
    boss: ['接单邀请被拒绝', '拒绝了您的接单邀请'],
    worker: ['接单申请被拒绝', '拒绝了您的接单申请'],
  },
  cancelled: {
    boss: ['接单申请已取消', '取消了接单申请'],
    worker: ['接单邀请已取消', '取消了接单邀请'],
  },
  calledOff: {
    boss: ['接单已取消', '取消了接单'],
    worker: ['接单已取消', '取消了接单'],
  },
  /** The last word: the worker has paid, or the boss has set the date and any fee. */
  settled: {
    boss: ['接单成功', '已支付介绍费，接单成功'],
    worker: ['上岗时间已确认', '确认了上岗时间，请及时查看'],
  },
} satisfies Record<string, Record<Side, Words>>

/** Tells one side of an order what the other did. The notice leads to the order as it then stands. */
export const announce = (store: Store, order: Order, to: Side, event: keyof typeof news) =>
  tell(store, order, to, event, news[event][to])

/** Tells the boss what is left to do after his yes. */
export function askForDate(store: Store, order: Order) {
  const words: Words = ['请确认上岗时间', '的接单申请已同意，上岗时间待您确认']
  order.dateNotice = tell(store, order, 'boss', 'date', words).id
}

/** It is done, or there's no need any more. */
export function dropDateNotice(store: Store, { dateNotice, bossId }: Order) {
  if (dateNotice && store.notices.remove(dateNotice)) tellUnread(store, bossId)
}

function tell(store: Store, order: Order, to: Side, event: string, [title, did]: Words) {
  const [userId, otherId] = to === 'boss' ? [order.bossId, order.workerId] : [order.workerId, order.bossId]
  const other = store.users.get(otherId)!
  const work = workName(store, store.postings.get(order.postingId)!.workId)
  const reason = order.cancelReason ? `，原因：${order.cancelReason}` : ''
  return notify(store, userId, {
    kind: 'service',
    service: to === 'boss' ? 'zp_service' : 'qz_service',
    event: `order_${event}`,
    title,
    desc: `${shownName(other)}${did}：${work}${reason}`,
    jump: { orderId: order.id },
  })
}
