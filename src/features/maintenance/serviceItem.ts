/*
 * Words the price of an offer and opens a service's page, but first asks the backend for its
 * detail.
 */
import type { Id, ServiceOffer } from '@contract'
import { apiPost } from '@/request/api'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'

export const priceText = ({ amount_unit, amount }: Pick<ServiceOffer, 'amount_unit' | 'amount'>) =>
  amount_unit === 2 ? '面议' : `￥${amount}`

/** Opens a maintenance service item, unless it was taken down since. */
export async function openServiceItem(wx_id: Id) {
  const { code } = await apiPost('/weixiu/detail', { wx_id })
  // Only the code decides; the page gets just the id, not the detail that was fetched.
  if (code === 200) void openPage('/pagesMaintenance/weixiuServeDetails', { id: wx_id })
  else toast('该服务已下架')
}
