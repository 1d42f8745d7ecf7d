import type { TaskKind } from '@contract'

/** Something that a user did and that counts for a task. */
export interface Deed {
  id: number
  userId: number
  kind: TaskKind
  at: number
}

/** Points of a task that were handed over. */
export type TaskClaim = Deed
