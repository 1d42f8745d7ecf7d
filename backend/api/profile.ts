/*
 * Answers the requests through which a signed-in user reads and changes his own profile, job
 * expectations, projects and company introduction. A reader first turns the raw body into a
 * record, and then a handler stores it: it updates the existing record if the request names one,
 * and adds a new one otherwise. Expectations and projects named by id pass through an ownership
 * lookup tied to the caller before they are changed or removed.
 */
import type { ProfilePaths } from '@contract/paths/profile'
import { Reply, type Answers, type Call } from '../answering'
import { ownRecord } from '../ownRecord'
import { resumeOf } from '../people'
import { removeSeekerPost } from '../jobs/seekers'
import { readProfile } from '../profile/edit'
import { readCompany, readExpectation, readProject } from '../profile/forms'
import { completeness } from '../profile/profile'
import { number } from '../read'

const ownExpectation = ({ store, me }: Call, id: unknown) =>
  ownRecord(store.seekerPosts, me, id, '求职期望不存在或已删除')

const ownProject = ({ store, me }: Call, id: unknown) =>
  ownRecord(store.projects, me, id, '项目经验不存在或已删除')

export const profile: Answers<ProfilePaths> = {
  '/user/userinfo_edit'(body, { store, me }) {
    const { user, resume } = readProfile(store, body)
    // Both halves were read before either is stored, so a refusal while reading leaves the user
    // and his resume unchanged.
    Object.assign(me, user)
    Object.assign(resumeOf(store, me), resume)
    return null
  },

  '/user/add_job'(body, call) {
    const { store, me } = call
    // A job_id that reads as 0 means a new expectation; any other must be found as the caller's
    // own.
    const earlier = number(body.job_id) ? ownExpectation(call, body.job_id) : undefined
    const expectation = { ...readExpectation(store, body), userId: me.id }
    // The stored object is changed in place. Only a new expectation is given releasedAt here.
    if (earlier) Object.assign(earlier, expectation)
    else store.seekerPosts.add({ ...expectation, releasedAt: store.now() })
    return null
  },
  // What is gone was deleted by this request: its answer got lost.
  '/user/del_job'({ job_id }, call) {
    if (call.store.seekerPosts.get(number(job_id)))
      removeSeekerPost(call.store, ownExpectation(call, job_id).id)
    return new Reply(200, null, '删除成功')
  },

  '/user/add_user_project'(body, call) {
    const { store, me } = call
    const earlier = number(body.pj_id) ? ownProject(call, body.pj_id) : undefined
    const project = { ...readProject(store, body), userId: me.id }
    if (earlier) Object.assign(earlier, project)
    else store.projects.add(project)
    return new Reply(200, null, '保存成功')
  },
  '/user/del_user_project'({ pj_id }, call) {
    const { projects } = call.store
    if (projects.get(number(pj_id))) projects.remove(ownProject(call, pj_id).id)
    return new Reply(200, null, '删除成功')
  },

  '/ai_mo/resume_score': (_body, { store, me }) => ({ score: completeness(store, me) }),

  '/my/company_introduction'(_body, { store, me }) {
    const company = store.companies.get(me.id)
    // Without an introduction the form starts from the company's name, and without a company from
    // an empty title.
    return company?.introduction ?? { companyTitle: company?.name ?? '' }
  },
  '/my/company_introduction_edit'(body, { store, me }) {
    const introduction = readCompany(body)
    const { companyTitle: name, addressInfo } = introduction
    // The record takes the user's id, which is how the path above finds it again. The name is
    // copied from the title, and an empty address gives way to the name of the place.
    store.companies.add({ id: me.id, name, address: addressInfo.address || addressInfo.name, introduction })
    return new Reply(200, null, '保存成功')
  },
}
