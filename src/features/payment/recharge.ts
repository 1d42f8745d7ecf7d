import { dialog } from '@/app/dialog'
import { hasStore } from '@/phone/appStore'
import { hasWeChat } from '@/phone/wechatApp'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'

/** Whether the user can put money in: iPhones buy it in their store, the others pay through WeChat. */
export const canTopUp = () => hasStore() || hasWeChat()

/** By the code of an answer: what fell short, and where more of it comes from. */
const shortages: Partial<Record<number, { title: string; content: string; page: string }>> = {
  221: { title: '当前余额不足', content: '要去充值余额吗？', page: '/pagesIntegral/balance' },
  222: { title: '当前积分不足', content: '要去充值积分吗', page: '/pagesIntegral/rechargeAmount' },
}

export const isShortage = (code: number) => code in shortages

/** Says what an answer found short, and offers to fill it up. Answers whether something was. */
export function offerRecharge(code: number) {
  const short = shortages[code]
  if (!short) return false
  if (code === 221 && !canTopUp()) toast(short.title, 3000)
  else dialog.confirm({ title: short.title, content: short.content, confirm: () => openPage(short.page) })
  return true
}
