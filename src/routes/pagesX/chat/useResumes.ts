import { BOSS, personName, tipOf, type ChatMessage, type Id } from '@contract'
import type { Dealings } from '@/features/chat/dealings'
import { takeAndTell } from '@/features/chat/openSteps'
import { newLine, newTip, noteResume } from '@/features/chat/tellStep'
import type { Conversation } from '@/features/chat/useConversation'
import { apiPost } from '@/request/api'
import { ask, take } from '@/request/ask'
import { sendCards } from '@/request/outbox'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'
import type { Job } from './useJob'

/** The boss asks for the worker's resume, the worker offers it, and the other one answers. */
export function useResumes(chat: Conversation, job: Job) {
  const isBoss = chat.role === BOSS

  /** The worker sees the card alone. `tells` shows the boss a line in its place. */
  async function request(tells: boolean) {
    const answer = await ask('/chat/chat_resume_record_application', { to_user_id: chat.peerId })
    if (!answer) return
    job.resumeAsked()
    const context = chat.context()
    const tipType = isBoss ? 'electronicResume' : 'electronicHairResume'
    const data = { resume_id: answer.resume_id, status: 0 } as const
    const card = newTip(context, { type: 'msgTip', tipType, data }, '请求简历提醒')
    const line = isBoss && tells && newLine(context, 'askForResume', { fromRoleStatus: BOSS })
    sendCards(card, ...(line ? [line] : []))
  }

  async function tap() {
    await job.refresh()
    if (job.resumeState === 2) return toast('正在请求中，等待对方回复')
    if (job.resumeState === 1) await request(true)
  }

  /** The worker sees that his resume is on its way. Nobody else gets this card. */
  function showOwnResume() {
    const context = chat.context()
    const { user } = context.profile
    const data = { id: user.id, name: personName(user) }
    chat.timeline.add(
      newTip(context, { type: 'msgTip', tipType: 'electronicInvitation', data }, '简历消息提醒'),
    )
  }

  const steps = {
    ask: { 1: 'sendResume', 2: 'keepResume' },
    offer: { 1: 'takeResume', 2: 'declineResume' },
  } as const

  const answerResume: NonNullable<Dealings['job']>['answerResume'] = async (question, status) => {
    const { resume_id, isOffer } = question
    const step = steps[isOffer ? 'offer' : 'ask'][status]
    const notice = {
      step,
      place: 'chat',
      context: chat.context(),
      resume: question,
      subject: job.context,
    } as const
    const answer = await takeAndTell(notice, () =>
      take('/chat/chat_resume_record_operation', { resume_id, status }),
    )
    if (answer && step === 'sendResume') showOwnResume()
    return answer
  }

  /** The resume that a card of the user's own has offered. */
  const offeredBy = (message_id: unknown): Id | undefined => {
    const card = chat.timeline.rows.find(({ message }) => message.ID === message_id && message.flow === 'out')
    const tip = card && tipOf(card.message)
    return tip?.tipType === 'electronicHairResume' ? tip.data.resume_id : undefined
  }

  /** The boss says that he takes the resume. Whether he does, the backend knows. */
  async function handOver(message: ChatMessage) {
    const tip = tipOf(message)
    const resume_id = tip?.tipType === 'bossHairResumeAgree' && offeredBy(tip.data?.message_id)
    if (!resume_id) return
    const { code, data } = await apiPost('/chat/get_resume_application_by_resume_id', { resume_id })
    if (code !== 200 || data.status !== 1) return
    showOwnResume()
    noteResume(chat.context(), job.context)
  }
  if (!isBoss) chat.onPeer((message) => handOver(message).catch(console.error))

  return {
    tap: useAction(tap, job.refresh).run,
    answerResume,
    /** A phrase that asks for the resume too, however often. The worker sees only the request. */
    askByPhrase: useAction(async (text: string) => {
      if (await chat.sendText(text, true)) await request(false)
    }, job.refresh).run,
  }
}

export type Resumes = ReturnType<typeof useResumes>
