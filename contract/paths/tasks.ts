import type { Id, Path } from '../answer'

export interface TaskPaths {
  /** Hands over the points of a finished task. */
  '/task/claim_task_credits': Path<{ id: Id }, null>
}
