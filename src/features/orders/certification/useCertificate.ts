import type { ApiAnswer } from '@contract'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { usePage } from '@/runtime/page'
import { isEmptyValue } from '@/tool'

/** The proof of the start of work, with the order that the page was opened with: it has the key of the proof. */
export function useCertificate() {
  const { order_people_id = '' } = usePage().query
  return useDetail(
    async () => {
      const order = await apiPost('/order/get_order_details', { order_people_id })
      if (order.code !== 200 || isEmptyValue(order.data)) return order as ApiAnswer<never>
      const { user_management_id } = order.data
      const certificate = await apiPost('/my/get_entry_certification', { user_management_id })
      if (certificate.code !== 200 || isEmptyValue(certificate.data)) return certificate as ApiAnswer<never>
      return { ...certificate, data: { ...certificate.data, order: order.data } }
    },
    { fresh: true, told: 3000 },
  )
}
