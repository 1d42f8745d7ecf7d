import type { ComplaintPaths } from '@contract/paths/complaints'
import type { Answers, Call } from '../answering'
import { readComplaint } from '../complaints/form'
import { consultants, successCases } from '../complaints/legalAid'
import { complaintRow, progress } from '../complaints/rows'
import { answerScheme, hasEnded } from '../complaints/stages'
import { ownRecord } from '../ownRecord'
import { number } from '../read'
import { refuse } from '../refusal'

/** Nobody reads a complaint of another's. */
const own = ({ store, me }: Call, id: unknown) => ownRecord(store.complaints, me, id, '投诉不存在或已删除')

export const complaints: Answers<ComplaintPaths> = {
  '/unpaid_salary/add'(body, call) {
    const { complaints, now } = call.store
    const complaint = readComplaint(call, body)
    if (!complaints.holds(complaint))
      complaints.add({ ...complaint, stage: 'filed', reached: { filed: now() } })
    return null
  },
  '/unpaid_salary/list': (_body, call) =>
    call.store.complaints
      .filter(({ userId, unlisted }) => userId === call.me.id && !unlisted)
      .sort((one, other) => other.reached.filed - one.reached.filed)
      .map((complaint) => complaintRow(call, complaint)),
  '/unpaid_salary/detail': ({ id }, call) => complaintRow(call, own(call, id)),
  '/unpaid_salary/progress_info': ({ complaint_id }, call) => progress(own(call, complaint_id)),

  '/unpaid_salary/confirm_scheme_nr_feedback'({ complaint_id, status }, call) {
    const answer = number(status)
    if (answer !== 1 && answer !== 2) refuse('请选择接受或拒绝')
    if (!answerScheme(call.store, own(call, complaint_id), answer === 1)) refuse('该方案已经处理过了')
    return null
  },
  '/unpaid_salary/delete'({ id }, call) {
    const complaint = own(call, id)
    if (!hasEnded(complaint)) refuse('投诉还在处理中，暂时不能删除')
    complaint.unlisted = true
    return null
  },

  '/legal_aid/allocation_list': () => ({ list: consultants }),
  '/legal_aid/success_case_list': () => successCases,
}
