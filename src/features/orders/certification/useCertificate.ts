import { isWithoutRecord, useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { usePage } from '@/runtime/page'

/** The proof of the start of work, with the order that the page was opened with: it has the key of the proof. */
export function useCertificate() {
  const { order_people_id = '' } = usePage().query
  return useDetail(
    async () => {
      const order = await apiPost('/order/get_order_details', { order_people_id })
      if (isWithoutRecord(order)) return order
      const { user_management_id } = order.data
      const certificate = await apiPost('/my/get_entry_certification', { user_management_id })
      if (isWithoutRecord(certificate)) return certificate
      return { ...certificate, data: { ...certificate.data, order: order.data } }
    },
    { fresh: true, told: 3000 },
  )
}
