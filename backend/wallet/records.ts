import type { PayoutAccount as ShownAccount, WithdrawalStatus } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** Where a user's money can be sent. */
export interface PayoutAccount {
  id: number
  userId: number
  way: ShownAccount['way']
  /** "微信钱包", or the bank and the kind of card. */
  title: string
  /** The account at WeChat or Alipay, or the number of the card. */
  number: string
}

export interface Withdrawal {
  id: number
  userId: number
  accountId: number
  amount: Money
  status: WithdrawalStatus
  /** Names the transfer that WeChat asks the user to accept. */
  transfer: string
  at: number
  /** When it was paid, or came to nothing. */
  endedAt?: number
}

/** A request that moved money, or a receipt that was credited. It counts once. */
export interface Settled {
  id: number
  key: string
}

/** A package that was bought in the phone's store, as the store knows it. */
export interface StorePurchase {
  id: number
  receipt: string
  /** Whose balance it is for. */
  userId: number
  price: Money
}

export const walletTables = () => ({
  settled: new Table<Settled>(),
  storePurchases: new Table<StorePurchase>(),
  payoutAccounts: new Table<PayoutAccount>(),
  withdrawals: new Table<Withdrawal>(),
})
