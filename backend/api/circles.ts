import type { CirclePaths } from '@contract/paths/circles'
import type { Answers } from '../answering'
import { findCircles, openCircles, ranking } from '../circles/lists'
import { membersOf } from '../circles/members'
import { circleDetail, circleRow, ordersIn } from '../circles/rows'
import { isOnTab, isOpen, latestFirst, ownPostingRow } from '../jobs/postings'
import { pageOf } from '../lists'
import { ratingOf } from '../ratings/summary'
import { number } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { members } from './members'

/** Dissolved ones too. */
const readCircle = (store: Store, id: unknown) => store.circles.get(number(id)) ?? refuse('圈子不存在')

const openJobs = (store: Store, circleId: number) =>
  store.postings.filter((posting) => isOpen(posting) && posting.circleIds.includes(circleId))

export const circles: Answers<CirclePaths> = {
  ...members,
  '/gyq/my_create_gyq': ({ type, page, keyword }, { store, me }) => {
    const found = openCircles(store, keyword).filter(
      (circle) => circle.ownerId === me.id && (number(type) < 2 || circle.type === number(type)),
    )
    return pageOf(found, page).map((circle) => circleRow(store, circle, me))
  },
  '/gyq/gyq_list': (query, call) => {
    const found = findCircles(query, call)
    const isWhole = query.page === undefined || query.ks_type === 'wd_jr'
    return (isWhole ? found : pageOf(found, query.page)).map((circle) =>
      circleRow(call.store, circle, call.user),
    )
  },
  '/gyq/get_workers': ({ keyword }, { store, user }) =>
    openCircles(store, keyword).map((circle) => {
      const row = circleRow(store, circle, user)
      return { ...row, member: row.qy_picture_list.map((avatar) => ({ avatar })) }
    }),
  '/gyq/ranking_list': (query, { store }) => pageOf(ranking(store, query), query.page),
  '/gyq/personal_gyq_detail': ({ gyq_id }, { store, user }) =>
    circleDetail(store, readCircle(store, gyq_id), user),
  '/gyq/get_gyq_zp_red_dot': ({ gyq_id }, { store }) => ({
    show_red_dot: openJobs(store, number(gyq_id)).length > 0,
  }),

  /** Only its poster and the circle's owner see a posting that isn't open. */
  '/gyq/my_release_list': ({ status_type, gyq_id, page }, { store, user }) => {
    const circle = store.circles.get(number(gyq_id))
    if (!circle) return []
    const found = store.postings.filter(
      (posting) =>
        posting.circleIds.includes(circle.id) &&
        isOnTab(posting, number(status_type)) &&
        (isOpen(posting) || user?.id === posting.userId || user?.id === circle.ownerId),
    )
    return pageOf(found.sort(latestFirst), page).map((posting) => ownPostingRow(store, posting, user))
  },
  '/chatgroup/group_works_info': ({ group_chat }, { store }) => {
    const circle = readCircle(store, group_chat)
    const members = membersOf(store, circle)
    return {
      id: circle.id,
      name: circle.title,
      desc: circle.desc,
      logo: members.slice(0, 9).map(({ avatar }) => avatar),
      member_num: members.length,
      order_num: ordersIn(store, circle),
      rate_score: ratingOf(store, 'circle', circle.id),
      zp_num: openJobs(store, circle.id).length,
      create_user_id: circle.ownerId,
    }
  },
}
