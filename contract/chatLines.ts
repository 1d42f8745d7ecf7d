import type { NoticeTip } from './tips'

/** A line in a chat of two that tells of a step. */
interface ChatLine {
  tipType: Exclude<NoticeTip['tipType'], 'ZpData' | 'QzData' | 'tipTime'>
  /** What the other side reads. */
  to: string
  /** What whoever took the step reads. */
  from: string
  /** What becomes of the card that it answers: 1 agreed, 2 refused or taken back. */
  status?: 1 | 2
}

const order = (to: string, from: string, status: 1 | 2) =>
  ({ tipType: 'tipOrder', to, from, status }) as const
const resume = (to: string, from: string, status: 1 | 2) =>
  ({ tipType: 'hairResumeAgree', to, from, status }) as const

/** The lines by their steps. An app shows no others: what a message says proves nothing. */
export const chatLines = {
  apply: {
    tipType: 'tipOrderReceivingApplication',
    to: '对方发出接单申请',
    from: '您已发出接单申请',
  },
  invite: { tipType: 'tipInvitationToOrders', to: '对方发出接单邀请', from: '您已发出接单邀请' },
  agreeApplication: order('对方已同意您的接单申请', '您已同意对方的接单申请', 1),
  refuseApplication: order('对方已拒绝您的接单申请', '您已拒绝对方的接单申请', 2),
  agreeInvitation: order('对方已同意您的邀请', '您已同意对方的邀请', 1),
  refuseInvitation: order('对方已拒绝您的接单邀请', '您已拒绝对方的接单邀请', 2),
  /** The same, said in the chat itself. */
  refuseInvitationHere: order('对方已拒绝接单邀请', '您已拒绝接单邀请', 2),
  /** What a boss or a worker calls off before the job is taken, whoever had asked first. */
  cancelInvitation: order('对方已取消邀请', '您已取消邀请', 2),
  cancelApplication: order('对方已取消申请', '您已取消申请', 2),
  pay: order('对方已支付成功', '您已支付成功', 1),

  askForResume: {
    tipType: 'topResumeRequestType',
    to: '对方发来简历请求，等待您的回复',
    from: '简历请求已发送，待对方回复',
  },
  sendResume: resume('对方的简历已发送给您', '您的简历已发送给对方', 1),
  keepResume: resume('对方拒绝发送简历', '您已拒绝发送简历', 2),
  declineResume: resume('对方拒绝接收简历', '您已拒绝接收简历', 2),
  takeResume: {
    tipType: 'bossHairResumeAgree',
    to: '您的简历已发送给对方',
    from: '对方的简历已发送给您',
    status: 1,
  },
} satisfies Record<string, ChatLine>

/** What a line tells of a kind of step in lists of conversations. */
export const lineSummaries: Record<ChatLine['tipType'], string> = {
  tipOrder: '订单消息提醒',
  tipOrderReceivingApplication: '接单申请提示',
  tipInvitationToOrders: '接单邀请提示',
  topResumeRequestType: '简历消息提醒',
  hairResumeAgree: '简历消息提醒',
  bossHairResumeAgree: '简历消息提醒',
}
