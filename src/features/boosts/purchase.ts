import type {
  ApiAnswer,
  BoostCheckoutInfo,
  BoostProductId,
  BoostProducts,
  BoostRequest,
  EquityInspection,
  Id,
  MarketType,
} from '@contract'
import { dialog } from '@/app/dialog'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { storage } from '@/runtime/storage'
import { formatTime } from '@/tool'
import { openCheckout } from './checkout'

export const isBoss = () => storage.get('roleStatus') === 1

/** What a purchase page sells. */
export const useProduct = <Product extends BoostProductId>(id: Product) =>
  useDetail(() => apiPost('/market_con/getYxDetails', { id }) as Promise<ApiAnswer<BoostProducts[Product]>>)
    .detail

const confirmed = (title: string) =>
  new Promise<boolean>((done) =>
    dialog.confirm({
      title,
      content: '是否继续购买',
      confirm: () => done(true),
      cancel: () => done(false),
      leave: () => done(false),
    }),
  )

/** What a user holds of a right already. Who doesn't want more of it gets no answer. */
export async function inspect(market_type: MarketType, zp_id?: Id): Promise<EquityInspection | undefined> {
  const held = await ask('/market_con/inspection_interest', { market_type, zp_id })
  const question = zp_id ? '当前职位已购买该权益' : '您已购买过该权益'
  return held && (held.is_equity !== 1 || (await confirmed(question))) ? held : undefined
}

/** Orders what was chosen and goes on to its payment. */
export async function order(request: BoostRequest, info: Omit<BoostCheckoutInfo, 'market_id'>) {
  const purchase = await ask('/market_con/addMarketing', request)
  if (purchase) await openCheckout({ ...info, market_id: purchase.market_id })
}

const DAY = 24 * 3_600_000

export const dayText = (time: number) => formatTime(time, 'YYYY/MM/DD')
export const minuteText = (time: number) => formatTime(time, 'YYYY/MM/DD HH:mm')
export const daysFromNow = (days: number) => Date.now() + days * DAY
/** "2025/06/09 - 2025/07/09" */
export const validFor = (days: number) => `${dayText(Date.now())} - ${dayText(daysFromNow(days))}`
