/*
 * Serves the lists and details of people looking for work, their public profiles and resumes, and
 * the work types and tags to choose from. List handlers search first, cut out a page and only then
 * build rows, fitted to the user who is looking. The handlers for a user's own work types give an
 * empty list when there is no caller, while saving a choice works on the user's resume.
 */
import type { Api } from '@contract'
import { Reply, type Answers } from '../answering'
import { refuse } from '../refusal'
import { view } from '../jobs/encounters'
import { findSeekerPosts } from '../jobs/lists'
import { pageOf } from '../lists'
import { resumeOf } from '../people'
import { expectations, publicProfile, publicResume, seekerDetail, seekerRow } from '../jobs/seekers'
import { asTold } from '../profile/profile'
import { choice, idList, number, text } from '../read'
import { workName, workTree } from '../jobs/workTypes'
import { findUser } from '../users'

/** Workers, and the work types that both sides keep. */
export const seekers = {
  '/qz/get_list_v2': (query, call) =>
    pageOf(findSeekerPosts(query, call), query.page).map((post) => seekerRow(call.store, post, call.user)),
  '/qz/get_list': ({ page }, call) =>
    pageOf(findSeekerPosts({}, call), page).map((post) => seekerRow(call.store, post, call.user)),
  '/qz/detail': ({ id }, { store, user }) => {
    const post = store.seekerPosts.get(number(id)) ?? refuse('求职信息不存在或已删除')
    // The view is recorded only after the post was found, and with the post's own id and owner,
    // not with what the request sent.
    view(store, user, { listType: 'qz', listId: post.id, ownerId: post.userId })
    return seekerDetail(store, post, user)
  },
  '/user/get_userinfo_byid': ({ id }, { store, user: viewer }) => {
    const user = findUser(store, number(id)) ?? refuse('用户不存在')
    return asTold(store, user, publicProfile(store, user, viewer))
  },
  '/user/jianli_info': ({ userId }, { store }) =>
    publicResume(store, findUser(store, number(userId)) ?? refuse('用户不存在')),

  '/tool/get_work_list': ({ type, work_id }, { store }) =>
    workTree(store, choice(type, [1, 2, 3]), number(work_id)),
  '/tool/get_tag': ({ group }, { store }) =>
    store.tags.filter((tag) => tag.group === text(group)).map(({ id, name }) => ({ id, name, sort: 0 })),

  '/my/get_my_work_id': (_body, { store, caller }) =>
    caller
      ? expectations(store, caller).map(({ work_id, work, city_id, city }) => ({
          work_id,
          name: work,
          city_id,
          city_name: city_id ? city : '',
        }))
      : [],
  '/user/get_type_of_job_screening': (_body, { store, caller }) =>
    caller ? resumeOf(store, caller).keptWorkIds.map((id) => ({ id, text: workName(store, id) })) : [],
  '/user/add_type_of_job_screening': ({ work_id }, { store, me }) => {
    // Unknown ids and work types of another kind drop out before counting. Four ids of which one
    // is unknown therefore count as three and are accepted, while a choice of only unknown ids is
    // refused as empty.
    const ids = idList(work_id).filter((id) => store.workTypes.get(id)?.kind === 1)
    if (ids.length === 0) refuse('您还没有选择')
    if (ids.length > 3) refuse('最多选3个')
    // Replaces the former choice as a whole, after both checks, so a refused request leaves it as
    // it was.
    resumeOf(store, me).keptWorkIds = ids
    return new Reply(200, null, '保存成功')
  },
} satisfies Partial<Answers<Api>>
