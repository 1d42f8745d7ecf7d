import { BOSS, WORKER, type ChatTip, type Role } from '@contract'
import { shownName } from '../people'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { postTip } from './messages'
import type { ResumeRequest, Room } from './records'
import { peopleOf, sidesOf } from './rooms'

const told = '简历消息提醒'
const asked = '请求简历提醒'

/** The card that asks, and for a boss the line that tells him that he did. */
export function askForResume(store: Store, room: Room, me: User): ResumeRequest {
  const request = store.resumeRequests.add({
    roomId: room.id,
    askedBy: me.role,
    status: 0,
    messageId: '',
  })
  const card = { type: 'msgTip', data: { resume_id: request.id, status: 0 } } as const
  if (me.role === WORKER) {
    request.messageId = postTip(store, room, me.id, { ...card, tipType: 'electronicHairResume' }, asked)
  } else {
    request.messageId = postTip(store, room, me.id, { ...card, tipType: 'electronicResume' }, asked)
    const line = {
      to: '对方发来简历请求，等待您的回复',
      from: '简历请求已发送，待对方回复',
      fromRoleStatus: BOSS,
    }
    postTip(store, room, me.id, { type: 'TIP', tipType: 'topResumeRequestType', data: line }, told)
  }
  return request
}

/** What both read, by who had asked and what the other one answers. */
const answers: Record<Role, Record<1 | 2, { to: string; from: string }>> = {
  1: {
    1: { to: '对方的简历已发送给您', from: '您的简历已发送给对方' },
    2: { to: '对方拒绝发送简历', from: '您已拒绝发送简历' },
  },
  2: {
    1: { to: '您的简历已发送给对方', from: '对方的简历已发送给您' },
    2: { to: '对方拒绝接收简历', from: '您已拒绝接收简历' },
  },
}

/** The other side's answer. A resume is handed over only with its owner's will, and then both get it as a card. */
export function answerResume(store: Store, me: User, id: number, status: 1 | 2) {
  const request = store.resumeRequests.get(id)
  const room = store.rooms.get(request?.roomId ?? 0)
  const [self] = room ? sidesOf(room, me.id) : []
  if (!request || !room || self?.userId !== me.id) refuse('简历请求不存在')
  if (self!.role === request.askedBy) refuse('请等待对方处理')
  // Sent again, as after a lost answer.
  if (request.status === status) return
  if (request.status) refuse('该简历请求已处理')
  request.status = status
  const data = { ...answers[request.askedBy][status], message_id: request.messageId, status }
  const tipType = request.askedBy === 2 && status === 1 ? 'bossHairResumeAgree' : 'hairResumeAgree'
  const tip: ChatTip = { type: 'TIP', tipType, data }
  if (status === 1) handOver(store, room)
  postTip(store, room, me.id, tip, told)
}

function handOver(store: Store, room: Room) {
  const { bossId, workerId } = peopleOf(room)
  const postingId = room.subject && room.subject.listType !== 2 ? room.subject.listId : 0
  store.sentResumes.add({ userId: workerId, bossId, postingId, at: store.now() })
  const data = { id: workerId, name: shownName(store.users.get(workerId)!) }
  postTip(store, room, workerId, { type: 'msgTip', tipType: 'electronicInvitation', data }, told)
}
