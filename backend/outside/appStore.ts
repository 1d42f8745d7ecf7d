/*
 * Sells a listed product to a buyer: the purchase is recorded in the store under a random receipt,
 * which the phone gets back.
 */
import { randomBytes } from 'node:crypto'
import { yuan } from '../money'
import { number, text } from '../read'
import type { Store } from '../store'

/** What the phone's store sells for the app, in yuan. */
const products: Record<string, number> = {
  XHCZ20: 20,
  XHCZ50: 50,
  XHCZ100: 100,
  XHCZ150: 150,
  XHCZ200: 200,
  XHCZ300: 300,
}

export const appStore = {
  '/appstore/buy'({ product, buyer }: { product?: unknown; buyer?: unknown }, store: Store) {
    const price = products[text(product)]
    // An unknown product gets an empty receipt and leaves no purchase behind.
    if (!price) return { receipt: '' }
    const receipt = randomBytes(24).toString('hex')
    // Only the last 12 characters of the buyer are read as the user's id.
    store.storePurchases.add({ receipt, userId: number(text(buyer).slice(-12)), price: yuan(price) })
    return { receipt }
  },
}
