import { BOSS, WORKER, type ContactRecordItem, type ContactRecordType, type ListType } from '@contract'
import { inYuan } from '../money'
import { balance } from '../purse'
import type { User } from '../records'
import type { Store } from '../store'
import type { Item } from '../contact/unlocks'
import { isPublic, postingCard } from './postings'
import { seekerCard } from './seekers'
import { dayName, dayNumber } from '../wording'

/** Notes that a user opened somebody's item. Visitors leave no trace. */
export function view(store: Store, user: User | undefined, item: Item) {
  if (!user || user.id === item.ownerId) return
  const earlier = store.views.find(
    ({ userId, listType, listId }) =>
      userId === user.id && listType === item.listType && listId === item.listId,
  )
  if (earlier) earlier.at = store.now()
  else store.views.add({ userId: user.id, ...item, at: store.now() })
}

/** Somebody whom a user met, over an item of his where there was one. */
interface Encounter {
  otherId: number
  at: number
  listType?: ListType
  listId?: number
}

const latest = <Item extends { releasedAt: number }>(items: Item[]) =>
  items.reduce<Item | undefined>(
    (one, other) => (one && one.releasedAt >= other.releasedAt ? one : other),
    undefined,
  )

/** What the other side posts. Views made in the other role don't count in this one. */
const sought = ({ role }: User): ListType => (role === BOSS ? 'qz' : 'zp')

/** By record type: whom the user met that way. */
const meetings: Record<ContactRecordType, (store: Store, user: User) => Encounter[]> = {
  1: (store, user) => [
    ...store.unlocks.filter(({ userId }) => userId === user.id).map(toOwner),
    ...store.unlocks.filter(({ ownerId }) => ownerId === user.id).map(toViewer),
  ],
  2: (store, user) =>
    store.views
      .filter(({ userId, listType }) => userId === user.id && listType === sought(user))
      .map(toOwner),
  3: (store, user) =>
    store.views
      .filter(({ ownerId, listType }) => ownerId === user.id && listType !== sought(user))
      .map(toViewer),
  4: (store, user) => [
    ...store.sentResumes
      .filter(({ userId }) => userId === user.id)
      .map(({ bossId, postingId, at }) => ({
        otherId: bossId,
        at,
        listType: 'zp' as const,
        listId: postingId,
      })),
    ...store.sentResumes.filter(({ bossId }) => bossId === user.id).map(toViewer),
  ],
  5: (store, user) =>
    calls(store)
      .filter(({ userId }) => userId === user.id)
      .map(toOwner),
  6: (store, user) =>
    calls(store)
      .filter(({ ownerId }) => ownerId === user.id)
      .map(toViewer),
}

const calls = (store: Store) => store.unlocks.filter(({ way }) => way === 'call')

const toOwner = ({
  ownerId,
  ...pointer
}: {
  ownerId: number
  at: number
  listType: ListType
  listId: number
}) => ({
  otherId: ownerId,
  ...pointer,
})
const toViewer = ({ userId, at }: { userId: number; at: number }): Encounter => ({ otherId: userId, at })

/** The other side's post: the one that they met over, else the latest. Who has none isn't listed. */
function rowOf(store: Store, user: User, { otherId, listType, listId = 0 }: Encounter) {
  if (user.role === BOSS) {
    const own = store.seekerPosts.filter(({ userId }) => userId === otherId)
    const post = (listType === 'qz' && store.seekerPosts.get(listId)) || latest(own)
    return post && { job_id: post.id, ...seekerCard(store, post) }
  }
  const open = store.postings.filter((posting) => posting.userId === otherId && isPublic(posting))
  const posting = (listType === 'zp' && store.postings.get(listId)) || latest(open)
  return posting && { list_id: posting.id, ...postingCard(store, posting) }
}

/** What a user's record page of a type lists, the latest first and each post once. */
export function contactRecords(store: Store, user: User, type: ContactRecordType): ContactRecordItem[] {
  const rows = new Map<number, ContactRecordItem>()
  for (const encounter of meetings[type](store, user).sort((one, other) => other.at - one.at)) {
    const row = rowOf(store, user, encounter)
    if (!row) continue
    const id = 'job_id' in row ? row.job_id : row.list_id
    if (rows.has(id)) continue
    const day = dayName(store.now(), encounter.at)
    rows.set(id, {
      ...row,
      collection_time_view: day,
      ...(type === 3 && { view_time: dayNumber(encounter.at), view_time_view: day }),
    })
  }
  return [...rows.values()]
}

/** The figures on a user's own profile: they count what the record pages list. */
export const profileCounters = (store: Store, user: User) => ({
  chat_num: contactRecords(store, user, 1).length,
  views_num: contactRecords(store, user, user.role === WORKER ? 4 : 3).length,
  score: balance(store, user, 'points'),
  money: inYuan(balance(store, user, 'money')),
})
