import { watch } from 'vue'
import { onNews } from '@/app/unread'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { onPullDownRefresh, onShow, usePage } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'
import { redirectTo, topPage } from '@/runtime/stack'
import { placeOf } from './openOrder'

/** The order that the page was opened with. Once it has moved on, the page for its new state takes this one's place. */
export function useOrder(shownBy?: string) {
  const page = usePage()
  const { order_people_id = '' } = page.query
  const { detail: order, load } = useDetail(() => apiPost('/order/get_order_details', { order_people_id }), {
    fresh: true,
    told: 3000,
  })

  function follow() {
    if (!order.value || topPage() !== page) return
    const [path, query] = placeOf(order.value)
    if (path && path !== (shownBy ?? page.path)) void redirectTo(path, query)
  }
  watch(order, follow)
  onShow(follow)
  onPullDownRefresh(load)
  onNews(load)
  // Its time may have run out meanwhile.
  onSecondChance(load)
  return { order, load }
}
