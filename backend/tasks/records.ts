import type { TaskKind } from '@contract'

/** Points of a task that were handed over. */
export interface TaskClaim {
  id: number
  userId: number
  kind: TaskKind
  at: number
}
