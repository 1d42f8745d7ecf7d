/*
 * Takes an amount from the deposit behind a repair, or lists the finished repairs.
 */
import { deductDeposit } from '../maintenance/deposit'
import { nothing, yuan, yuanText } from '../money'
import type { Command } from './command'

export const deposits: Record<string, Command> = {
  deposit(store, id = '', amount = '') {
    const repair = store.repairs.get(Number(id))
    // Whole yuan of one to three digits, so 999 at most.
    if (!repair || !/^\d{1,3}$/.test(amount))
      return [
        'deposit NUMBER YUAN takes so much of the deposit of who did the repair',
        ...store.repairs
          .filter(({ step }) => step === 'finished')
          .map((each) => `${each.id}  ${each.service.name}`),
      ].join('\n')
    const taken = deductDeposit(store, repair, yuan(Number(amount)))
    // Tells what was really taken, as deductDeposit returns it, not what was asked for.
    return taken === nothing ? 'Nothing is left of the deposit' : `${id}: ${yuanText(taken)} taken`
  },
}
