/*
 * Adds the paid boosts to the store, some running and some over, through one helper that works out
 * their period. Postings and seeker posts have to be there first: they decide who gets a boost,
 * and user 1 needs an open posting.
 */
import type { MarketType } from '@contract'
import type { Right } from '../boosts/records'
import { isOpen } from '../jobs/postings'
import { ancestors } from '../regions'
import { nothing, yuan } from '../money'
import type { Store } from '../store'
import { DAY } from '../time'

/** The boosts that people of the town have bought. The known boss (1) and worker (2) have some of each kind. */
export function seedBoosts(store: Store) {
  const now = store.now()
  function buy(
    userId: number,
    market: MarketType,
    title: string,
    daysAgo: number,
    days: number,
    terms: Partial<Right>,
  ) {
    const from = now - daysAgo * DAY
    const until = from + days * DAY
    // The terms come last and so replace the defaults; what a boost doesn't name stays free,
    // without uses, regions or times.
    store.rights.add({
      userId,
      market,
      title,
      days,
      from,
      until,
      price: nothing,
      saved: nothing,
      uses: 0,
      used: 0,
      regionIds: [],
      times: [],
      announced: true,
      ...terms,
    })
  }
  const cityOf = (regionId: number) => ancestors(regionId)[0]?.id ?? regionId

  // Postings 8, 32, 56 and so on. Bought a day ago for three days, these boosts have two days
  // left.
  for (const { id, userId, regionId } of store.postings.all)
    if (id % 24 === 8)
      buy(userId, 'BOSS_POSITION_AT_THE_TOP', '置顶72小时', 1, 3, {
        price: yuan(4.8),
        saved: yuan(1.2),
        postingId: id,
        regionIds: [cityOf(regionId)],
      })
  // Posts 5, 14, 23 and so on, with one day left. A cityId of 0 falls back to region 1146.
  for (const { id, userId, cityId } of store.seekerPosts.all)
    if (id % 9 === 5)
      buy(userId, 'NR_URGENT_RESUME', '加急3天', 2, 3, { price: yuan(3), regionIds: [cityId || 1146] })

  const earlier = store.postings.find((posting) => posting.userId === 1 && isOpen(posting))!
  buy(1, 'BOSS_POSITION_AT_THE_TOP', '置顶24小时', 12, 1, {
    price: yuan(1.8),
    saved: yuan(0.2),
    postingId: earlier.id,
    regionIds: [cityOf(earlier.regionId)],
  })
  buy(1, 'BOSS_REFRESH_POSITION', '自动刷新3天', 20, 3, {
    price: yuan(0.54),
    saved: yuan(0.06),
    times: ['08:00', '18:30'],
  })
  buy(1, 'BOSS_QUICK_CALL_CARD', '电话联系5人', 2, 30, { price: yuan(9), uses: 5, used: 3 })
  buy(2, 'NR_URGENT_RESUME', '加急1天', 9, 1, { price: yuan(1), regionIds: [1146] })
  buy(2, 'NR_REFRESH_YOUR_RESUME', '自动刷新7天', 15, 7, {
    price: yuan(0.56),
    saved: yuan(0.14),
    times: ['07:30'],
  })
  // Nine of its 30 days and one of its five calls are left.
  buy(2, 'NR_QUICK_CALL_CARD', '电话联系5人', 21, 30, { price: yuan(9), uses: 5, used: 4 })
}
