import type { TaskPaths } from '@contract/paths/tasks'
import { type Answers } from '../answering'
import { refuse } from '../refusal'

export const tasks: Answers<TaskPaths> = {
  '/task/claim_task_credits': () => refuse('没有可领取的积分'),
}
