import { DAY } from '../time'
import { shareFee } from '../distribution/commissions'
import { payOut } from '../payment/payOut'
import type { Store } from '../store'

/** How long the platform keeps a fee once the trade is over. */
const HOLDING = 3 * DAY

/** Hands over the fees of trades that succeeded, and pays back those of the others, once their time has come. */
export function settleTradeFees(store: Store) {
  for (const trade of store.trades.all) {
    const { id, machine, partnerId, step, paidAt, endedAt, settledAt } = trade
    if (!paidAt || !endedAt || settledAt || store.now() < endedAt + HOLDING) continue
    trade.settledAt = store.now()
    const about = { type: 'sb', id: machine.id } as const
    if (step === 'received') {
      payOut(store, partnerId, machine.fee, { cause: 'feeIncome', title: '设备介绍费到账', about })
      shareFee(store, machine.userId, partnerId, { kind: 'order_sb', amount: machine.fee, orderId: id })
    } else {
      payOut(store, machine.userId, machine.fee, { cause: 'refund', title: '设备介绍费退回', about })
    }
  }
}
