import type { AiHistoryMessage, Api, ApiAnswer, Id } from '@contract'
import { apiPost } from '@/request/api'
import { asList } from '@/tool'

type Asked = Promise<ApiAnswer<Api['/ai_mo/get_message_id']['data']>>
export type Answered = Promise<ApiAnswer<Api['/ai_mo/call_ai']['data'] | null>>

/** How an assistant is asked. */
export interface AssistantKind {
  /** `answered` is the last answer that stands there whole. */
  ask: (message: string, room_id: Id, answered?: Id) => Asked
  answer: (user_message_id: Id) => Answered
  answerAgain: (ai_message_id: Id) => Answered
  /** Reads what was said last, where the pieces of an answer aren't all that there is. */
  read?: (room_id: Id) => Promise<AiHistoryMessage[]>
  /** The code with which it says something that is no answer. */
  remarkCode?: number
  /** The last piece of an answer tells that it is whole. */
  hasEndMarker?: true
}

export const adviser: AssistantKind = {
  ask: (message, room_id) => apiPost('/ai_mo/get_message_id', { message, room_id }),
  answer: (user_message_id) => apiPost('/ai_mo/call_ai', { user_message_id }),
  answerAgain: (ai_message_id) => apiPost('/ai_mo/regenerate_message', { ai_message_id }),
  async read(room_id) {
    const { data } = await apiPost('/ai_mo/history_messages', { room_id, nextReqMessageID: '' })
    return asList(data?.messageList)
  },
}

export const resumeWriter: AssistantKind = {
  ask: (message, _room_id, ai_message_id) =>
    apiPost('/ai_mo/get_resume_message_id', { message, ai_message_id }),
  answer: (user_message_id) => apiPost('/ai_mo/ai_resume', { user_message_id }),
  answerAgain: (ai_message_id) => apiPost('/ai_mo/resume_regenerate_message', { ai_message_id }),
  remarkCode: 0,
  hasEndMarker: true,
}
