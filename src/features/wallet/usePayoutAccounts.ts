import type { PayoutAccount } from '@contract'
import { shallowRef } from 'vue'
import { useFresh } from '@/hooks/useFresh'
import { ask } from '@/request/ask'

/** Where the user's money can go. */
export function usePayoutAccounts() {
  const accounts = shallowRef<PayoutAccount[]>()
  const load = useFresh(async () => (accounts.value = (await ask('/my/payout_accounts')) ?? accounts.value))
  return { accounts, load }
}
