import {
  boostPoints,
  type ApiAnswer,
  type BoostCheckoutInfo,
  type BoostProductId,
  type BoostProducts,
  type BoostRequest,
  type EquityInspection,
  type Id,
  type MarketType,
} from '@contract'
import { computed, shallowRef } from 'vue'
import { agrees } from '@/app/agrees'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { formatTime } from '@/tool'
import { openCheckout } from './checkout'

/** What a purchase page sells, and which of its packages is chosen. */
export function useProduct<Product extends BoostProductId>(id: Product) {
  const { detail: product, load } = useDetail(
    () => apiPost('/market_con/getYxDetails', { id }) as Promise<ApiAnswer<BoostProducts[Product]>>,
  )
  const currentId = shallowRef(0)
  const chosen = computed(
    () => product.value?.times[currentId.value] as BoostProducts[Product]['times'][number] | undefined,
  )
  return { product, load, currentId, chosen }
}

/** What a user holds of a right already. Who doesn't want more of it gets no answer. */
export async function inspect(market_type: MarketType, zp_id?: Id): Promise<EquityInspection | undefined> {
  const held = await ask('/market_con/inspection_interest', { market_type, zp_id })
  const title = zp_id ? '当前职位已购买该权益' : '您已购买过该权益'
  return held && (held.is_equity !== 1 || (await agrees({ title, content: '是否继续购买' })))
    ? held
    : undefined
}

interface Ordered extends Pick<BoostCheckoutInfo, 'title' | 'payType' | 'shortTitle'> {
  dueTime: (start: number, end: number) => string
}

/**
 * Orders what was chosen and goes on to its payment. Price and period are the backend's: they may have changed since the
 * page was opened. Answers whether it took the order.
 */
export async function order(request: BoostRequest, { title, payType, shortTitle, dueTime }: Ordered) {
  const purchase = await ask('/market_con/addMarketing', request)
  if (!purchase) return false
  const { market_id, amount, start_time, end_time } = purchase
  await openCheckout({
    title,
    payType,
    dueTime: dueTime(start_time * 1000, end_time * 1000),
    ...(payType === '1' ? { points: boostPoints(amount) } : { money: amount }),
    market_id,
    shortTitle,
  })
  return true
}

const MINUTE = 60_000

export const dayText = (time: number) => formatTime(time, 'YYYY/MM/DD')
export const minuteText = (time: number) => formatTime(time, 'YYYY/MM/DD HH:mm')
/** "2025/06/09 - 2025/07/09" */
export const fromDayToDay = (start: number, end: number) => `${dayText(start)} - ${dayText(end)}`
/** "2025/06/12 08:30", with its beginning before it when it has to wait for an earlier purchase to end. */
export const untilMinute = (start: number, end: number) =>
  (start > Date.now() + MINUTE ? `${minuteText(start)} - ` : '') + minuteText(end)
