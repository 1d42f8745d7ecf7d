import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { ResumeRequest, Room } from './records'
import { peopleOf } from './rooms'

/** A boss asks for a worker's resume, or the worker offers it. Their apps show it to each other. */
export const askForResume = (store: Store, room: Room, me: User): ResumeRequest =>
  store.resumeRequests.add({ roomId: room.id, askedBy: me.role, status: 0 })

/** A question of the user's or to him. */
export function resumeRequestOf(store: Store, me: User, id: number) {
  const request = store.resumeRequests.get(id)
  const room = store.rooms.get(request?.roomId ?? 0)
  const self = room?.members.find(({ userId }) => userId === me.id)
  return request && room && self ? { request, room, self } : refuse('简历请求不存在')
}

/** The other side's answer. A resume is handed over only with its owner's will. */
export function answerResume(store: Store, me: User, id: number, status: 1 | 2) {
  const { request, self } = resumeRequestOf(store, me, id)
  if (self.role === request.askedBy) refuse('请等待对方处理')
  if (request.status) refuse('该简历请求已处理')
  request.status = status
}

/** The worker's app says that his resume is with the boss, and what they talked about. */
export function noteResume(store: Store, room: Room, postingId: number) {
  const { bossId, workerId } = peopleOf(room)
  const latest = store.resumeRequests
    .filter(({ roomId }) => roomId === room.id)
    .findLast(({ status }) => status)
  if (latest?.status !== 1) refuse('对方还没有同意')
  store.sentResumes.add({ userId: workerId, bossId, postingId, at: store.now() })
}
