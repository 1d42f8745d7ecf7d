/*
 * Lists the withdrawals and moves one a step on. An unknown number or step only brings the usage
 * and the list.
 */
import { yuanText } from '../money'
import type { Store } from '../store'
import { isWithdrawalStep, moveWithdrawal } from '../wallet/withdrawals'
import type { Command } from './command'

/**
 * The place is the status number: 0 is "under review" and 2 is "paid", so the order must stay.
 */
const states = ['under review', 'waits for the user', 'paid', 'refused', 'failed', 'expired']

/**
 * Both the withdrawal and its user must exist.
 */
const line = (store: Store, id: number) => {
  const { userId, amount, status } = store.withdrawals.get(id)!
  return `${id}  ${store.users.get(userId)!.realName}  ${yuanText(amount)}  ${states[status]}`
}

export const withdrawals: Record<string, Command> = {
  withdrawal(store, id = '', step = '') {
    const withdrawal = store.withdrawals.get(Number(id))
    if (!withdrawal || !isWithdrawalStep(step))
      return [
        'withdrawal NUMBER pass, refuse, accept, fail or expire',
        ...store.withdrawals.all.map(({ id }) => line(store, id)),
      ].join('\n')
    return moveWithdrawal(store, withdrawal, step)
      ? line(store, withdrawal.id)
      : `Not possible: ${line(store, withdrawal.id)}`
  },
}
