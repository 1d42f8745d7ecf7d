import {
  ruleOf,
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
import { useLatest } from '@/hooks/useLatest'
import { ask } from '@/request/ask'
import { asList, formatTime } from '@/tool'
import { openCheckout } from './checkout'

/** What a purchase page sells, and which of its packages is chosen. Without a product the page still leads to its records. */
export function useProduct<Product extends BoostProductId>(id: Product) {
  type Sold = BoostProducts[Product]
  const product = useLatest(async () => {
    const sold = (await ask('/market_con/getYxDetails', { id })) as Sold | undefined
    return (
      sold && {
        rule: ruleOf<NonNullable<Sold['rule']>>(sold),
        times: asList<Sold['times'][number]>(sold.times),
      }
    )
  })
  const currentId = shallowRef(0)
  const chosen = computed(() => product.data?.times[currentId.value])
  return { product, currentId, chosen }
}

/** What a user holds of a right already. Who doesn't want more of it gets no answer. */
export async function inspect(market_type: MarketType, zp_id?: Id): Promise<EquityInspection | undefined> {
  const held = await ask('/market_con/inspection_interest', { market_type, zp_id })
  const title = zp_id ? '当前职位已购买该权益' : '您已购买过该权益'
  return held && (held.is_equity !== 1 || (await agrees({ title, content: '是否继续购买' })))
    ? held
    : undefined
}

/** Registers a purchase and goes on to its payment. Answers whether the backend took it. */
export async function order(request: BoostRequest, info: Omit<BoostCheckoutInfo, 'market_id'>) {
  const purchase = await ask('/market_con/addMarketing', request)
  if (purchase) await openCheckout({ ...info, market_id: purchase.market_id })
  return !!purchase
}

export const dayText = (time: number) => formatTime(time, 'YYYY/MM/DD')
export const minuteText = (time: number) => formatTime(time, 'YYYY/MM/DD HH:mm')

/** "2025/06/09 - 2025/07/09" */
export function fromToday(days: number) {
  const today = new Date()
  const last = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days)
  return `${dayText(today.getTime())} - ${dayText(last.getTime())}`
}
