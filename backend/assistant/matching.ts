import type { Call } from '../answering'
import { findPostings } from '../jobs/lists'
import { isWork } from '../jobs/workTypes'
import { resumeOf } from '../people'
import type { User } from '../records'
import type { Store } from '../store'

const mostTypes = 8

/** The work types that a user has named, and those beside them in the tree. */
export function matchingTypes(store: Store, user: User) {
  const isOwn = ({ userId }: { userId: number }) => userId === user.id
  const named = [resumeOf(store, user), ...store.seekerPosts.filter(isOwn), ...store.projects.filter(isOwn)]
  const types = named.flatMap(({ workId }) => store.workTypes.get(workId) ?? [])
  const beside = types.flatMap(({ kind, parent }) =>
    store.workTypes.filter((type) => type.kind === kind && type.parent === parent),
  )
  return [...new Set([...types, ...beside])].slice(0, mostTypes).map(({ id, name }) => ({ id, name }))
}

/** The postings of these types, or of all without any. */
export const matchingPostings = (call: Call, workIds: number[]) =>
  findPostings({}, call).filter(
    ({ workId, userId }) =>
      userId !== call.me.id &&
      (!workIds.length || workIds.some((above) => isWork(call.store, workId, above))),
  )
