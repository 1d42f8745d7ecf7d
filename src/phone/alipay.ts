import { askOutside } from './outside'
import { askOutcome } from './stage'

/** Answers a code for the backend, or nothing when the user refuses. */
export async function authorizeAlipay() {
  const account = await askOutcome({
    title: '支付宝',
    lines: ['Zentrovi 申请获取你的支付宝账号，用于向你付款'],
    choices: [
      { text: '同意', outcome: 'alipay-138', main: true },
      { text: '拒绝', outcome: '' },
    ],
  })
  if (account) return (await askOutside('/alipay/authorize', { account })).code
}
