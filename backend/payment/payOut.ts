import type { PayPurse } from '@contract'
import { yuanText, type Money } from '../money'
import { notify } from '../notices/notify'
import { book, inPoints } from '../purse'
import type { Store } from '../store'
import type { Entry } from './records'

const told: Record<PayPurse, (fee: Money) => string> = {
  money: (fee) => `${yuanText(fee)}元已发放到您的余额。`,
  points: (fee) => `${inPoints(fee)}积分已退回您的积分账户。`,
}

/** Gives somebody a fee that the platform has kept, and tells him. Only a refund may go into the points. */
export function payOut(
  store: Store,
  userId: number,
  fee: Money,
  why: Pick<Entry, 'cause' | 'title' | 'about'>,
  into: PayPurse = 'money',
) {
  book(store, store.users.get(userId)!, into, into === 'points' ? inPoints(fee) : fee, why)
  notify(store, userId, {
    kind: 'service',
    service: 'pay_service',
    event: 'introduction_fee_released',
    title: why.title,
    desc: told[into](fee),
    ...(into === 'money'
      ? { movement: [yuanText(fee)] }
      : { movement: [], jump: { page: '/pagesIntegral/jiFenMingXi', id: 0 } }),
  })
}
