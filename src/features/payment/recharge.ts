import { dialog } from '@/app/dialog'
import { openPage } from '@/runtime/stack'

/** By the code of an answer: what fell short, and where more of it comes from. */
const shortages: Partial<Record<number, { title: string; content: string; page: string }>> = {
  221: { title: '当前余额不足', content: '要去充值余额吗？', page: '/pagesIntegral/balance' },
  222: { title: '当前积分不足', content: '要去充值积分吗', page: '/pagesIntegral/rechargeAmount' },
}

/** Offers to fill up what an answer found short. Answers whether something was. */
export function offerRecharge(code: number) {
  const short = shortages[code]
  if (short)
    dialog.confirm({ title: short.title, content: short.content, confirm: () => openPage(short.page) })
  return !!short
}
