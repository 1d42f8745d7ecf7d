import { yuanText, type Money } from '../money'
import type { NoticeContent } from '../notices/records'
import { notify } from '../notices/notify'
import { book } from '../purse'
import type { User } from '../records'
import type { Store } from '../store'

export const topUpNotice = (amount: Money): NoticeContent => ({
  kind: 'service',
  service: 'pay_service',
  event: 'balance_recharge',
  title: '余额充值到账',
  desc: `充值金额￥${yuanText(amount)}，已存入您的余额`,
  movement: 'balance_recharge',
})

/** Money that a user has put in himself: he hears when it is there. */
export function topUp(store: Store, user: User, amount: Money, why: Parameters<typeof book>[4]) {
  book(store, user, 'money', amount, why)
  notify(store, user.id, topUpNotice(amount))
}
