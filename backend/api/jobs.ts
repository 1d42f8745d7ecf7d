/*
 * Answers requests to list, search and read job postings, and to show the public facts of whoever
 * published one. Loose query values are first turned into numbers or text, then the list functions
 * or the store pick the records, and row builders shape them for the person asking. The paged
 * lists cut their page before building rows, so no row is built that isn't sent. The search gives
 * a boss seekers' posts instead of postings.
 */
import { BOSS, type Api } from '@contract'
import { type Answers } from '../answering'
import { shownName } from '../people'
import { refuse } from '../refusal'
import { view } from '../jobs/encounters'
import { findPostings, findSeekerPosts } from '../jobs/lists'
import { pageOf } from '../lists'
import {
  isOpen,
  isPublic,
  isReadable,
  latestFirst,
  listedPosting,
  postingDetail,
  postingRow,
} from '../jobs/postings'
import { seekerRow } from '../jobs/seekers'
import { yearsSince } from '../wording'
import { number, text } from '../read'
import { findUser } from '../users'

/** "0" and "1" of the search are the screening's 2 and 1. */
const feeFilter: Partial<Record<string, number>> = { '0': 2, '1': 1 }

/** Finding and reading postings. */
export const jobs = {
  '/zp/get_list_v2': (query, call) =>
    pageOf(findPostings(query, call), query.page).map((posting) =>
      postingRow(call.store, posting, call.user),
    ),
  '/zp/get_list': ({ page, publisher_id, gyq_id }, call) => {
    const publisherId = number(publisher_id)
    const circleId = number(gyq_id)
    // Circle id 0 counts as no circle and falls back to the general list. With a circle, its open
    // postings are taken straight from the store and keep the store's order.
    const offered = circleId
      ? call.store.postings.filter((posting) => isOpen(posting) && posting.circleId === circleId)
      : findPostings({}, call)
    const found = offered.filter(({ userId }) => !publisherId || userId === publisherId)
    return pageOf(found, page).map((posting) => listedPosting(call.store, posting, !!publisherId))
  },
  '/zp/get_oneself_list': (_body, { store, me }) =>
    store.postings
      .filter((posting) => posting.userId === me.id && isPublic(posting))
      .sort(latestFirst)
      .map((posting) => postingRow(store, posting, me)),

  '/zp/detail': ({ id }, { store, user, position }) => {
    const posting = store.postings.get(number(id))
    // The refusal has to come before view, so that a posting that can't be read isn't passed on as
    // viewed.
    if (!posting || !isReadable(store, posting, user)) refuse('职位不存在或已删除')
    view(store, user, { listType: 'zp', listId: posting.id, ownerId: posting.userId })
    return postingDetail(store, posting, user, position)
  },

  '/home/search': ({ is_fee, ...query }, call) => {
    // An is_fee other than "0" or "1", such as an empty one, finds no entry and leaves
    // introductionFee undefined.
    const { store, caller } = call
    // The search's own `type` is no filter.
    const filters = { ...query, type: undefined, introductionFee: feeFilter[text(is_fee)] }
    return caller?.role === BOSS
      ? pageOf(findSeekerPosts(filters, call), query.page).map((post) => ({
          ...seekerRow(store, post, caller),
          to_user_id: post.userId,
        }))
      : pageOf(findPostings(filters, call), query.page).map((posting) => postingRow(store, posting, caller))
  },

  '/Qz/publisher_info': ({ user_id }, { store }) => {
    const user = findUser(store, number(user_id)) ?? refuse('用户不存在')
    // A company is stored under the id of its user. Without one, company_info is missing from the
    // answer altogether.
    const company = store.companies.get(user.id)
    return {
      avatar: user.avatar,
      real_name: shownName(user),
      is_real: user.isReal,
      sex: user.sex,
      age: yearsSince(store.now(), user.birthday),
      ethnic: user.ethnic,
      ...(company && { company_info: { name: company.name, address: company.address } }),
    }
  },
} satisfies Partial<Answers<Api>>
