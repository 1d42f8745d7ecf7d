import type { Id, Path } from '../answer'
import type { PointsTask, SignInDate } from '../tasks'

export interface TaskPaths {
  /** `day`: how many days the user has signed in. */
  '/user/qian_dao_list': Path<object, { list: SignInDate[]; day: number }>
  /** 1 the tasks that are done once, 2 those of the week. */
  '/Task/getTaskList': Path<{ type: 1 | 2 }, PointsTask[]>
  /** Hands over the points of a finished task. */
  '/task/claim_task_credits': Path<{ id: Id }, null>
}
