import type {
  MaintenanceOrder,
  MaintenanceOrderItem,
  MaintenanceOrderSide,
  MaintenanceOrderStatus,
} from '@contract'
import { callOwner } from '@/features/contact/contact'
import { useSteps } from '@/features/orders/useSteps'
import { take } from '@/request/ask'
import { openPage } from '@/runtime/stack'

/** An order for a repair, whether a list tells of it or its own page. `id` and `name` are the service's. */
export type Order = Pick<
  MaintenanceOrderItem,
  'order_people_id' | 'status' | 'wx_id' | 'is_show_mobile' | 'is_evaluation' | 'id' | 'name' | 'oneself'
>

/** What a list hands to the page of an order, which can't learn it otherwise. */
export type KnownOrder = Pick<Order, 'order_people_id' | 'wx_id' | 'is_evaluation'>

/** On its own page whoever is asked can answer. */
export const ofDetail = (
  { status, is_show_mobile, weixiu_info: { id, name } }: MaintenanceOrder,
  { order_people_id, wx_id, is_evaluation }: KnownOrder,
): Order => ({ status, is_show_mobile, id, name, order_people_id, wx_id, is_evaluation, oneself: 1 })

interface Outcomes {
  /** Follows a step that was taken; a list says so and reads the order anew. */
  done?: (text: string) => unknown
  removed: (order: Order) => unknown
  /** The number of the other side is paid for. */
  revealed: (order: Order) => unknown
}

/** What the two sides do with an order. `changed` reads how it stands after a step, or after a lost answer. */
export function useRepairActions(changed: () => unknown, { done, removed, revealed }: Outcomes) {
  const { busy, run, step, remove } = useSteps(changed, done)
  const decide = (type: 1 | 2, text: string) => (order: Order) => {
    const { order_people_id } = order
    return step(() => take('/weixiu/approval_process', { order_people_id, type }), text)
  }
  const move =
    (path: '/weixiu/cancel_process' | '/weixiu/service_completion_operation', text: string) =>
    ({ order_people_id }: Order) =>
      step(() => take(path, { order_people_id }), text)
  const rating = (order: Order) => ({ id: order.wx_id, info: JSON.stringify(order) })

  return {
    busy,
    agree: decide(1, '已同意接单'),
    refuse: decide(2, '已拒绝接单'),
    finish: move('/weixiu/service_completion_operation', '已完成服务'),
    cancel: move('/weixiu/cancel_process', '已取消交易'),
    remove: (order: Order) =>
      remove(
        () => take('/weixiu/delete_process', { order_people_id: order.order_people_id }),
        () => removed(order),
      ),
    call: (order: Order) => {
      // A row can hold more, such as whose it is.
      const { id, is_show_mobile, order_people_id } = order
      const post = { id, is_show_mobile, order_people_id }
      return run(() => callOwner(post, 'wx', () => revealed(order), 'always'))
    },
    rate: (order: Order) => openPage('/pagesScoring/wxScoring', rating(order)),
    openRating: (order: Order) =>
      openPage('/pagesScoring/scoringDetails', { ...rating(order), type: 'wx', page: 'MyWeiXiu' }),
  }
}

export type RepairActions = Omit<ReturnType<typeof useRepairActions>, 'busy'>
type Deed = keyof RepairActions

const texts: Record<Deed, string> = {
  remove: '删除订单',
  cancel: '取消交易',
  call: '联系TA',
  finish: '完成服务',
  rate: '去评价',
  openRating: '已评价',
  refuse: '拒绝接单',
  agree: '同意接单',
}

/** What each side can do with an order, by its status. */
const deeds: Record<MaintenanceOrderSide, Record<MaintenanceOrderStatus, Deed[]>> = {
  1: {
    0: ['cancel', 'call'],
    1: ['cancel', 'call'],
    2: ['remove', 'call'],
    3: ['remove', 'call', 'rate'],
    4: ['remove', 'call'],
  },
  2: {
    0: ['call', 'refuse', 'agree'],
    1: ['cancel', 'call', 'finish'],
    2: ['remove', 'call'],
    3: ['remove', 'call'],
    4: ['remove', 'call'],
  },
}

/** Not what is expected next. */
const isPlain = (deed: Deed) => ['remove', 'cancel', 'refuse'].includes(deed)

/** The buttons of an order. Lists show them all, its page in several places. */
export const orderButtons = (order: Order, side: MaintenanceOrderSide, actions: RepairActions) =>
  // A status that came after this version of the app leaves the call.
  (deeds[side][order.status] ?? ['call'])
    .filter((deed) => order.oneself === 1 || (deed !== 'refuse' && deed !== 'agree'))
    .map((deed) => (deed === 'rate' && order.is_evaluation === 1 ? 'openRating' : deed))
    .map((deed) => ({
      deed,
      text: texts[deed],
      plain: isPlain(deed) || undefined,
      run: () => actions[deed](order),
    }))
