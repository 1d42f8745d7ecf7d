/*
 * Builds what the two sides of a repair see of it: a row for lists and a page with its times. The
 * viewer's side picks the name, the wording and whether the number is shown. What was ordered
 * comes from the copy of the service inside the repair, so a later change of the service's title
 * doesn't show, whereas people are looked up afresh.
 */
import type { MaintenanceOrder, MaintenanceOrderItem } from '@contract'
import { isUnlocked } from '../contact/unlocks'
import { shownName } from '../people'
import type { User } from '../records'
import type { Store } from '../store'
import { ago, flag, timeText } from '../wording'
import type { Repair, RepairStep } from './records'
import { statuses } from './repairs'
import { serviceOffer } from './rows'
import { otherOf, providerOfRepair, repairerOf, sideOf, type Side } from './sides'

/** Who it is for the viewer: a provider is known by the name of his business. */
function otherSide(store: Store, repair: Repair, viewer: User) {
  const other = otherOf(store, repair, viewer)
  // This is false when the viewer is the provider and may be an empty name when he is the
  // customer; both fall back to the person's shown name.
  const business = sideOf(store, repair, viewer) === 'customer' && providerOfRepair(store, repair).name
  return { other, name: business || shownName(other) }
}

/**
 * The kind is compared as well, so a rating of another kind with the same order number doesn't
 * mark the repair as rated.
 */
export const isRated = (store: Store, { id }: Repair) =>
  store.ratings.find(({ kind, orderId }) => kind === 'wx' && orderId === id) !== undefined

/** What lists and the page tell alike. Only customers pay for a number. */
const common = (store: Store, repair: Repair, viewer: User) => ({
  status: statuses[repair.step],
  is_show_mobile: flag(
    sideOf(store, repair, viewer) === 'provider' || isUnlocked(store, viewer, repairerOf(store, repair).id),
  ),
})

const subject = (store: Store, { service }: Repair) => ({
  ...serviceOffer(store, service),
  imgs: service.pictures[0] ?? '',
})

/**
 * The id that comes with the subject is the service's; the repair itself is named by
 * order_people_id.
 */
export function repairRow(store: Store, repair: Repair, viewer: User): MaintenanceOrderItem {
  const { other, name } = otherSide(store, repair, viewer)
  return {
    ...common(store, repair, viewer),
    ...subject(store, repair),
    order_people_id: repair.id,
    wx_id: providerOfRepair(store, repair).id,
    is_evaluation: flag(isRated(store, repair)),
    to_avatar: other.avatar,
    real_name: name,
    create_time: ago(store.now(), repair.at),
    oneself: flag(sideOf(store, repair, viewer) === 'provider'),
  }
}

/** What an order means to each side. */
const texts: Record<RepairStep, Record<Side, string>> = {
  invited: { customer: '等待维修师傅确认接单', provider: '客户正在等您确认接单' },
  agreed: { customer: '师傅已接单，请保持电话畅通', provider: '请联系客户，约定上门时间' },
  refused: { customer: '可以邀请其他师傅为您服务', provider: '您拒绝了这次邀请' },
  finished: { customer: '感谢使用Zentrovi平台', provider: '感谢使用Zentrovi平台' },
  cancelled: { customer: '取消了订单，可重新发起邀请', provider: '取消了订单' },
}

/**
 * Open steps have no label here. The empty key they get in repairDetail stays out of sight,
 * because entries without a time are dropped.
 */
const endings: Partial<Record<RepairStep, string>> = {
  refused: '拒绝时间',
  finished: '完成时间',
  cancelled: '取消时间',
}

/**
 * The viewer must be one of the two sides, since his side selects the text.
 */
export function repairDetail(store: Store, repair: Repair, viewer: User): MaintenanceOrder {
  const { id, step, customerId, at, agreedAt, endedAt, cancelledBy } = repair
  const customer = store.users.get(customerId)!
  // Completes the text of a cancelled repair: if the customer cancelled, the provider reads
  // 客户取消了订单.
  const canceller = cancelledBy ? (cancelledBy === customerId ? '客户' : '维修师傅') : ''
  // A repair that was agreed and then cancelled lists three times; a refused one has no agreedAt
  // and lists two.
  const times = [
    ['邀请时间', at],
    ['接单时间', agreedAt],
    [endings[step] ?? '', endedAt],
  ] as const
  return {
    ...common(store, repair, viewer),
    desc: canceller + texts[step][sideOf(store, repair, viewer)!],
    reason_for_failure: step === 'refused' ? '维修师傅暂时无法接单' : '',
    customer_info: {
      avatar: customer.avatar,
      username: shownName(customer),
      is_real: customer.isReal === 1,
    },
    weixiu_info: subject(store, repair),
    bottom_list: [
      { key: '订单编号', value: String(id), msg: '' },
      ...times.flatMap(([key, time]) => (time ? [{ key, value: timeText(time), msg: '' }] : [])),
    ],
  }
}
