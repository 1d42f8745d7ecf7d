import { storage } from '@/runtime/storage'
import { settings } from '@/settings'
import { askOutside } from './outside'
import { askOutcome } from './stage'

declare global {
  interface AppStorage {
    /** The phone keeps what was bought until the app says that it was delivered. */
    unfinishedPurchases: string[]
  }
}

/** Whether this phone pays through its store. */
export const hasStore = () => settings.platform === 'ios'

/** How the store fails, with its own number. */
export class StoreFailure extends Error {
  constructor(readonly code: number) {
    super(String(code))
  }
}

/** The products that the store sells under these names. */
export async function requestProducts(ids: string[]) {
  if (!navigator.onLine) throw new StoreFailure(-1009)
  return ids.map((productid) => ({ productid }))
}

export const unfinishedPurchases = () => storage.get('unfinishedPurchases') || []

/** Lets the user buy a product for an account. What he bought waits among the unfinished purchases. */
export async function purchase(productid: string, username: string) {
  const outcome = await askOutcome<'buy' | 'fail' | 'cancel'>({
    title: 'App Store',
    lines: [`Zentrovi 余额充值 ¥${productid.replace(/\D/g, '')}.00`],
    choices: [
      { text: '购买', outcome: 'buy', main: true },
      { text: '购买失败', outcome: 'fail' },
      { text: '取消', outcome: 'cancel' },
    ],
  })
  if (outcome !== 'buy') throw new Error(outcome === 'cancel' ? '用户取消' : '无法完成购买')
  const { receipt } = await askOutside('/appstore/buy', { product: productid, user_id: username })
  if (!receipt) throw new Error('无法完成购买')
  storage.set('unfinishedPurchases', [...unfinishedPurchases(), receipt])
}

export const finishPurchase = (receipt: string) =>
  storage.set(
    'unfinishedPurchases',
    unfinishedPurchases().filter((other) => other !== receipt),
  )
