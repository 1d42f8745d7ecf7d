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

/** What was just `bought` comes first: the store's own list may not have it yet. */
async function report(bought?: Purchase) {
  if (!hasStore() || !storage.get('token')) return !bought
  const isBooked = !bought || (await deliver(bought).catch(() => false))
  for (const purchase of await unfinishedPurchases().catch(() => []))
    if (purchase.id !== bought?.id) await deliver(purchase).catch(() => {})
  return isBooked
}

let last = Promise.resolve(true)

/**
 * Reports what was bought in the phone's store until the backend has booked it. Answers whether what was just `bought` is.
 * One report runs at a time.
 */
export const reportPurchases = (bought?: Purchase) => (last = last.then(() => report(bought)))

/** What was paid for before the app was closed, or is allowed later, arrives as well. */
export function watchPurchases() {
  if (!hasStore()) return
  void reportPurchases()
  onSecondChance(() => reportPurchases())
  void onPurchase(() => reportPurchases())
}
