import { shownName } from '../people'
import { notify } from '../notices/notify'
import type { User } from '../records'
import type { Store } from '../store'
import type { Repair, RepairStep } from './records'
import { repairerOf } from './sides'

const news: Record<RepairStep, [title: string, did: string]> = {
  invited: ['新的维修邀请', '邀请您接单'],
  agreed: ['维修师傅已接单', '已同意接单'],
  refused: ['维修师傅暂时无法接单', '暂时无法接单'],
  finished: ['维修服务已完成', '已完成维修服务'],
  cancelled: ['维修订单已取消', '取消了订单'],
}

/** Tells the other side of a repair where a user has taken it. An invitation opens the list where it waits. */
export function tellRepair(store: Store, repair: Repair, by: User) {
  const { step, customerId } = repair
  const provider = repairerOf(store, repair)
  const [title, did] = news[step]
  notify(store, by === provider ? customerId : provider.id, {
    kind: 'service',
    service: 'wx_service',
    event: step === 'invited' ? 'maintenance_request_order_confirmation_notice' : 'maintenance_order_notice',
    title,
    desc: `${shownName(by)}${did}：${repair.service.name}`,
  })
}
