import {
  BOSS,
  orderNumbers,
  tipOf,
  type ChatContent,
  type ChatInitJob,
  type ChatPostingInfo,
  type ChatSeekerInfo,
} from '@contract'
import { isPublic, latestFirst, listTypeOf, postingCard } from '../jobs/postings'
import { seekerDetail } from '../jobs/seekers'
import { flag } from '../wording'
import type { Posting } from '../jobs/records'
import type { User } from '../records'
import { record } from '../read'
import { refuse } from '../refusal'
import { stepOf } from '../orders/steps'
import type { Store } from '../store'
import { workName } from '../jobs/workTypes'
import { buttonsOf, currentOrder } from './buttons'
import type { Room, Subject } from './records'
import { peopleOf } from './rooms'

/** What a chat can be about without anybody having said so. */
const openPostings = (store: Store, bossId: number) =>
  store.postings.filter((posting) => posting.userId === bossId && isPublic(posting)).sort(latestFirst)

export const subjectOf = (posting: Posting): Subject => ({
  listType: listTypeOf(posting),
  listId: posting.id,
})

/** The posting or job-seeker post itself. Only what belongs to one of the two can be talked about. */
function itemOf(store: Store, room: Room, { listType, listId }: Subject) {
  const { bossId, workerId } = peopleOf(room)
  const item = listType === 2 ? store.seekerPosts.get(listId) : store.postings.get(listId)
  if (item?.userId !== (listType === 2 ? workerId : bossId)) refuse('信息不存在或已删除')
  return item!
}

/** A posting that suits what the two talk about. */
function suitingPosting(store: Store, room: Room, subject = room.subject) {
  if (subject && subject.listType !== 2) return store.postings.get(subject.listId)
  const open = openPostings(store, peopleOf(room).bossId)
  if (subject) return open.find(({ workId }) => workId === itemOf(store, room, subject).workId)
  const order = currentOrder(store, room)
  return order ? store.postings.get(order.postingId) : open[0]
}

/** A subject that a user has chosen takes the place of the present one. */
function choose(store: Store, room: Room, chosenBy: number, chosen: Subject) {
  itemOf(store, room, chosen)
  const { listId, listType } = room.subject ?? {}
  if (chosen.listId !== listId || chosen.listType !== listType) room.subject = { ...chosen, chosenBy }
}

/** A posting of his own that a boss shows the worker in a card is what they talk about from then on. */
export function takeShownPosting(store: Store, room: Room, userId: number, message: ChatContent) {
  const tip = tipOf(message)
  if (tip?.tipType !== 'ZpData' || userId !== peopleOf(room).bossId) return
  const { list_id, list_type } = record(tip.data)
  const listType = ([1, 5] as const).find((type) => type === Number(list_type))
  const posting = store.postings.get(Number(list_id))
  if (listType && posting?.userId === userId) choose(store, room, userId, { listType, listId: posting.id })
}

/** Whether the newest card of a subject is about this one. */
function isShown({ messages }: Room, { listId, listType }: Subject) {
  const tip = messages.map(tipOf).findLast((tip) => tip?.tipType === 'ZpData' || tip?.tipType === 'QzData')
  const { list_id, list_type } = record(tip?.data)
  return String(list_id) === String(listId) && String(list_type) === String(listType)
}

/** What a job chat is about, for one of the two, who may choose it anew. */
export function jobContext(store: Store, room: Room, userId: number, named?: Subject): ChatInitJob {
  const first = room.subject ? undefined : suitingPosting(store, room)
  const chosen = named ?? (first && subjectOf(first))
  if (chosen) choose(store, room, userId, chosen)
  const { subject } = room
  const suiting = suitingPosting(store, room)
  const item = subject && itemOf(store, room, subject)
  const order = currentOrder(store, room)
  return {
    ...buttonsOf(store, room),
    id: subject?.listId ?? 0,
    list_id: subject?.listId ?? 0,
    list_type: subject?.listType ?? 0,
    title: item ? workName(store, item.workId) : '',
    is_mine: flag(item?.userId === userId),
    is_send_job: flag(subject?.chosenBy === userId && !isShown(room, subject)),
    sendData: null,
    sendType: '',
    sendDesc: '',
    order_people_id: order?.id ?? 0,
    order_status: order ? orderNumbers[stepOf(store, order)].status : 0,
    is_share_the_popover: subject && subject.listType !== 2 ? 0 : suiting ? 2 : 1,
    zp_same_list_id: suiting?.id ?? 0,
    zp_same_list_type: suiting ? subjectOf(suiting).listType : 0,
    gyq_id: (subject && subject.listType !== 2 && suiting?.circleId) || 0,
    is_interaction: flag(room.interacted),
  }
}

/** What a card about the subject shows: to a boss the worker, unless he shares a posting, to a worker the posting. */
export function subjectCard(
  store: Store,
  viewer: User,
  room: Room,
  subject: Subject,
  shared: boolean,
): ChatPostingInfo | ChatSeekerInfo {
  const item = itemOf(store, room, subject)
  if (viewer.role === BOSS && !shared) {
    const own = store.seekerPosts.filter(({ userId }) => userId === peopleOf(room).workerId)
    const post = own.find(({ workId }) => workId === item.workId) ?? own[0] ?? refuse('对方还没有求职期望')
    const { id, work, wages, wages_view, user_info } = seekerDetail(store, post, viewer)
    const { avatar, sex, real_name, nickname, age, join_web_years, job_status_views, is_online } = user_info
    const { strengths = '' } = user_info
    const person = { avatar, sex, real_name, nickname, age, join_web_years, job_status_views, strengths }
    return { id, is_online, work, wages, wages_view, user_info: person }
  }
  const posting = suitingPosting(store, room, subject) ?? refuse('职位不存在或已关闭')
  const { work, wages, wages_desc, is_fee, job_tag, content, users } = postingCard(store, posting)
  const user_info = { avatar: users.avatar, real_name: users.real_name }
  return { id: posting.id, work, is_show_wages: 1, wages, wages_desc, is_fee, job_tag, content, user_info }
}
