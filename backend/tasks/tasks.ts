import type { PointsTask, TaskKind } from '@contract'
import { profileOf } from '../profile/profile'
import { book } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'

/** How far a user is with a task since a moment. */
type Count = (store: Store, user: User, since: number) => number

interface Task {
  id: number
  kind: TaskKind
  title: string
  points: number
  /** How far he has to come, in a week where `weekly` is set. */
  total: number
  weekly?: true
  count: Count
}

interface Deed {
  userId: number
  at: number
}

const deeds =
  (table: (store: Store) => { all: Deed[] }): Count =>
  (store, user, since) =>
    table(store).all.filter(({ userId, at }) => userId === user.id && at >= since).length

/** Whoever is liked is told, so that notices know when it was. */
const likes: Count = (store, user, since) =>
  store.notices.filter(
    ({ content, at }) => content.kind === 'like' && content.fromId === user.id && at >= since,
  ).length

const weekly = { points: 1, total: 1, weekly: true } as const

export const tasks: Task[] = [
  { id: 2, kind: 'is_real', title: '实名认证', points: 1, total: 1, count: (_store, user) => user.isReal },
  {
    id: 3,
    kind: 'resume_completion',
    title: '简历完善',
    points: 4,
    total: 100,
    count: (store, user) => profileOf(store, user).cel,
  },
  { ...weekly, id: 4, kind: 'follow', title: '关注好友', total: 3, count: deeds((store) => store.follows) },
  {
    ...weekly,
    id: 5,
    kind: 'post_updates_or_questions_and_answers',
    title: '发布动态或问答',
    count: deeds((store) => store.circlePosts),
  },
  {
    ...weekly,
    id: 6,
    kind: 'complete_the_review',
    title: '完成评论',
    count: deeds((store) => store.comments),
  },
  { ...weekly, id: 7, kind: 'like_friends', title: '点赞好友', count: likes },
]

/** Midnight before this week's Monday. */
function startOfWeek(now: number) {
  const day = new Date(now)
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() - ((day.getDay() + 6) % 7)).getTime()
}

export function progressOf(store: Store, user: User, task: Task): PointsTask {
  const start = task.weekly ? startOfWeek(store.now()) : 0
  const done = task.count(store, user, start)
  const isClaimed = store.taskClaims.find(
    ({ userId, kind, at }) => userId === user.id && kind === task.kind && at >= start,
  )
  return {
    id: task.id,
    task_type: task.kind,
    state: isClaimed ? 2 : done >= task.total ? 1 : 0,
    ...(task.weekly && { completions_count: Math.min(done, task.total), total: task.total }),
  }
}

/** Hands over the points of a task, once a week or once and for all. */
export function claim(store: Store, user: User, id: number) {
  const task = tasks.find((each) => each.id === id) ?? refuse('任务不存在')
  const { state } = progressOf(store, user, task)
  if (state === 0) refuse('任务尚未完成，完成后即可领取')
  if (state === 2) refuse('该任务的积分已领取')
  store.taskClaims.add({ userId: user.id, kind: task.kind, at: store.now() })
  book(store, user, 'points', task.points, { cause: 'task', title: task.title })
}
