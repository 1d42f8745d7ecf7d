import type { Id, Path } from '../answer'
import type {
  BalanceLogDetail,
  BalanceLogFilter,
  BalanceLogMonth,
  BankBinAnswer,
  BankCard,
  LatestBalanceEntry,
  PayoutAccount,
  PointsLogDetail,
  PointsLogEntry,
  PointsLogFilter,
  PointsLogMonth,
  WalletSummary,
  WithdrawalDetail,
  WithdrawalRecord,
} from '../wallet'

/** What must act once names itself: sent again after a lost answer, it has the same name. */
interface Once {
  request_id: string
}

/** Points and the balance, their logs, and the ways between them and out. */
export interface WalletPaths {
  '/my/get_my_money': Path<object, WalletSummary>

  '/my/score_log': Path<{ page_limit: number }, PointsLogEntry[]>
  '/my/score_log_v2': Path<{ page: number; type: PointsLogFilter; time: '' }, PointsLogMonth[]>
  '/my/score_log_details': Path<{ id: Id }, PointsLogDetail>

  '/my/money_log': Path<{ page_limit: number }, LatestBalanceEntry[]>
  '/my/money_log_v2': Path<{ page: number; type: BalanceLogFilter; time: '' }, BalanceLogMonth[]>
  '/my/money_log_details': Path<{ id: Id }, BalanceLogDetail>

  /** Ours: a backend has to add it. Credits a package bought in the phone's store, once. */
  '/order/store_purchase': Path<{ receipt: string }, null>
  /** Ours: a backend has to add it. */
  '/my/convert_money': Path<{ money: string } & Once, null>

  /** Ours: a backend has to add it. */
  '/my/withdraw': Path<{ money: string; account_id: Id } & Once, null>
  '/my/withdrawalList': Path<{ page: number }, WithdrawalRecord[]>
  '/my/withdrawalDetails': Path<{ id: Id }, WithdrawalDetail>

  /** Ours: a backend has to add it. */
  '/my/payout_accounts': Path<object, PayoutAccount[]>
  /** Ours: a backend has to add it. `code` is what WeChat or Alipay gave for the user's account. */
  '/my/bind_payout_account': Path<{ way: 'wechat' | 'alipay'; code: string }, null>
  /** Ours: a backend has to add it. */
  '/tool/bank_bin': Path<{ card_no: string }, BankBinAnswer>
  /** Ours: a backend has to add it. `code` was sent to the phone number that the bank knows, as for a sign-in. */
  '/my/add_bank_card': Path<BankCard & { mobile: string; code: string } & Once, null>
}
