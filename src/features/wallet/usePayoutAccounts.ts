import type { PayoutAccount } from '@contract'
import { shallowRef } from 'vue'
import { useFresh } from '@/hooks/useFresh'
import { askList } from '@/request/ask'

/** Where the user's money can go. */
export function usePayoutAccounts() {
  const accounts = shallowRef<PayoutAccount[]>()
  const load = useFresh(
    async () => (accounts.value = (await askList('/my/payout_accounts')) ?? accounts.value),
  )
  return { accounts, load }
}
