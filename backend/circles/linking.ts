import type { EquipmentReleaseType, LinkedCircle } from '@contract'
import { choice, idList } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { isMember } from './access'

/** What an item of the market has to do with circles. */
interface Links {
  releaseType: EquipmentReleaseType
  circleIds: number[]
}

/** Nobody publishes to a circle that he isn't in. What he published there before he left stays there. */
export function readLinks(
  store: Store,
  user: User,
  { release_type, gyq_ids }: { release_type?: unknown; gyq_ids?: unknown },
  earlier?: Links,
): Links {
  const releaseType = choice(release_type, [1, 2, 3])
  const circleIds = idList(gyq_ids).filter(
    (id) => isMember(store, id, user.id) || earlier?.circleIds.includes(id),
  )
  if (releaseType === 3 && !circleIds.length) refuse('您不在这个圈子里，请重新选择')
  return { releaseType: circleIds.length ? releaseType : 1, circleIds }
}

/** Whether somebody may see it: what is for one circle alone is for its members. */
export const isFor = (store: Store, { releaseType, circleIds }: Links, user?: User) =>
  releaseType !== 3 || (user !== undefined && circleIds.some((id) => isMember(store, id, user.id)))

export const linkedCircles = (store: Store, ids: number[]): LinkedCircle[] =>
  ids
    .flatMap((id) => store.circles.get(id) ?? [])
    .map(({ id, title, desc, logo }) => ({ id, title, desc, logo }))
