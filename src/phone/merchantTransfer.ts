import { toast } from '@/runtime/feedback'
import { settings } from '@/settings'
import { isCancelled, onPhone, refuseOnPhone } from './device'
import { askOutside } from './outside'
import { askOutcome } from './stage'
import { answerOf, findWeChat, hasWeChat } from './wechatApp'

/** Whether money can be sent to the user's account there. Phones lack the kit of Alipay. */
export const hasWallet = (way: 'wechat' | 'alipay') => (way === 'wechat' ? hasWeChat() : !onPhone)

interface Transfer {
  /** Number of the merchant that pays. */
  mchId: string
  /** The app's id at WeChat. */
  appId: string
  package: string
}

declare module '@capgo/capacitor-wechat' {
  interface CapacitorWechatPlugin {
    /** The phone projects add it to the plugin. */
    openBusinessView(view: { businessType: string; query: string }): Promise<void>
  }
}

async function acceptOnPhone(transfer: Transfer) {
  const wechat = await findWeChat()
  if (!wechat) return refuseOnPhone('微信收款')
  const query = new URLSearchParams({ ...transfer }).toString()
  let wasCovered = false
  const over = new AbortController()
  document.addEventListener('visibilitychange', () => (wasCovered = true), { signal: over.signal })
  const view = wechat.CapacitorWechat.openBusinessView({ businessType: 'requestMerchantTransfer', query })
  // Whether he has accepted the backend knows.
  const hasAnswered = await answerOf(view.then(() => true)).catch(isCancelled)
  over.abort()
  // On Android WeChat may open in a window beside the app. An iPhone answers the same when nothing has opened.
  if (wasCovered || (hasAnswered && settings.platform === 'android')) return
  toast('未能打开微信收款，请重试或更新微信', 3000)
}

/** Opens WeChat, where the user accepts money from a merchant. */
export async function requestMerchantTransfer(transfer: Transfer) {
  if (onPhone) return acceptOnPhone(transfer)
  const bill = await askOutside('/wechat/transfer', transfer)
  const accepts = await askOutcome<boolean>({
    title: '微信支付 · 收款确认',
    lines: bill ? ['Zentrovi 向你转账', `¥${bill.yuan.toFixed(2)}`] : ['该笔转账已失效'],
    choices: [
      ...(bill ? [{ text: '确认收款', outcome: true, main: true as const }] : []),
      { text: '暂不收款', outcome: false },
    ],
  })
  if (accepts) await askOutside('/wechat/accept_transfer', transfer)
}
