import type { WalletSummary } from '@contract'
import { shallowRef } from 'vue'
import { useFresh } from '@/hooks/useFresh'
import { ask } from '@/request/ask'
import { reportPurchases } from './storePurchases'

/** What the user has. */
export function useWallet() {
  const wallet = shallowRef<WalletSummary>()
  const load = useFresh(async () => {
    await reportPurchases()
    wallet.value = (await ask('/my/get_my_money')) ?? wallet.value
  })
  return { wallet, load }
}
