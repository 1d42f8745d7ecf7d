import {
  BUYER,
  type EquipmentTradeItem,
  type EquipmentTradeOrder,
  type EquipmentTradeOrderState,
  type Id,
  type TradeSide,
} from '@contract'
import { callOwner } from '@/features/contact/contact'
import { useSteps } from '@/features/orders/useSteps'
import { take } from '@/request/ask'
import { openPage } from '@/runtime/stack'
import { isWanted } from './kinds'

/** A trade, whether a list tells of it or its own page, which knows more. */
export type Trade = Omit<EquipmentTradeItem | EquipmentTradeOrder, 'fee'> &
  Partial<Pick<EquipmentTradeOrder, 'is_pay'>> & {
    state: EquipmentTradeOrderState
    /** The viewer's. */
    role: TradeSide
    device_id: Id
    /** The customer rates the machine that he has got. */
    isCustomer: boolean
  }

export const ofRow = (row: EquipmentTradeItem, role: TradeSide): Trade => ({
  ...row,
  state: row.tradeStatus,
  role,
  isCustomer: role === BUYER && !isWanted(row.release_type),
})
export const ofOrder = (order: EquipmentTradeOrder): Trade => ({
  ...order,
  state: order.total_order_status,
  device_id: order.device_info?.id ?? '',
  isCustomer: order.role === BUYER,
})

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
  const step = (send: (trade: Trade) => Promise<unknown>, done: string) => (trade: Trade) =>
    steps.step(() => send(trade), done)

  const rating = { page: 'MySheBei', type: 'sb' }
  return {
    busy: steps.busy,
    agree: step(({ device_order }) => take('/device/agree_order', { device_order }), '已同意交易'),
    receive: step(
      ({ device_order }) => take('/device/confirm_receipt_of_goods', { device_order }),
      '已确认收货',
    ),
    cancel: step(
      ({ order_people_id }) => take('/device/manual_cancellation', { order_people_id }),
      '已取消交易',
    ),
    remove: (trade: Trade) =>
      steps.remove(
        () => take('/device/order_del', { order_people_id: trade.order_people_id }),
        () => removed(trade),
      ),
    call: (trade: Trade) =>
      steps.run(() => {
        const { device_order, is_show_mobile } = trade
        return callOwner({ id: device_order, is_show_mobile }, 'trade', () => revealed(trade), 'always')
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

export type TradeActions = Omit<ReturnType<typeof useTradeActions>, 'busy'>

/** The buyer confirms that he has the machine: once the fee is paid, or without one once the trade is on. */
const canReceive = ({ role, state, is_fee, is_pay }: Trade) =>
  role === BUYER && (is_fee === 1 ? is_pay === 1 && state < 2 : state === 1)

/** What the viewer can do with a trade now, by its name. Lists and the page offer some of it each. */
export function tradeButtons(trade: Trade, actions: TradeActions) {
  const { state, current_step, is_processing_button, isCustomer } = trade
  const isMine = is_processing_button === 1
  const isRated = state === 2 && isCustomer && trade.is_evaluation === 1
  return {
    remove: state > 1 && { text: '删除订单', run: () => actions.remove(trade), plain: true as const },
    cancel: state < 2 && { text: '取消交易', run: () => actions.cancel(trade), plain: true as const },
    agree: state === 0 && isMine && { text: '同意交易', run: () => actions.agree(trade) },
    receive: canReceive(trade) && { text: '确认收货', run: () => actions.receive(trade) },
    pay: current_step === 1 && isMine && { text: '立即支付', run: () => payFee(trade) },
    call: { text: '联系TA', run: () => actions.call(trade) },
    rate: state === 2 && isCustomer && !isRated && { text: '去评价', run: () => actions.rate(trade) },
    rated: isRated && { text: '已评价', run: () => actions.openRating(trade) },
  }
}
