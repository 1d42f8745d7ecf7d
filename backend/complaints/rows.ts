/*
 * Shapes a stored complaint for display: complaintRow gives its fields, progress the steps it has
 * come through. Both go by the stage and share the wording in stages. The times come from
 * "reached", which is filled in as the complaint moves, so a step may read only the time of a
 * stage that must have been passed.
 */
import { maskMobile, type ComplaintProgressStep, type ComplaintRecord } from '@contract'
import type { Call } from '../answering'
import { inYuan } from '../money'
import { DAY } from '../time'
import { hiddenAddress } from '../uploads'
import { timeText } from '../wording'
import type { Complaint, Stage } from './records'
import { stages } from './stages'

/** The worker has accepted a scheme, and waits for his wages. */
const awaitsWages = ({ stage, scheme }: Complaint) => stage === 'negotiation' && !!scheme

export function complaintRow({ store, origin }: Call, complaint: Complaint): ComplaintRecord {
  const { stage, scheme, from, until } = complaint
  const { status, title, desc } = stages[stage]
  // Accepting a scheme puts the stage back to negotiation, whose own text would say that talks are
  // still going on.
  const state = awaitsWages(complaint) ? '您已接受协商方案，等待对方补发工资' : desc
  // Pictures and files are stored as paths of hidden uploads, so both need this before they go
  // out.
  const proof = (path: string) => origin + hiddenAddress(store, path)
  // The first and the last day both count: 2025-06-09 until 2025-06-11 lie two days apart, plus 1
  // makes 3.
  return {
    id: complaint.id,
    status,
    type: complaint.target,
    name: complaint.name,
    be_contact_number: complaint.targetMobile,
    amount: String(inYuan(complaint.amount)),
    project_name: complaint.project,
    position: complaint.place.address,
    create_time: timeText(complaint.reached.filed),
    start_time: from,
    end_time: until,
    cumulative_days: (Date.parse(until) - Date.parse(from)) / DAY + 1,
    reasons: state,
    title_view: title,
    desc_view: state,
    commitment_time: scheme?.until ?? '',
    imgs: complaint.pictures.length ? complaint.pictures.map(proof) : undefined,
    pdf_json: complaint.files.length
      ? complaint.files.map((file) => ({ ...file, fileUrl: proof(file.fileUrl) }))
      : undefined,
    user_name: complaint.person,
    contact_number: maskMobile(complaint.mobile),
    wx: complaint.wechat,
  }
}

type Step = Omit<ComplaintProgressStep, 'title'>

const checks = ['投诉对象', '项目信息', '欠薪证据']
const passed = checks.map((name) => ({ name, status: 1 as const }))

function reviewStep({ stage, reached }: Complaint): Step {
  if (stage === 'filed') return { state: 3, desc: '' }
  if (stage === 'review') return { state: 2, desc: '平台将在1-3个工作日内审核您的材料' }
  // The stages left here all come after negotiation or are it, so its time is set.
  if (stage !== 'rejected')
    return { state: 1, desc: '', completion_time: timeText(reached.negotiation!), list: passed }
  const { title, desc } = stages.rejected
  // Only the evidence fails, in keeping with the reason given in stages.rejected.
  const list = checks.map((name) => ({ name, status: name === '欠薪证据' ? (2 as const) : (1 as const) }))
  return { state: 2, desc: title, list, reason: desc, show_reapply: 1 }
}

function schemeStep(complaint: Complaint): Step {
  const { stage, scheme, reached } = complaint
  // Without a scheme this is undefined, and spreading it adds no fields.
  const terms = scheme && { deadline: scheme.until, proportion_of_compensation: scheme.percent }
  if (stage === 'offer') return { state: 0, desc: '', is_approval: 1, ...terms }
  // Has to come before the plain test for negotiation, which would match as well and hide the
  // accepted terms.
  if (awaitsWages(complaint)) return { state: 0, desc: '您已接受该方案', step_status: 4, ...terms }
  if (stage === 'negotiation') return { state: 0, desc: '平台将在5个工作日内给出解决方案' }
  if (stage === 'solved') return { state: 1, desc: '双方已达成一致' }
  if (stage === 'declined') return { state: 0, desc: '您已拒绝协商方案', show_legal_aid: 1 }
  // Only 'failed' is left, because progress doesn't call this for the early stages. A new stage
  // would land here too and lack that time.
  return {
    state: 0,
    desc: stages.failed.title,
    show_legal_aid: 1,
    completion_time: timeText(reached.failed!),
    reasons_for_dispute: '对方对拖欠的金额有异议，不同意补发',
    platform_suggestions: '请保留好工资约定、考勤和聊天记录，通过劳动仲裁或诉讼追讨',
  }
}

/**
 * At these stages the review hasn't been passed, so the road ends with it.
 */
const early: Stage[] = ['filed', 'review', 'rejected']

/** The road of a complaint as far as it has come. */
export function progress(complaint: Complaint): ComplaintProgressStep[] {
  const { stage, reached } = complaint
  const steps: ComplaintProgressStep[] = [
    {
      title: '提交投诉',
      state: stage === 'filed' ? 0 : 1,
      desc: '',
      completion_time: timeText(reached.filed),
    },
    { title: '平台审核', ...reviewStep(complaint) },
  ]
  if (!early.includes(stage)) steps.push({ title: '确认协商方案', ...schemeStep(complaint) })
  // A solved complaint shows four steps, a rejected one two.
  if (stage === 'solved')
    steps.push({ title: '结案', state: 1, desc: `${timeText(reached.solved!)} ${stages.solved.desc}` })
  return steps
}
