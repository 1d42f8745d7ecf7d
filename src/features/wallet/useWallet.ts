import type { WalletSummary } from '@contract'
import { shallowRef } from 'vue'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { onShow } from '@/runtime/page'
import { reportPurchases } from './storePurchases'

/** What the user has, read again whenever the page shows. */
export function useWallet() {
  const wallet = shallowRef<WalletSummary>()
  const load = () =>
    attempt(async () => {
      await reportPurchases()
      wallet.value = (await ask('/my/get_my_money')) ?? wallet.value
    })
  onShow(load)
  return { wallet, load }
}
