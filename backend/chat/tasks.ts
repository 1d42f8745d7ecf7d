/*
 * Turns what waits for a user's answer into rows that look like chats: orders that workers have
 * applied for, and requests to join a circle. The rows aren't stored; a call counts the store's
 * records afresh, so whatever has been answered drops out of its row.
 */
import { BOSS, type Conversation, type Role } from '@contract'
import { ago } from '../wording'
import { stepOf } from '../orders/steps'
import type { Store } from '../store'

/** Applications that wait for the user's answer, gathered in a row each. */
export function tasks(store: Store, userId: number, role: Role): Conversation[] {
  const row = (
    task: 'orderTask' | 'gyqTask',
    name: string,
    icon: string,
    waiting: { at: number }[],
  ): Conversation[] => {
    // With nothing waiting there is no row, and the empty array spreads to nothing in the result.
    // Math.max without arguments would give -Infinity as the latest time.
    if (!waiting.length) return []
    const latest = Math.max(...waiting.map(({ at }) => at))
    return [
      {
        type: 'C2C',
        conversationID: `C2C${task}`,
        room_id: 0,
        avatar: `/wxapp/static/img/xx/${icon}.png`,
        name,
        unreadCount: waiting.length,
        lastTimeAgo: ago(store.now(), latest),
        lastMessage: { messageForShow: `你收到新的${name}`, lastTime: Math.floor(latest / 1000) },
      },
    ]
  }
  const orders = store.orders.filter(
    (order) => order.bossId === userId && order.from === 'worker' && stepOf(store, order) === 'waiting',
  )
  const requests = store.notices.filter(
    ({ userId: owner, content }) => owner === userId && content.kind === 'joinRequest' && content.state === 0,
  )
  return [
    ...row('orderTask', '接单申请', 'icon_messages_orders', role === BOSS ? orders : []),
    ...row('gyqTask', '入圈申请', 'icon_ruquantongz', requests),
  ]
}
