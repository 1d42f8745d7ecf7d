/*
 * Keeps the accounts that a user can withdraw to, and judges bank cards by their digits. The first
 * six digits give bank and kind, the check digit tells whether the number can be right, and
 * bankBin reports both. checkCard turns the same tests into refusals.
 */
import type { BankBinAnswer, PayoutAccount as ShownAccount } from '@contract'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { PayoutAccount } from './records'

const banks: Record<string, string[]> = {
  工商银行: ['622202', '622208', '621226', '622230'],
  建设银行: ['621700', '622700', '436742', '436718'],
  农业银行: ['622848', '622845', '622849'],
  中国银行: ['621661', '621660', '456351'],
  交通银行: ['622260', '622262'],
  招商银行: ['622588', '621485', '622575'],
  邮储银行: ['621799', '622188', '621098'],
  中信银行: ['622690', '621771'],
  兴业银行: ['622908', '622909'],
  民生银行: ['622622'],
  浦发银行: ['622521'],
  光大银行: ['622660'],
}
/**
 * Each of these also stands under its bank above, or bankBin would not find it. Every other known
 * prefix counts as a debit card.
 */
const creditCards = ['622230', '436718', '622575']

/** The check digit that every card number ends with. */
const isCardNumber = (number: string) =>
  /^\d{16,19}$/.test(number) &&
  [...number].reverse().reduce((sum, digit, place) => {
    // Counted from the right, the check digit is place 0 and stays as it is; every second digit is
    // doubled. An 8 becomes 16 and then 7, the sum of its digits.
    const value = Number(digit) * (place % 2 ? 2 : 1)
    return sum + (value > 9 ? value - 9 : value)
  }, 0) %
    10 ===
    0

/** Which bank gave out a card, and whether its number can be right. */
export function bankBin(cardNumber: string): BankBinAnswer {
  const prefix = cardNumber.slice(0, 6)
  const bankName = Object.keys(banks).find((name) => banks[name]!.includes(prefix))
  if (!bankName) return { falg: false }
  const cardType = creditCards.includes(prefix) ? '信用卡' : '储蓄卡'
  // A known prefix gives data even when the number is wrong, so falg alone tells whether it can be
  // right.
  return { falg: isCardNumber(cardNumber), data: { bankName, cardType } }
}

export const accountsOf = (store: Store, user: User) =>
  store.payoutAccounts.filter(({ userId }) => userId === user.id)

/** A user has one account of WeChat, one of Alipay and any number of cards. */
export function saveAccount(store: Store, user: User, account: Omit<PayoutAccount, 'id' | 'userId'>) {
  const earlier = accountsOf(store, user).find(({ way, number }) =>
    account.way === 'card' ? number === account.number : way === account.way,
  )
  // Keeps the id, so withdrawals that name this account by accountId still find it.
  if (earlier) Object.assign(earlier, account)
  else store.payoutAccounts.add({ ...account, userId: user.id })
}

export function checkCard(number: string) {
  const { data } = bankBin(number)
  // A credit card is named as such even if its digits are wrong. A card of no known bank has no
  // data and passes here, so the check digit alone decides.
  if (data?.cardType === '信用卡') refuse('仅支持储蓄卡提现，不支持信用卡')
  if (!isCardNumber(number)) refuse('请输入正确的银行卡卡号')
}

export const shownAccount = ({ id, way, title, number }: PayoutAccount): ShownAccount => ({
  id,
  way,
  title,
  account: way === 'card' ? `•••• ${number.slice(-4)}` : '已绑定',
})
