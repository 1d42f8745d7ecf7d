import type { Flag, Id, Path } from '../answer'
import type {
  ButtonState,
  ChatInitJob,
  ChatPostingInfo,
  ChatProfile,
  ChatSeekerInfo,
  CommonPhrase,
  Conversation,
  MessageListPage,
  UnreadCounts,
} from '../chat'
import type { OrderPeopleState, TaskOrderInfo } from '../orders'

/** `page` is the number of messages asked for; the cursor is empty for the newest ones. */
interface HistoryCursor {
  nextReqMessageID?: string
  page: number
}

export interface ChatPaths {
  '/chat/get_chat_user_profile': Path<{ to_user_id: Id }, ChatProfile>
  '/chat/get_conversation_list': Path<object, Conversation[]>
  '/chat/get_message_list': Path<HistoryCursor & { conversationID: string }, MessageListPage>
  '/chat/get_same_role_message_list': Path<HistoryCursor & { conversationID: string }, MessageListPage>
  '/chat/get_group_message_list': Path<HistoryCursor & { groupID: Id }, MessageListPage>
  '/chat/get_unread_message_size': Path<object, UnreadCounts>
  /** `to_user`: the id of the conversation. */
  '/chat/set_msg_read': Path<{ to_user?: string }, null>

  /** With an item the chat is about that one from now on. `is_sharing`: the boss changes the subject. */
  '/chat/get_chat_init_job': Path<
    { to_user_id: Id; list_id?: Id; list_type?: Id; is_sharing?: 1 },
    ChatInitJob
  >
  /** A boss sees the worker, unless a posting was shared. A worker always sees the posting. */
  '/chat/get_chat_job': Path<
    { to_user_id: Id; list_id: Id; list_type: Id; is_sharing?: boolean },
    ChatPostingInfo | ChatSeekerInfo
  >
  /** Only once it is paid for or an order is agreed. */
  '/chat/get_mobile': Path<{ to_user_id: Id }, { mobile: string }>
  /** `is_zp_info` 0: the boss has no open posting to invite for. */
  '/my/checkForJobListings': Path<{ type: Id }, { is_zp_info?: Flag }>

  /** Before an application in the chat of a circle. */
  '/chat/checkUnviewedZpInfo': Path<{ to_user_id: Id }, null>
  /** Where the user talks with somebody about jobs. */
  '/chat/getC2cRoomId': Path<{ to_user_id: Id }, { room_id: Id }>

  /**
   * How far a button of theirs is. `but_type`: 0 the boss's order button, 1 his resume button, 2 and 3 the worker's. None of
   * these answers is read.
   */
  '/chat/editJobChatButStatus': Path<
    { to_user_id: Id; but_type: 0 | 1 | 2 | 3; but_status: ButtonState; is_reset: Flag },
    null
  >
  /** The two have exchanged a message, an order, a resume. */
  '/my/edit_job_chat_interaction': Path<{ list_id: Id; list_type: Id; to_user_id: Id }, null>
  '/chat/records_exchange_information': Path<{ room_id: Id }, null>
  '/my/resume_exchange': Path<{ list_id: Id; list_type: Id; to_user_id: Id }, null>
  /** Names the card in the chat that asks for the answer to an order. */
  '/order/order_binding_msg_id': Path<{ order_people_id: Id; msg_id: string }, null>

  /** How an order stands that a card in the chat is about. */
  '/chat/get_orderpeople_status': Path<{ order_people_id: Id }, OrderPeopleState>
  '/order/getTaskOrderInfoById': Path<{ order_people_id: Id }, TaskOrderInfo>

  /** A boss asks for the worker's resume, a worker offers it. */
  '/chat/chat_resume_record_application': Path<{ to_user_id: Id }, { resume_id: number }>
  /** The other side answers: 1 yes, 2 no. */
  '/chat/chat_resume_record_operation': Path<{ resume_id: Id; status: 1 | 2 }, null>
  '/chat/get_resume_application_by_resume_id': Path<{ resume_id: Id }, { status: 0 | 1 | 2 }>

  /** `type`: 1 a boss's phrases, 2 a worker's. */
  '/chat/get_cyy': Path<{ type: Id; min_type: Id }, CommonPhrase[]>
  '/chat/add_cyy': Path<{ text: string; type: Id; minType: Id }, null>
  '/chat/edit_cyy': Path<{ cyy_id: Id; text: string }, null>
  '/chat/delete_cyy': Path<{ cyy_id: Id }, null>
}
