import { onPhone, refuseOnPhone } from './device'
import { askOutside } from './outside'
import { askOutcome } from './stage'

/** Whether money can be sent to the user's WeChat and Alipay. Phones, which lack the kits for it, send it to cards alone. */
export const hasWallets = () => !onPhone

interface Transfer {
  /** Number of the merchant that pays. */
  mchId: string
  /** The app's id at WeChat. */
  appId: string
  package: string
}

/** Opens WeChat, where the user accepts money from a merchant. Answers whether he did. */
export async function requestMerchantTransfer({ package: name }: Transfer) {
  refuseOnPhone('微信收款')
  const transfer = await askOutside('/wechat/transfer', { package: name })
  const accepts = await askOutcome<boolean>({
    title: '微信支付 · 收款确认',
    lines: transfer ? ['Zentrovi 向你转账', `¥${transfer.yuan.toFixed(2)}`] : ['该笔转账已失效'],
    choices: [
      ...(transfer ? [{ text: '确认收款', outcome: true, main: true as const }] : []),
      { text: '暂不收款', outcome: false },
    ],
  })
  return accepts && (await askOutside('/wechat/accept_transfer', { package: name })).accepted
}
