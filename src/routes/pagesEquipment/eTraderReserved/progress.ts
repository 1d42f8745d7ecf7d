import { otherSide, purseNames, sideNames, type EquipmentTradeOrder } from '@contract'

/** The way of the introduction fee: paid, kept by the platform, then handed to the other side or, without a trade, back. */
export function progressOf(order: EquipmentTradeOrder) {
  const { total_order_status, order_type, cancel_order_role, refund_purse, step } = order
  const purse = `${purseNames[refund_purse]}账户`
  const payer = sideNames[order_type]
  const fee = Number(step[0]?.fee)
  const texts =
    total_order_status === 3
      ? {
          paid: `${cancel_order_role ? sideNames[cancel_order_role] : ''}已取消交易`,
          kept: '1~3个工作日返还',
          given: `${payer}收到介绍费`,
          endings: [`平台审核后介绍费 ￥${fee}，将退回${purse}`, `已将介绍费退回至${purse}`],
        }
      : {
          paid: `${payer}已支付介绍费`,
          kept: '确认收货后，1-3个工作日返还介绍费',
          given: `${sideNames[otherSide(order_type)]}收到介绍费`,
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
