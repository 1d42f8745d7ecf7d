import { useLatest } from '@/hooks/useLatest'
import { hasWallets } from '@/phone/merchantTransfer'
import { askList } from '@/request/ask'

/** Where the user's money can go. */
export const usePayoutAccounts = () =>
  useLatest(async () => {
    const accounts = await askList('/my/payout_accounts')
    return accounts?.filter(({ way }) => way === 'card' || hasWallets())
  })
