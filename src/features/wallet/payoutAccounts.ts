import type { PayoutAccount } from '@contract'
import { shallowRef } from 'vue'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { onShow } from '@/runtime/page'

/** Where the user's money can go, read again whenever the page shows. */
export function usePayoutAccounts() {
  const accounts = shallowRef<PayoutAccount[]>()
  const load = () =>
    attempt(async () => (accounts.value = (await ask('/my/payout_accounts')) ?? accounts.value))
  onShow(load)
  return { accounts, load }
}
