import type { EquipmentTradeType, Flag, Id } from '@contract'
import { take } from '@/request/ask'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { isWanted } from './kinds'

interface Machine {
  id: Id
  type: EquipmentTradeType
  is_reserve: Flag
}

export const requestText = ({ type, is_reserve }: Machine) =>
  isWanted(type) ? (is_reserve ? '已申请交易' : '我要交易') : is_reserve ? '已预订' : '立即预订'

/** Reserves a machine, or offers one to somebody who looks for it. Answers whether its owner has been told. */
export async function requestTrade({ id, type }: Machine) {
  const wanted = isWanted(type)
  const begun = await (wanted ? take('/device/want_to_trade', { id }) : take('/device/reservation', { id }))
  if (!begun) return false
  // The user's list of trades may lie below.
  emit('refresh', 'ok')
  toast(wanted ? '已申请交易' : '预订成功', 2000)
  return true
}
