/*
 * Answers the calls of the chat by finding what they are about and passing it on. For a talk
 * between two people, readPeer reads the other's id and roomWith finds their room; jobRoomOf does
 * this for job chats and refuses where there is none, while reading messages or marking them read
 * goes on without a room. Calls about an order look it up with orderOf for the caller, and those
 * of a group go through memberCircle. Changes are made on the room or order that was found, or by
 * the chat functions that receive it.
 */
import { BOSS, isTaken } from '@contract'
import type { ChatPaths } from '@contract/paths/chat'
import type { Answers, Call, Unchecked } from '../answering'
import { ordersOf, setButton } from '../chat/buttons'
import { conversations } from '../chat/conversations'
import { messageFor, pieceOf } from '../chat/messages'
import { unreadCounts } from '../notices/unread'
import { answerState, requestState } from '../chat/orders'
import { markRead } from '../chat/reading'
import type { Room, Subject } from '../chat/records'
import { answerResume, askForResume, noteResume, resumeRequestOf } from '../chat/resumes'
import { jobRoom, peerHasLeft, readPeer, roomWith, sidesOf } from '../chat/rooms'
import { jobContext, subjectCard } from '../chat/subject'
import { groupMessagesFor, memberCircle } from '../circles/chat'
import { isOpen, listTypeOf } from '../jobs/postings'
import { shownName } from '../people'
import { flag } from '../wording'
import { orderOf } from '../orders/sides'
import { stepOf } from '../orders/steps'
import { choice, number, text } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'
import { isUnlocked } from '../contact/unlocks'
import { phrases } from './phrases'

/**
 * Makes the handler for one type of room, so that both message lists share the same paging and
 * differ only in where roomWith looks.
 */
const history =
  (type: 'C2C' | 'PRIVATE_C2C') =>
  (
    { conversationID, nextReqMessageID, page }: Unchecked<ChatPaths['/chat/get_message_list']['body']>,
    { store, me }: Call,
  ) => {
    const room = roomWith(store, me, readPeer(conversationID), type)
    // Without a room the piece is cut from an empty list. Nothing is then left to map, which is
    // why room! can stand below. The rest of what pieceOf gives goes out unchanged beside the
    // messages.
    const { found, ...rest } = pieceOf(room?.messages ?? [], nextReqMessageID, page)
    return { messageList: found.map((message) => messageFor(store, room!, message, me.id)), ...rest }
  }

/**
 * Callers can count on a room, since the call ends here when the two have none.
 */
function jobRoomOf({ store, me }: Call, peer: unknown) {
  return roomWith(store, me, readPeer(peer), 'C2C') ?? refuse('会话不存在，请先联系对方')
}

/**
 * Both the opening of a chat and the card of a job read their subject here, so they accept the
 * same list types.
 */
const readSubject = (list_type: unknown, list_id: unknown): Subject => ({
  listType: choice(list_type, [1, 2, 5]),
  listId: number(list_id),
})

/** Whether a boss and a worker have agreed on a job that goes on, or is taken. */
const haveAgreed = (store: Store, room: Room) =>
  ordersOf(store, room)
    .map((order) => stepOf(store, order))
    .some((step) => step === 'agreed' || step === 'feeDue' || isTaken(step))

/**
 * The phrases are spread first, so a path written out below would win over the same path among
 * them.
 */
export const chat: Answers<ChatPaths> = {
  ...phrases,
  '/chat/get_chat_init_job': ({ to_user_id, list_id, list_type }, call) => {
    // Asked before the room is looked up, so that a peer who can't be found gives this message and
    // not the one about a room that doesn't exist.
    if (!findUser(call.store, readPeer(to_user_id))) refuse(peerHasLeft)
    // A subject goes along only if both numbers are other than zero: list_id 7 with list_type 0
    // gives undefined, and readSubject isn't called.
    return jobContext(
      call.store,
      jobRoomOf(call, to_user_id),
      call.me.id,
      number(list_id) && number(list_type) ? readSubject(list_type, list_id) : undefined,
    )
  },
  '/chat/get_chat_job': ({ to_user_id, list_id, list_type, is_sharing }, call) =>
    subjectCard(
      call.store,
      call.me,
      jobRoomOf(call, to_user_id),
      readSubject(list_type, list_id),
      is_sharing === true,
    ),
  '/chat/get_mobile': ({ to_user_id }, call) => {
    const { store, me } = call
    const room = jobRoomOf(call, to_user_id)
    const peer = store.users.get(sidesOf(room, me.id)[1].userId)!
    // Either ground is enough: the caller has unlocked this peer, or the two have an order in this
    // room whose step counts as agreed. An order that merely waits doesn't open the number.
    if (!isUnlocked(store, me, peer.id) && !haveAgreed(store, room))
      refuse('接单成功或在详情页联系TA后，才能拨打电话')
    return { mobile: peer.mobile }
  },
  '/my/checkForJobListings': ({ type }, { store, me }) => ({
    is_zp_info: flag(
      store.postings.find(
        (posting) => posting.userId === me.id && isOpen(posting) && listTypeOf(posting) === number(type),
      ),
    ),
  }),

  '/chat/checkUnviewedZpInfo': () => null,
  '/chat/getC2cRoomId': ({ to_user_id }, { store, me }) => {
    // The boss's id goes first whoever asks. Boss 5 asking for worker 9 and worker 9 asking for
    // boss 5 both reach jobRoom with 5, 9, and so the same room.
    const peer = findUser(store, readPeer(to_user_id)) ?? refuse('用户不存在')
    return {
      room_id: (me.role === BOSS ? jobRoom(store, me.id, peer.id) : jobRoom(store, peer.id, me.id)).id,
    }
  },
  '/chat/editJobChatButStatus': ({ to_user_id, but_type, but_status }, call) => {
    // Both values are read before setButton runs, so a bad state can't leave a button half
    // changed.
    const [button, state] = [choice(but_type, [0, 1, 2, 3]), choice(but_status, [0, 1, 2, 3])]
    setButton(call.store, jobRoomOf(call, to_user_id), button, state)
    return null
  },
  '/my/edit_job_chat_interaction': ({ to_user_id }, call) => {
    // The mark is set on the room and not on one of its sides, so it doesn't tell who interacted.
    jobRoomOf(call, to_user_id).interacted = true
    return null
  },
  '/chat/records_exchange_information': () => null,
  '/my/resume_exchange': ({ to_user_id, list_id, list_type }, call) => {
    // For list type 2 the id is replaced by 0: type 2 with id 40 notes 0, type 1 with id 40 notes
    // 40.
    noteResume(call.store, jobRoomOf(call, to_user_id), number(list_type) === 2 ? 0 : number(list_id))
    return null
  },
  '/order/order_binding_msg_id': ({ order_people_id, msg_id }, { store, me }) => {
    orderOf(store, me, number(order_people_id)).messageId = text(msg_id, 100)
    return null
  },

  '/chat/get_orderpeople_status': ({ order_people_id }, { store, me }) =>
    requestState(store, orderOf(store, me, number(order_people_id))),
  '/order/getTaskOrderInfoById': ({ order_people_id }, { store, me }) =>
    answerState(store, orderOf(store, me, number(order_people_id)), me),

  '/chat/chat_resume_record_application': ({ to_user_id }, call) => ({
    resume_id: askForResume(call.store, jobRoomOf(call, to_user_id), call.me).id,
  }),
  '/chat/chat_resume_record_operation': ({ resume_id, status }, { store, me }) => {
    answerResume(store, me, number(resume_id), choice(status, [2, 1]))
    return null
  },
  '/chat/get_resume_application_by_resume_id': ({ resume_id }, { store, me }) => {
    // Only the status leaves the request; its other fields aren't part of the answer.
    const { status } = resumeRequestOf(store, me, number(resume_id)).request
    return { status }
  },

  '/chat/get_chat_user_profile': ({ to_user_id }, { store, me }) => {
    // The caller gets his own real name as stored, but of the peer only what shownName gives.
    const peer = store.users.get(readPeer(to_user_id)) ?? refuse('用户不存在')
    const profile = {
      user: { id: me.id, real_name: me.realName, nickname: me.nickname, avatar: me.avatar },
      to_user: { id: peer.id, real_name: shownName(peer), avatar: peer.avatar },
    }
    // The profile is built before this test because the refusal carries it too, so the chat can
    // still show whom it was with.
    return peer.left ? refuse(peerHasLeft, 0, profile) : profile
  },
  '/chat/get_conversation_list': (_body, { store, me }) => conversations(store, me),
  '/chat/get_message_list': history('C2C'),
  '/chat/get_same_role_message_list': history('PRIVATE_C2C'),
  '/chat/get_group_message_list': ({ groupID, nextReqMessageID, page }, { store, me }) => {
    // The circle is looked up for the caller first, and its messages are then cut by the same
    // pieceOf as those of a room.
    const circle = memberCircle(store, me, groupID)
    const { found, ...rest } = pieceOf(circle.messages, nextReqMessageID, page)
    return { messageList: groupMessagesFor(store, circle, found, me.id), ...rest }
  },
  '/chat/set_msg_read': ({ to_user }, { store, me }) => {
    // The kind of room is told by the start of the text alone; whatever doesn't begin with PRIVATE
    // counts as a job chat.
    const type = text(to_user).startsWith('PRIVATE') ? 'PRIVATE_C2C' : 'C2C'
    const room = roomWith(store, me, readPeer(to_user), type)
    // Where the two have no room there is nothing to mark, and the call still succeeds.
    if (room) markRead(store, room, me.id)
    return null
  },
  '/chat/get_unread_message_size': (_body, { store, me }) => unreadCounts(store, me.id),
}
