import { finishPurchase, unfinishedPurchases } from '@/phone/appStore'
import { apiPost } from '@/request/api'

async function report() {
  for (const receipt of unfinishedPurchases()) {
    const answer = await apiPost('/order/store_purchase', { receipt }).catch(() => undefined)
    if (answer?.code === 200) finishPurchase(receipt)
  }
}

let running: Promise<void> | undefined

/** Reports what was bought in the phone's store until the backend has credited it. */
export const reportPurchases = () => (running ??= report().finally(() => (running = undefined)))
