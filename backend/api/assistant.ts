/*
 * Maps the assistant's request paths to handlers that read the input and leave the thinking to the
 * conversation, diagnosis, filling and matching modules. A question and its answer take two calls:
 * the first files the question in a room, the second asks for the answer by user_message_id. Talks
 * that write a resume run in a room from resumeRoom, and the list of conversations leaves such
 * rooms out. What lasts between calls lives in the store.
 */
import type { AssistantPaths } from '@contract/paths/assistant'
import type { Answers } from '../answering'
import { suggestions } from '../assistant/advice'
import {
  answerToComplete,
  firstAnswer,
  newRoom,
  otherAnswer,
  ownAnswer,
  ownRoom,
  resumeRoom,
  takeQuestion,
} from '../assistant/conversations'
import { diagnose } from '../assistant/diagnosis'
import { fillIn, readParts } from '../assistant/filling'
import { matchingPostings, matchingTypes } from '../assistant/matching'
import { readWords } from '../assistant/resumeWords'
import { recognise } from '../assistant/speech'
import { postingRow } from '../jobs/postings'
import { pageOf } from '../lists'
import { pick } from '../pick'
import { filled, idList, number } from '../read'
import { refuse } from '../refusal'
import { dayName } from '../wording'

const readQuestion = (message: unknown) => filled(message, 10_000, '请输入您的问题')

/** How many questions are suggested at once. */
const suggested = 4

/** How many messages of a conversation come at once. */
const historyPage = 10

/**
 * The suggested questions turn with a counter in the store that callers share. With 12 suggestions
 * the pages run 1, 2, 3, 1; the modulo gives whole pages as long as the number of suggestions is a
 * multiple of four.
 */
export const assistant: Answers<AssistantPaths> = {
  '/ai_mo/get_message_id'({ message, room_id }, call) {
    const question = readQuestion(message)
    // The question is read before this line, so no room is made until there is something to put in
    // it.
    return takeQuestion(call, question, number(room_id) ? ownRoom(call, room_id) : newRoom(call, question))
  },
  '/ai_mo/call_ai': ({ user_message_id }, call) => firstAnswer(call, user_message_id),
  '/ai_mo/regenerate_message': ({ ai_message_id }, call) => otherAnswer(call, ai_message_id),
  '/ai_mo/get_asking_list': (_body, { store }) =>
    pageOf(suggestions, (store.suggestionTurn++ % (suggestions.length / suggested)) + 1, suggested),

  '/ai_mo/conversation_list'({ page }, { store, me }) {
    const rooms = store.aiRooms.filter(({ userId, forResume }) => userId === me.id && !forResume)
    return pageOf(
      rooms.sort((one, other) => other.at - one.at || other.id - one.id),
      page,
    ).map(({ id, title, at }) => ({ id, title, contact_time: dayName(store.now(), at) }))
  },
  '/ai_mo/history_messages'({ room_id, nextReqMessageID }, call) {
    const { id } = ownRoom(call, room_id)
    const { aiQuestions, aiAnswers } = call.store
    const isHere = ({ roomId }: { roomId: number }) => roomId === id
    // Questions come first in the joined list and the sort is stable, so a question stays ahead of
    // an answer with the same time.
    const messages = [
      ...aiQuestions.filter(isHere).map((said) => ({ ...said, role: 'USER' as const })),
      ...aiAnswers.filter(isHere).map((said) => ({ ...said, role: 'AI' as const })),
    ].sort((one, other) => one.at - other.at)
    // The cursor counts from the oldest message, so that new ones don't move it.
    const end = number(nextReqMessageID) || messages.length
    // With 23 messages and no cursor this gives 13 to 23, then 3 to 13, then 0 to 3 with
    // isCompleted set. A cursor of 0 reads as none and would start again at the newest messages,
    // so the client has to stop at isCompleted.
    const start = Math.max(end - historyPage, 0)
    return {
      nextReqMessageID: start,
      isCompleted: start === 0,
      messageList: messages
        .slice(start, end)
        .map(({ id, role, text }) => ({ role, message: text, ...(role === 'AI' && { ai_message_id: id }) })),
    }
  },

  '/ai_mo/get_resume_message_id'({ message, ai_message_id }, call) {
    const said = readQuestion(message)
    const completed = answerToComplete(call, ai_message_id)
    // The parts of the answer being completed are read along with the new words. The refusal comes
    // before resumeRoom, so a message that tells nothing of the work is not filed.
    if (!readWords(call.store, said, completed?.parts))
      refuse('请说说您的工作，例如工种、年限、会做什么、做过哪些项目，我来帮您写简历。')
    return takeQuestion(call, said, resumeRoom(call), completed?.id)
  },
  '/ai_mo/ai_resume': ({ user_message_id }, call) => firstAnswer(call, user_message_id),
  '/ai_mo/resume_regenerate_message': ({ ai_message_id }, call) => otherAnswer(call, ai_message_id),
  '/ai_mo/resume_evision'({ user_message_id }, call) {
    // An answer without parts ends here, because refuse does not return.
    const { projects, ...parts } = ownAnswer(call, user_message_id).parts ?? refuse('这条回答不能编辑')
    const shown = projects.map((project) => pick(project, 'title', 'start_time', 'end_time', 'desc', 'job'))
    return { json: { ...parts, projects: shown } }
  },
  '/ai_mo/edit_revise_resume'({ user_message_id, projectData }, call) {
    const answer = ownAnswer(call, user_message_id)
    // The present parts go into readParts and its result replaces them whole, so whatever should
    // survive an edit must come back from there.
    answer.parts = readParts(projectData, answer.parts)
    return null
  },
  '/ai_mo/one_click_fill'({ user_message_id }, call) {
    fillIn(call, ownAnswer(call, user_message_id))
    return null
  },

  '/tool/speech_to_text': ({ url }, call) => ({ wz: recognise(call, url) }),
  '/ai_mo/resume_diagnosis': (_body, { store, me }) => diagnose(store, me),

  '/zp/recommendationr': (_body, { store, me }) => matchingTypes(store, me),
  '/zp/recommendationr_list': ({ page, work_id }, call) =>
    pageOf(matchingPostings(call, idList(work_id)), page).map((posting) =>
      postingRow(call.store, posting, call.me),
    ),
}
