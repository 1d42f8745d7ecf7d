import { finishPurchase, unfinishedPurchases } from '@/phone/appStore'
import { apiPost } from '@/request/api'

/** Reports what was bought in the phone's store until the backend has credited it. False while some is open. */
export async function reportPurchases() {
  for (const receipt of unfinishedPurchases()) {
    const answer = await apiPost('/order/store_purchase', { receipt }).catch(() => undefined)
    if (answer?.code === 200) finishPurchase(receipt)
  }
  return unfinishedPurchases().length === 0
}
