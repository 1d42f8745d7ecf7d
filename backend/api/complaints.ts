/*
 * Takes in complaints about unpaid wages, shows them to whoever filed them and passes on his
 * answer to a scheme. Single complaints are looked up through own, and the list filters by the
 * same user, so a new handler should do likewise. The legal aid lists are fixed data whose picture
 * paths get the origin of the request put in front.
 */
import type { ComplaintPaths } from '@contract/paths/complaints'
import type { Answers, Call } from '../answering'
import { readComplaint } from '../complaints/form'
import { consultants, successCases } from '../complaints/legalAid'
import { complaintRow, progress } from '../complaints/rows'
import { answerScheme } from '../complaints/stages'
import { ownRecord } from '../ownRecord'
import { number } from '../read'
import { refuse } from '../refusal'

/** Nobody reads a complaint of another's. */
const own = ({ store, me }: Call, id: unknown) => ownRecord(store.complaints, me, id, '投诉不存在或已删除')

export const complaints: Answers<ComplaintPaths> = {
  '/unpaid_salary/add'(body, call) {
    const { complaints, now } = call.store
    // The filing time is kept under the name of the stage, and the list sorts by it.
    complaints.add({ ...readComplaint(call, body), stage: 'filed', reached: { filed: now() } })
    return null
  },
  '/unpaid_salary/list': (_body, call) =>
    call.store.complaints
      .filter(({ userId }) => userId === call.me.id)
      .sort((one, other) => other.reached.filed - one.reached.filed)
      .map((complaint) => complaintRow(call, complaint)),
  '/unpaid_salary/detail': ({ id }, call) => complaintRow(call, own(call, id)),
  '/unpaid_salary/progress_info': ({ complaint_id }, call) => progress(own(call, complaint_id)),

  '/unpaid_salary/confirm_scheme_nr_feedback'({ complaint_id, status }, call) {
    const answer = number(status)
    if (answer !== 1 && answer !== 2) refuse('请选择接受或拒绝')
    // answerScheme gives false when no scheme is waiting for an answer, so a second answer is
    // refused and the first one stands.
    if (!answerScheme(call.store, own(call, complaint_id), answer === 1)) refuse('该方案已经处理过了')
    return null
  },

  '/legal_aid/allocation_list': (_body, { origin }) => ({
    list: consultants.map((each) => ({ ...each, img: origin + each.img })),
  }),
  '/legal_aid/success_case_list': (_body, { origin }) =>
    successCases.map((each) => ({ ...each, avatar: origin + each.avatar })),
}
