import type { Id } from '@contract'
import { agrees } from '@/app/agrees'
import { take } from '@/request/ask'
import { hideLoading, showLoading } from '@/runtime/feedback'

/** Filling in takes the place of what the user has written himself: answers whether he agrees. */
export const askToFill = () =>
  agrees({
    title: '一键填入提示',
    content: '一键填入会覆盖个人优势是否一键填入',
    confirmText: '确认',
  })

/** Puts an answer into the online resume. Gives what to say about it, or nothing when it was refused. */
export async function clickFill(user_message_id: Id) {
  showLoading('正在填入中', { mask: true })
  const answer = await take('/ai_mo/one_click_fill', { user_message_id }).finally(hideLoading)
  return answer && '一键填入简历成功，您可以到在线简历中查看或修改'
}
