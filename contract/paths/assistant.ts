import type { Id, Path } from '../answer'
import type {
  AiConversationItem,
  AiHistoryMessage,
  GeneratedResumeParts,
  ResumeDiagnosis,
} from '../assistant'
import type { JobPostingItem } from '../jobs'

/** A question that was taken. */
interface Asked {
  message_id: Id
  room_id: Id
  created_at: string
}

/** An answer that is finished. Its text comes in pieces, the last ones perhaps after this. */
interface Answered {
  message_id: Id
}

type Answer = Path<{ user_message_id: Id }, Answered>
type OtherAnswer = Path<{ ai_message_id: Id }, Answered>

/** The assistant, and what it does for the online resume. The paths of answers wait until the whole text is written. */
export interface AssistantPaths {
  /** Without a room a new conversation begins. */
  '/ai_mo/get_message_id': Path<{ message: string; room_id: Id }, Asked>
  '/ai_mo/call_ai': Answer
  '/ai_mo/regenerate_message': OtherAnswer
  /** Suggested questions, each time others. */
  '/ai_mo/get_asking_list': Path<object, string[]>

  '/ai_mo/conversation_list': Path<{ page: number }, AiConversationItem[]>
  /** From the newest page back, each with the oldest message first. The first page has an empty cursor. */
  '/ai_mo/history_messages': Path<
    { room_id: Id; nextReqMessageID: Id },
    { nextReqMessageID: Id; isCompleted: boolean; messageList?: AiHistoryMessage[] }
  >

  /** Code 0 tells that the words say nothing about work. */
  '/ai_mo/get_resume_message_id': Path<
    {
      message: string
      /** The answer that the words may complete. Ours: a backend may leave it unread. */
      ai_message_id?: Id
    },
    Asked
  >
  '/ai_mo/ai_resume': Answer
  '/ai_mo/resume_regenerate_message': OtherAnswer
  /** `user_message_id` is that of the answer in these three. */
  '/ai_mo/resume_evision': Path<{ user_message_id: Id }, { json: GeneratedResumeParts }>
  '/ai_mo/edit_revise_resume': Path<{ user_message_id: Id; projectData: GeneratedResumeParts }, null>
  /** Writes the strengths and the projects of an answer into the online resume. */
  '/ai_mo/one_click_fill': Path<{ user_message_id: Id }, null>

  /** Takes a WAV file of 16 kHz and one channel. */
  '/tool/speech_to_text': Path<{ url: string }, { wz?: string }>
  '/ai_mo/resume_diagnosis': Path<object, ResumeDiagnosis>

  /** The work types that suit the resume. */
  '/zp/recommendationr': Path<object, { id: Id; name: string }[]>
  /** Postings of work types, whose ids are joined by ",". */
  '/zp/recommendationr_list': Path<{ page: number; work_id: string }, JobPostingItem[]>
}
