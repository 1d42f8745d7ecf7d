import {
  BUYER,
  type Api,
  type EquipmentTradeItem,
  type EquipmentTradeOrder,
  type EquipmentTradeOrderState,
} from '@contract'
import { callOwner } from '@/features/contact/contact'
import { useSteps } from '@/features/orders/useSteps'
import { take } from '@/request/ask'
import { openPage } from '@/runtime/stack'

/** A trade, whether a list tells of it or its own page, which knows more. */
export type Trade = Omit<EquipmentTradeItem | EquipmentTradeOrder, 'fee'> &
  Partial<Pick<EquipmentTradeOrder, 'role' | 'is_pay'>> & {
    state: EquipmentTradeOrderState
    device_id: number
  }

export const ofRow = (row: EquipmentTradeItem): Trade => ({ ...row, state: row.tradeStatus })
export const ofOrder = (order: EquipmentTradeOrder): Trade => ({
  ...order,
  state: order.total_order_status,
  device_id: order.device_info.id,
})

type Step = '/device/agree_order' | '/device/confirm_receipt_of_goods' | '/device/manual_cancellation'

export const payFee = ({ order_people_id, order_pay_id }: Trade) =>
  openPage('/pagesEquipment/tradePayFee', { order_people_id, order_pay_id, way: 1 })

/**
 * What the two sides do with a trade. `changed` reads how it stands after a step, or after a lost answer; `removed` hears
 * of one that was taken off the user's list.
 */
export function useTradeActions(
  changed: () => unknown,
  { removed, revealed }: { removed: (trade: Trade) => unknown; revealed: (trade: Trade) => unknown },
) {
  const steps = useSteps(changed)
  const step = (path: Step, done: string) => (trade: Trade) => {
    const { order_people_id, device_order } = trade
    return steps.step(() => take(path, { order_people_id, device_order } as Api[Step]['body']), done)
  }

  const rating = { page: 'MySheBei', type: 'sb' }
  return {
    agree: step('/device/agree_order', '已同意交易'),
    receive: step('/device/confirm_receipt_of_goods', '已确认收货'),
    cancel: step('/device/manual_cancellation', '已取消交易'),
    remove: (trade: Trade) =>
      steps.remove(
        () => take('/device/order_del', { order_people_id: trade.order_people_id }),
        () => removed(trade),
      ),
    call: (trade: Trade) =>
      steps.run(() => {
        const { device_order, to_user_info, is_show_mobile } = trade
        const other = { id: device_order, user_id: to_user_info.user_id, is_show_mobile }
        return callOwner(other, 'trade', () => revealed(trade), 'always')
      }),
    rate: (trade: Trade) =>
      openPage('/pagesScoring/sbScoring', { id: trade.device_id, info: JSON.stringify(trade) }),
    openRating: (trade: Trade) =>
      openPage('/pagesScoring/scoringDetails', {
        id: trade.device_id,
        info: JSON.stringify(trade),
        ...rating,
      }),
  }
}

export type TradeActions = ReturnType<typeof useTradeActions>

/** The buyer confirms that he has the machine. By then the fee is paid, if there is one. */
const canReceive = ({ role, state, is_fee, is_pay }: Trade) =>
  role === BUYER && state === 1 && (is_fee !== 1 || is_pay === 1)

/** What the viewer can do with a trade now, by its name. Lists and the page offer some of it each. */
export function tradeButtons(trade: Trade, actions: TradeActions) {
  const { state, current_step, is_processing_button, is_evaluation } = trade
  const isMine = is_processing_button === 1
  return {
    remove: state > 1 && { text: '删除订单', run: () => actions.remove(trade), plain: true as const },
    cancel: state < 2 && { text: '取消交易', run: () => actions.cancel(trade), plain: true as const },
    agree: state === 0 && isMine && { text: '同意交易', run: () => actions.agree(trade) },
    receive: canReceive(trade) && { text: '确认收货', run: () => actions.receive(trade) },
    pay: current_step === 1 && isMine && { text: '立即支付', run: () => payFee(trade) },
    call: { text: '联系TA', run: () => actions.call(trade) },
    rate: state === 2 && is_evaluation === 0 && { text: '去评价', run: () => actions.rate(trade) },
    rated: state === 2 && is_evaluation === 1 && { text: '已评价', run: () => actions.openRating(trade) },
  }
}
