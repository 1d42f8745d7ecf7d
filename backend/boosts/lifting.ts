import { nextTime, type MarketType } from '@contract'
import type { Posting, SeekerPost } from '../jobs/records'
import { within } from '../regions'
import type { Store } from '../store'
import { DAY } from '../time'
import type { Right } from './records'
import { isInForce } from './rights'

/** Since when a right puts something first in the lists of a region, 0 for the whole country. 0 when none does. */
const liftedSince = (store: Store, regionId: number, isAbout: (right: Right) => boolean) =>
  store.rights
    .filter(
      (right) =>
        isAbout(right) &&
        isInForce(store, right) &&
        right.regionIds.some((id) => within(regionId, id) || within(id, regionId)),
    )
    .reduce((latest, { from }) => Math.max(latest, from), 0)

export const topSince = (store: Store, { id }: Posting, regionId = 0) =>
  liftedSince(store, regionId, ({ postingId }) => postingId === id)

export const urgentSince = (store: Store, { userId }: SeekerPost, regionId = 0) =>
  liftedSince(store, regionId, ({ market, userId: of }) => market === 'NR_URGENT_RESUME' && of === userId)

/** When a daily time came last, of as many as there are days; 0 before the first. */
function lastRefresh(store: Store, { from, days }: Right, time: string) {
  const first = nextTime(from, time)
  const before = Math.min(Math.floor((store.now() - first) / DAY), days - 1)
  return before < 0 ? 0 : first + before * DAY
}

/** Since when an item counts as new: its release, or a bought refresh. */
export const freshSince = (store: Store, { userId, releasedAt }: Posting | SeekerPost, market: MarketType) =>
  store.rights
    .filter((right) => right.userId === userId && right.market === market)
    .flatMap((right) => right.times.map((time) => lastRefresh(store, right, time)))
    .reduce((latest, at) => Math.max(latest, at), releasedAt)
