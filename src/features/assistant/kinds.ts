import type { Api, ApiAnswer, Id } from '@contract'
import { apiPost, apiRequest } from '@/request/api'

type Asked = Promise<ApiAnswer<Api['/ai_mo/get_message_id']['data']>>
export type Answered = Promise<ApiAnswer<Api['/ai_mo/call_ai']['data']>>

/** How an assistant is asked. */
export interface AssistantKind {
  /**
   * `request_id` names the question: sent again after a lost answer it is the same one. `answered` is the last answer that
   * the user sees.
   */
  ask: (message: string, room_id: Id, request_id: string, answered?: Id) => Asked
  answer: (user_message_id: Id) => Answered
  answerAgain: (ai_message_id: Id) => Answered
  /** The code with which it says something that is no answer. */
  remarkCode?: number
  /** The last piece of an answer tells that it is whole. */
  hasEndMarker?: true
}

/** Waits until a whole text is written. */
const write = <P extends keyof Api>(url: P, data: Api[P]['body']) =>
  apiRequest({ url, method: 'POST', data, longestWait: 180_000 })

export const adviser: AssistantKind = {
  ask: (message, room_id, request_id) => apiPost('/ai_mo/get_message_id', { message, room_id, request_id }),
  answer: (user_message_id) => write('/ai_mo/call_ai', { user_message_id }),
  answerAgain: (ai_message_id) => write('/ai_mo/regenerate_message', { ai_message_id }),
}

export const resumeWriter: AssistantKind = {
  ask: (message, _room, request_id, ai_message_id) =>
    apiPost('/ai_mo/get_resume_message_id', { message, request_id, ai_message_id }),
  answer: (user_message_id) => write('/ai_mo/ai_resume', { user_message_id }),
  answerAgain: (ai_message_id) => write('/ai_mo/resume_regenerate_message', { ai_message_id }),
  remarkCode: 0,
  hasEndMarker: true,
}
