/*
 * Gathers the answers to circle requests into one table. The handlers of four neighbouring modules
 * are spread in first, so a path written out below would win over the same path from them. Lists
 * are found as plain circles, cut to a page where one applies, and then turned into rows for the
 * user who asks.
 */
import type { CirclePaths } from '@contract/paths/circles'
import type { Answers } from '../answering'
import { findCircles, openCircles, ranking } from '../circles/lists'
import { circleDetail, circleRow, workersRow } from '../circles/rows'
import { pageOf } from '../lists'
import { number } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { circleChat } from './circleChat'
import { circleJobs } from './circleJobs'
import { members } from './members'
import { myCircles } from './myCircles'

/** Dissolved ones too. */
const readCircle = (store: Store, id: unknown) => store.circles.get(number(id)) ?? refuse('圈子不存在')

export const circles: Answers<CirclePaths> = {
  ...members,
  ...myCircles,
  ...circleJobs,
  ...circleChat,
  '/gyq/gyq_list': (query, call) => {
    const found = findCircles(query, call)
    // The full list goes out when no page is named, and for 'wd_jr' even when one is.
    const isWhole = query.page === undefined || query.ks_type === 'wd_jr'
    return (isWhole ? found : pageOf(found, query.page)).map((circle) =>
      circleRow(call.store, circle, call.user),
    )
  },
  '/gyq/get_workers': ({ keyword }, { store, user }) =>
    openCircles(store, keyword).map((circle) => workersRow(store, circle, user)),
  '/gyq/ranking_list': (query, { store }) => pageOf(ranking(store, query), query.page),
  '/gyq/personal_gyq_detail': ({ gyq_id }, { store, user }) =>
    circleDetail(store, readCircle(store, gyq_id), user),
}
