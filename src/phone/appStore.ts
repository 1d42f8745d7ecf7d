import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { settings } from '@/settings'
import { isCancelled, onPhone } from './device'
import { askOutside } from './outside'
import { askOutcome } from './stage'

declare global {
  interface AppStorage {
    /** A browser keeps the receipts of what was bought until the app says that it was delivered. */
    unfinishedPurchases: string[]
  }
}

/** Whether this phone pays through its store. */
export const hasStore = () => settings.platform === 'ios' && (!onPhone || settings.appStore)

const loadStore = () => loadCode(() => import('@capgo/native-purchases'))

/** How the store fails, with its own number. */
export class StoreFailure extends Error {
  constructor(readonly code: number) {
    super(String(code))
  }
}

/** The products that the store sells under these names. */
export async function requestProducts(ids: string[]) {
  if (!navigator.onLine) throw new StoreFailure(-1009)
  if (!onPhone) return ids.map((productid) => ({ productid }))
  const { NativePurchases } = await loadStore()
  const { products } = await NativePurchases.getProducts({ productIdentifiers: ids })
  if (!products.length) throw new StoreFailure(-2)
  return products.map(({ identifier }) => ({ productid: identifier }))
}

/** What was paid for, until the app says that it was delivered. */
export interface Purchase {
  id: string
  /** Tells the backend what was bought, and for whom. */
  receipt: string
}

export async function unfinishedPurchases(): Promise<Purchase[]> {
  if (!onPhone) return (storage.get('unfinishedPurchases') || []).map((receipt) => ({ id: receipt, receipt }))
  const { NativePurchases } = await loadStore()
  const { purchases } = await NativePurchases.getPurchases()
  return purchases.flatMap(({ transactionId: id, jwsRepresentation: receipt, revocationDate }) =>
    // What was paid back needs no delivery.
    receipt && !revocationDate ? { id, receipt } : [],
  )
}

export async function finishPurchase({ id }: Purchase) {
  if (onPhone) return (await loadStore()).NativePurchases.acknowledgePurchase({ purchaseToken: id })
  const receipts = storage.get('unfinishedPurchases') || []
  storage.set(
    'unfinishedPurchases',
    receipts.filter((receipt) => receipt !== id),
  )
}

async function purchaseOnPhone(productIdentifier: string, appAccountToken: string) {
  const { NativePurchases } = await loadStore()
  // Finished before the backend has booked it, a purchase would be lost with the app.
  const wanted = { productIdentifier, appAccountToken, autoAcknowledgePurchases: false }
  try {
    const { transactionId: id, jwsRepresentation: receipt = '' } =
      await NativePurchases.purchaseProduct(wanted)
    return { id, receipt }
  } catch (failure) {
    if (/pending/i.test(String(failure))) return
    throw isCancelled(failure) ? new Error('用户取消') : failure
  }
}

/**
 * Lets the user buy a product for an account. What he bought waits among the unfinished purchases, too. Gives nothing when
 * somebody else must allow it first, such as a parent.
 */
export async function purchase(product: string, buyer: string): Promise<Purchase | undefined> {
  if (onPhone) return purchaseOnPhone(product, buyer)
  const outcome = await askOutcome<'buy' | 'fail' | 'cancel'>({
    title: 'App Store',
    lines: [`Zentrovi 余额充值 ¥${product.replace(/\D/g, '')}.00`],
    choices: [
      { text: '购买', outcome: 'buy', main: true },
      { text: '购买失败', outcome: 'fail' },
      { text: '取消', outcome: 'cancel' },
    ],
  })
  if (outcome !== 'buy') throw new Error(outcome === 'cancel' ? '用户取消' : '无法完成购买')
  const { receipt } = await askOutside('/appstore/buy', { product, buyer })
  if (!receipt) throw new Error('无法完成购买')
  storage.set('unfinishedPurchases', [...(storage.get('unfinishedPurchases') || []), receipt])
  return { id: receipt, receipt }
}

/** Tells of a purchase that was allowed later. */
export async function onPurchase(step: () => void) {
  if (onPhone) await (await loadStore()).NativePurchases.addListener('transactionUpdated', step)
}
