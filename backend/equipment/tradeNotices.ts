import { shownName } from '../people'
import { notify } from '../notices/notify'
import type { User } from '../records'
import type { Store } from '../store'
import type { Trade } from './records'
import { otherId, sellerId } from './sides'

const news = {
  started: ['新的设备交易', '申请交易'],
  agreed: ['对方已同意交易', '同意了交易'],
  paid: ['介绍费已支付', '已支付介绍费'],
  received: ['交易成功', '已确认收货'],
  cancelled: ['交易已取消', '取消了交易'],
} as const

/** Tells the other side of a trade what a user did. The notice opens the list of what one sells, so it names the right one. */
export function tellTrade(store: Store, trade: Trade, by: User, event: keyof typeof news) {
  const userId = otherId(trade, by)
  const [title, did] = news[event]
  const list = sellerId(trade) === userId ? '我卖出的' : '我买入的'
  notify(store, userId, {
    kind: 'service',
    service: 'sb_service',
    event: 'equipment_reservation_notice',
    title,
    desc: `${shownName(by)}${did}（${trade.machine.title}），请在“${list}”中查看`,
  })
}
