/*
 * Answers requests that move money out of a user's balance and that keep the accounts it can go
 * to. A withdrawal picks one of the user's own accounts, which the WeChat or Alipay binding or the
 * bank card form has saved before. The withdrawal list and details read the records back, narrowed
 * to the user who asks.
 */
import { identityNumber } from '@contract'
import type { WalletPaths } from '@contract/paths/wallet'
import type { Answers } from '../answering'
import { checkPerson } from '../certificates/checks'
import { pageOf } from '../lists'
import { usePass } from '../account/passes'
import { readYuan } from '../money'
import { ownRecord } from '../ownRecord'
import { number, text } from '../read'
import { refuse } from '../refusal'
import { checkSms } from '../account/sms'
import { accountsOf, bankBin, checkCard, saveAccount, shownAccount } from '../wallet/accounts'
import { once, requestKey } from '../once'
import { withdraw, withdrawalDetail, withdrawalRow } from '../wallet/withdrawals'
import { readMobile } from './signIn'

/** Ways out of the balance. */
export const payouts = {
  '/my/withdraw'({ money, account_id, request_id }, { store, me }) {
    checkPerson(me)
    const amount = readYuan(money)
    const account = accountsOf(store, me).find(({ id }) => id === number(account_id))
    // The key is made from the user's id and the request's own. A missing account is refused
    // inside the callback, so that refusal comes only when the callback runs.
    once(store, requestKey(me.id, text(request_id, 100)), () =>
      withdraw(store, me, amount, account ?? refuse('请选择提现账户')),
    )
    return null
  },
  '/my/withdrawalList'({ page }, { store, me }) {
    const own = store.withdrawals.filter(({ userId }) => userId === me.id)
    return pageOf(
      own.sort((one, other) => other.at - one.at),
      page,
    ).map((each) => withdrawalRow(store, each))
  },
  '/my/withdrawalDetails': ({ id }, { store, me }) =>
    withdrawalDetail(store, ownRecord(store.withdrawals, me, id, '该提现记录不存在')),

  '/my/payout_accounts': (_body, { store, me }) => accountsOf(store, me).map(shownAccount),
  '/my/bind_payout_account'({ way, code }, { store, me }) {
    if (way !== 'wechat' && way !== 'alipay') refuse('暂不支持该提现方式')
    // The account number comes from the pass behind the code, not from the request body.
    const holder = usePass(store, way, text(code)) ?? refuse('授权已失效，请重新绑定')
    saveAccount(store, me, { way, title: way === 'wechat' ? '微信钱包' : '支付宝余额', number: holder })
    return null
  },
  '/tool/bank_bin': ({ card_no }) => bankBin(text(card_no, 30)),
  '/my/add_bank_card'(body, { store, me }) {
    const { name, cardIdentity, yhkKaHao, card_type, mobile, code, request_id } = body
    // Spaces go first, so that the card check, the bank lookup and the saved account all see the
    // same string: '12 34' becomes '1234'.
    const cardNumber = text(yhkKaHao, 30).replace(/\s/g, '')
    checkCard(cardNumber)
    if (!text(name, 50).trim()) refuse('请填写持卡人姓名')
    if (!identityNumber.test(text(cardIdentity))) refuse('请填写正确的身份证号')
    checkSms(store, readMobile(mobile), 'login', text(code), request_id)
    const { data } = bankBin(cardNumber)
    // A bank that is found names the card. Otherwise the card type that was sent is used, and a
    // blank one gives '银行卡'.
    const title = data ? `${data.bankName}（${data.cardType}）` : text(card_type, 30).trim() || '银行卡'
    saveAccount(store, me, { way: 'card', title, number: cardNumber })
    return null
  },
} satisfies Partial<Answers<WalletPaths>>
