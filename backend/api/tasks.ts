/*
 * Answers for sign-in days and tasks. Whoever is not known as a caller gets an empty task list.
 */
import type { TaskPaths } from '@contract/paths/tasks'
import { Reply, type Answers } from '../answering'
import { number } from '../read'
import { signInDates } from '../tasks/signInDays'
import { claim, progressOf, tasks as allTasks } from '../tasks/tasks'

/**
 * Type 2 finds tasks marked weekly. Any other type compares with undefined and so finds those
 * without the mark.
 */
export const tasks: Answers<TaskPaths> = {
  '/user/qian_dao_list': (_body, { store, me }) => signInDates(store, me),
  '/Task/getTaskList': ({ type }, { store, caller }) =>
    caller
      ? allTasks
          .filter(({ weekly }) => weekly === (number(type) === 2 || undefined))
          .map((task) => progressOf(store, caller, task))
      : [],
  '/task/claim_task_credits'({ id }, { store, me }) {
    // A claim that can't be paid must end here, before the success message.
    claim(store, me, number(id))
    return new Reply(200, null, '领取成功')
  },
}
