import type { TaskKind } from '@contract'
import { Table } from '../table'

/** Points of a task that were handed over. */
export interface TaskClaim {
  id: number
  userId: number
  kind: TaskKind
  at: number
}

export const taskTables = () => ({
  taskClaims: new Table<TaskClaim>(),
})
