import type { TaskPaths } from '@contract/paths/tasks'
import { refuse, type Answers } from '../answering'

export const tasks: Answers<TaskPaths> = {
  '/task/claim_task_credits': () => refuse('没有可领取的积分'),
}
