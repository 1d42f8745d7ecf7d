import type { Path } from '../answer'
import type { WalletSummary } from '../wallet'

/** Points and the balance, their logs, and the ways between them and out. */
export interface WalletPaths {
  '/my/get_my_money': Path<object, WalletSummary>
}
