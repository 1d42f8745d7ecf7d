/*
 * Maps the purpose of a pay order to what its payment brings about elsewhere in the program.
 * settle in pay.ts runs the effect before it marks the order as paid, and payFrom charges the
 * purse only after that, so a refusal here stops both. Most effects find their record through
 * subjectId, the others work on the paying user.
 */
import { beginRight } from '../boosts/beginning'
import { circleOf, isMember } from '../circles/access'
import { join } from '../circles/joining'
import { tradeFeePaid } from '../equipment/trades'
import { depositPaid } from '../maintenance/deposit'
import { unlockPaid } from '../opportunities/unlocking'
import { startCancellation } from '../orders/cancellation'
import { feePaid } from '../orders/moves'
import { book, inPoints } from '../purse'
import { refuse } from '../refusal'
import { payOut } from './payOut'
import type { Store } from '../store'
import { tenderPaid } from '../tenders/unlocking'
import { topUp } from '../wallet/topUp'
import type { PayOrder, PayPurpose } from './records'

type Effect = (store: Store, order: PayOrder) => void

/** What a paid order sets off. An effect that refuses leaves the order unpaid. */
export const effects: Record<PayPurpose, Effect> = {
  introductionFee: (store, { subjectId }) => feePaid(store, store.orders.get(subjectId)!),
  // An order for this purpose has to carry its wish; its own id is handed on with it.
  cancellationFee: (store, { id, subjectId, wish }) =>
    startCancellation(store, store.orders.get(subjectId)!, 'boss', wish!, id),
  tradeFee: (store, { subjectId }) => tradeFeePaid(store, store.trades.get(subjectId)!),
  circle(store, { userId, subjectId, price }) {
    const circle = circleOf(store, subjectId)
    // Two orders for the same circle can be open at once. Checking before join keeps the second
    // from paying the owner again.
    if (isMember(store, circle.id, userId)) refuse('您已经在圈子里了')
    join(store, circle.id, userId)
    // The owner gets the whole price as money, even if the member paid in points.
    payOut(store, circle.ownerId, price, {
      cause: 'circleIncome',
      title: '入圈费到账',
      about: { type: 'gyq_qz', id: circle.id },
    })
  },
  points: (store, { userId, price }) =>
    book(store, store.users.get(userId)!, 'points', inPoints(price), {
      cause: 'points',
      title: '充值积分',
    }),
  // Reached only through paidByWeChat, since pay.ts lists no purse for a top-up.
  topUp: (store, { userId, price }) =>
    topUp(store, store.users.get(userId)!, price, { cause: 'topUp', title: '微信充值' }),
  deposit: (store, { userId, price }) => depositPaid(store, store.users.get(userId)!, price),
  publishing: (store, { userId, price }) =>
    book(store, store.users.get(userId)!, 'publishing', price, {
      cause: 'publishing',
      title: '缴纳商机保证金',
    }),
  opportunity: unlockPaid,
  tender: tenderPaid,
  boost: beginRight,
}
