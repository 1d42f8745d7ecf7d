import { otherSide, sideNames, type EquipmentTradeOrder, type TradeFeeStep, type TradeSide } from '@contract'

const nameOf = (side?: TradeSide | 0) => (side ? sideNames[side] : '')

/** The way of the introduction fee: paid, kept by the platform, then handed to the other side or, without a trade, back. */
export function progressOf(
  { total_order_status, order_type, cancel_order_role }: EquipmentTradeOrder,
  step: TradeFeeStep[],
) {
  const payer = nameOf(order_type)
  const canceller = nameOf(cancel_order_role)
  const fee = Number(step[0]?.fee)
  const texts =
    total_order_status === 3
      ? {
          paid: canceller && payer && `${canceller}已取消交易`,
          kept: '1~3个工作日返还',
          given: canceller && payer && `${payer}收到介绍费`,
          endings: [`平台审核后介绍费 ￥${fee}，将退回账户余额`, '已将介绍费退回至账户余额'],
        }
      : {
          paid: `${payer}已支付介绍费`,
          kept: '确认收货后，1-3个工作日返还介绍费',
          given: `${nameOf(order_type && otherSide(order_type))}收到介绍费`,
          endings: ['平台将分3日将介绍费发放至余额账户', ''],
        }
  // The first step that hasn't come yet is the present one.
  const look = (place: number): 'done' | 'current' | 'waiting' =>
    step[place]?.state === 1 ? 'done' : place <= step.length ? 'current' : 'waiting'
  return [
    {
      look: look(0),
      title: texts.paid,
      note: step[0]?.overTime,
      lines: [fee > 0 && `已支付介绍费￥${fee}`],
    },
    { look: look(1), title: '平台安全账户中', note: step[1]?.overTime, lines: [texts.kept] },
    {
      look: look(2),
      title: texts.given,
      lines: [texts.endings[step[2]?.state ?? 0] ?? '发放失败，请联系管理员'],
    },
  ]
}
