import { finishPurchase, hasStore, onPurchase, unfinishedPurchases, type Purchase } from '@/phone/appStore'
import { apiPost } from '@/request/api'
import { onSecondChance } from '@/runtime/secondChance'
import { storage } from '@/runtime/storage'

/** The backend books a purchase once, for whoever bought it, however often it hears of it. */
async function deliver(purchase: Purchase) {
  const { code } = await apiPost('/order/store_purchase', { receipt: purchase.receipt })
  // One that can't be finished now is reported again at the next start.
  if (code === 200) await finishPurchase(purchase).catch(() => {})
  return code === 200
}

async function report() {
  if (!hasStore() || !storage.get('token')) return true
  const failed: Purchase[] = []
  for (const purchase of await unfinishedPurchases())
    if (!(await deliver(purchase).catch(() => false))) failed.push(purchase)
  return !failed.length
}

let last = Promise.resolve(true)

/**
 * Reports what was bought in the phone's store until the backend has booked it. Answers whether it has. What is bought
 * while one report runs is in the next one.
 */
export const reportPurchases = () => (last = last.then(report).catch(() => false))

/** What was paid for before the app was closed, or is allowed later, arrives as well. */
export function watchPurchases() {
  if (!hasStore()) return
  void reportPurchases()
  onSecondChance(reportPurchases)
  void onPurchase(reportPurchases)
}
