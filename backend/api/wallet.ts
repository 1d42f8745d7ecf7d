import type { WalletPaths } from '@contract/paths/wallet'
import type { Answers } from '../answering'
import { balance } from '../purse'

export const wallet: Answers<WalletPaths> = {
  '/my/get_my_money': (_body, { store, me }) => ({
    money: balance(store, me, 'money'),
    score: balance(store, me, 'points'),
  }),
}
