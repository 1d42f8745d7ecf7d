import type { ComplaintStatus } from '@contract'
import { notify } from '../notices/notify'
import type { Store } from '../store'
import { DAY } from '../time'
import { dateText } from '../wording'
import type { Complaint, Stage } from './records'

/** What the worker reads at each stage. */
export const stages: Record<Stage, { status: ComplaintStatus; title: string; desc: string }> = {
  filed: { status: 0, title: '投诉已提交', desc: '平台会尽快审核您提供的资料' },
  review: { status: 1, title: '平台正在审核', desc: '工作人员正在核实您提供的资料' },
  negotiation: { status: 2, title: '投诉处理中', desc: '平台正在与对方协商补发工资' },
  offer: { status: 3, title: '协商方案待确认', desc: '对方承诺了补发工资的时间，请您确认' },
  solved: { status: 4, title: '投诉已结案', desc: '拖欠的工资已经补发' },
  rejected: {
    status: 5,
    title: '审核未通过',
    desc: '证据不足，请补充工资约定、考勤记录或欠条后重新申请',
  },
  failed: { status: 6, title: '协商失败', desc: '对方不同意补发工资，您可以走法律途径' },
  declined: { status: 7, title: '已拒绝协商方案', desc: '您拒绝了协商方案，可以走法律途径' },
}

const ends: Stage[] = ['solved', 'rejected', 'failed', 'declined']
export const hasEnded = ({ stage }: Complaint) => ends.includes(stage)

/** What the platform does about a complaint: from which stage to which. */
const moves = {
  review: ['filed', 'review'],
  pass: ['review', 'negotiation'],
  refuse: ['review', 'rejected'],
  scheme: ['negotiation', 'offer'],
  paid: ['negotiation', 'solved'],
  fail: ['negotiation', 'failed'],
} as const satisfies Record<string, [Stage, Stage]>

export type Move = keyof typeof moves
export const isMove = (word: string): word is Move => Object.hasOwn(moves, word)

function reach(store: Store, complaint: Complaint, stage: Stage) {
  complaint.stage = stage
  complaint.reached[stage] ??= store.now()
}

/** Takes a complaint a step further and tells the worker. Answers whether it was due. */
export function move(store: Store, complaint: Complaint, by: Move) {
  const [from, to] = moves[by]
  if (complaint.stage !== from) return false
  if (by === 'scheme') complaint.scheme = { until: dateText(store.now() + 14 * DAY), percent: 100 }
  reach(store, complaint, to)
  const { title, desc } = stages[to]
  notify(store, complaint.userId, {
    kind: 'system',
    title: `欠薪投诉：${title}`,
    desc: `您对“${complaint.name}”的投诉：${desc}`,
    page: '/wageArrears/complainantRecords',
    state: 0,
  })
  return true
}

/** The worker says yes or no to a scheme, once. Answers whether one was waiting. */
export function answerScheme(store: Store, complaint: Complaint, accepts: boolean) {
  if (complaint.stage !== 'offer') return false
  // Nothing is solved before the wages are paid.
  reach(store, complaint, accepts ? 'negotiation' : 'declined')
  return true
}
