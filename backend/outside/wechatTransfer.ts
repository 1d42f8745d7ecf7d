/*
 * Shows the phone a withdrawal that waits to be accepted and accepts it, both times found by the
 * transfer that comes as package.
 */
import { inYuan } from '../money'
import { text } from '../read'
import type { Store } from '../store'
import { moveWithdrawal } from '../wallet/withdrawals'

/**
 * With a status other than 1 a withdrawal isn't found, even if its transfer matches.
 */
const findTransfer = (store: Store, name: unknown) =>
  store.withdrawals.find(({ status, transfer }) => status === 1 && transfer === text(name))

interface Asked {
  package?: unknown
}

/** Transfers from the platform to users, which they accept in WeChat. */
export const wechatTransfer = {
  '/wechat/transfer'(asked: Asked, store: Store) {
    const waiting = findTransfer(store, asked.package)
    return waiting ? { yuan: inYuan(waiting.amount) } : null
  },
  '/wechat/accept_transfer'(asked: Asked, store: Store) {
    const waiting = findTransfer(store, asked.package)
    // Without a match nothing is moved and the answer is false.
    return { accepted: waiting !== undefined && moveWithdrawal(store, waiting, 'accept') }
  },
}
