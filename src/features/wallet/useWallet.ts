import { useLatest } from '@/hooks/useLatest'
import { ask } from '@/request/ask'
import { reportPurchases } from './storePurchases'

/** What the user has. */
export const useWallet = () =>
  useLatest(async () => {
    await reportPurchases()
    return ask('/my/get_my_money')
  })
