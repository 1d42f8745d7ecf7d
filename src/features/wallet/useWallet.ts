/*
 * Reports store purchases before asking for the money, so the answer can already include them.
 */
import { useLatest } from '@/hooks/useLatest'
import { askRecord } from '@/request/ask'
import { reportPurchases } from './storePurchases'

/** What the user has. */
export const useWallet = () =>
  useLatest(async () => {
    await reportPurchases()
    return askRecord('/my/get_my_money')
  })
