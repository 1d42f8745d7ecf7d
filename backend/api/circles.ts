import type { CirclePaths } from '@contract/paths/circles'
import type { Answers } from '../answering'
import { openJobs } from '../circles/jobs'
import { findCircles, openCircles, ranking } from '../circles/lists'
import { membersOf } from '../circles/members'
import { circleDetail, circleRow, ordersIn } from '../circles/rows'
import { pageOf } from '../lists'
import { ratingOf } from '../ratings/summary'
import { number } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { circleJobs } from './circleJobs'
import { members } from './members'
import { myCircles } from './myCircles'

/** Dissolved ones too. */
const readCircle = (store: Store, id: unknown) => store.circles.get(number(id)) ?? refuse('圈子不存在')

export const circles: Answers<CirclePaths> = {
  ...members,
  ...myCircles,
  ...circleJobs,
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
      zp_num: openJobs(store, circle).length,
      create_user_id: circle.ownerId,
    }
  },
}
