import { useLatest } from '@/hooks/useLatest'
import { askList } from '@/request/ask'

/** Where the user's money can go. */
export const usePayoutAccounts = () => useLatest(() => askList('/my/payout_accounts'))
