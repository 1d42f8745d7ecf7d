/*
 * Turns a table of past conversations into the assistant's rooms, questions and answers. A room is
 * titled with its first question, and each question is stored with what adviceOn says to the same
 * text, both at one time.
 */
import { adviceOn, suggestions } from '../assistant/advice'
import type { Store } from '../store'
import { DAY, HOUR, MINUTE } from '../time'

/** What the known boss and worker have asked: how long ago, and which of the suggested questions. */
const asked: [userId: number, ago: number, questions: number[]][] = [
  [2, 9 * DAY, [1]],
  [2, 6 * DAY, [2, 6, 7]],
  [2, DAY, [3]],
  [2, DAY - 2 * HOUR, [4]],
  [2, 3 * HOUR, [0, 3, 7, 2, 6, 1]],
  [1, 4 * DAY, [5]],
  [1, 5 * HOUR, [7, 6]],
]

export function seedAssistant(store: Store) {
  for (const [userId, ago, questions] of asked) {
    const title = suggestions[questions[0]!]!
    const { id: roomId } = store.aiRooms.add({ userId, forResume: false, title, at: 0 })
    for (const [place, question] of questions.entries()) {
      const at = store.now() - ago + place * MINUTE
      const said = { userId, roomId, at }
      const text = suggestions[question]!
      const { id: questionId } = store.aiQuestions.add({ ...said, text })
      store.aiAnswers.add({ ...said, text: adviceOn(text), questionId })
      // Moves on with each question, so that the room ends up with the time of its last one, not
      // the 0 it was added with.
      store.aiRooms.get(roomId)!.at = at
    }
  }
}
