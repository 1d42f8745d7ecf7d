import type { Id, Path } from '../answer'
import type { PointsTask, SignInDate } from '../tasks'

export interface TaskPaths {
  /** `day`: how many days in a row the user has signed in. `today`: the day that can be signed, by the backend's clock. */
  '/user/qian_dao_list': Path<object, { list: SignInDate[]; day: number; today: string }>
  /** 1 the tasks that are done once, 2 those of the week. */
  '/Task/getTaskList': Path<{ type: 1 | 2 }, PointsTask[]>
  /** Hands over the points of a finished task. */
  '/task/claim_task_credits': Path<{ id: Id }, null>
}
