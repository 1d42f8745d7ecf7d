import type { ListType } from '@contract'
import type { Store } from '../store'
import { HOUR } from '../time'

/** What the known boss and worker have saved, one of each kind and more. */
const saved: [userId: number, listType: ListType, ids: number[]][] = [
  [1, 'gyq', [2, 4]],
  [1, 'sb', [1, 2, 3]],
  [1, 'wxh', [1]],
  [1, 'sj', [1, 2]],
  [1, 'gy', [2, 4]],
  [1, 'gyq_qz', [1, 3]],
  [2, 'gyq', [1, 4, 5]],
  [2, 'sb', [1, 2]],
  [2, 'wxh', [1, 2]],
  [2, 'sj', [1]],
  [2, 'gy', [1, 3]],
  [2, 'gyq_qz', [1, 2, 3]],
]

/** What people keep for themselves: favourites and topics that they follow. Who looked at their posts counts there too. */
export function seedPersonal(store: Store) {
  const ago = (hours: number) => store.now() - hours * HOUR
  for (const userId of [1, 2, 3, 6, 8])
    for (const topicId of [1, 2, 3, 4])
      if ((userId + topicId) % 3) store.topicFollows.add({ userId, topicId, at: ago(userId * topicId) })
  for (const [userId, listType, ids] of saved)
    ids.forEach((listId, place) =>
      store.favourites.add({ userId, listType, listId, at: ago(3 + place * 22 + userId) }),
    )
  for (const { id, userId: ownerId } of store.circlePosts.all)
    for (const user of store.users.filter((user) => user.id !== ownerId && user.id % (id + 1) === 0))
      store.views.add({ userId: user.id, ownerId, listType: 'gyq', listId: id, at: ago(user.id + id * 2) })
}
