import { endMarker, type Id } from '@contract'
import { inject, provide, reactive, type InjectionKey } from 'vue'
import { onFrame } from '@/hooks/onFrame'
import { attempt } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'
import { newName } from '@/tool'
import type { Answered, AssistantKind } from './kinds'

interface AiQuestion {
  role: 'USER'
  msgContent: string
}

export interface AiAnswer {
  role: 'AI'
  /** Markdown, as far as it has come. */
  msgContent: string
  /** Empty until the answer is whole. */
  ai_message_id: Id
  clickGoodIcon: boolean
  clickBadIcon: boolean
  isStreaming: boolean
}

export type AiChatMessage = AiQuestion | AiAnswer

export const newAnswer = (): AiAnswer => ({
  role: 'AI',
  msgContent: '',
  ai_message_id: '',
  clickGoodIcon: false,
  clickBadIcon: false,
  isStreaming: true,
})

/** One conversation. What it still waits for stays with it when a new one takes its place. */
const newTalk = (room_id: Id = '') =>
  reactive({
    room_id,
    /** When the latest question was taken, as the backend writes it. */
    currentTime: '',
    messages: [] as AiChatMessage[],
    /** An answer was asked for, and nothing of it has come. */
    isLoading: false,
    isStreaming: false,
    /** The answer that is being written. No other gets the pieces that come. */
    open: undefined as AiAnswer | undefined,
    /** The question whose answer never came, with what has come of it. Asked again it is the same one, by its name. */
    lost: undefined as { name: string; entries: [AiQuestion, AiAnswer] } | undefined,
  })
type Talk = ReturnType<typeof newTalk>

const isBusy = ({ isLoading, isStreaming }: Talk) => isLoading || isStreaming

const lastAnswer = ({ messages }: Talk) =>
  messages.findLast((message): message is AiAnswer => message.role === 'AI' && !!message.ai_message_id)
    ?.ai_message_id

/** Whatever became of an answer: the next question can be asked. */
function leave(talk: Talk, answer: AiAnswer) {
  if (talk.open === answer) Object.assign(talk, { open: undefined, isLoading: false, isStreaming: false })
}

function finish(talk: Talk, answer: AiAnswer, id: Id) {
  Object.assign(answer, { ai_message_id: id, isStreaming: false })
  leave(talk, answer)
}

/** Lets an answer grow while the backend writes it. Tells whether it came. */
async function receive(talk: Talk, answer: AiAnswer, request: () => Answered) {
  talk.messages.push(answer)
  talk.open = answer
  const reply = await attempt(() =>
    request().catch((failure: unknown) => {
      // The end marker may have come already.
      if (answer.isStreaming) throw failure
    }),
  )
  if (reply?.code === 200) {
    // Pieces can get lost: this is the whole text.
    answer.msgContent = reply.data.message || answer.msgContent
    finish(talk, answer, reply.data.message_id)
  }
  leave(talk, answer)
  if (answer.msgContent && !answer.isStreaming) return true
  if (reply) toast(reply.msg || '小助手没有回答，请再试一次')
  if (!answer.msgContent) talk.messages = talk.messages.filter((message) => message !== answer)
  return false
}

/** A conversation with an assistant. */
export function useStream(kind: AssistantKind, room_id?: Id) {
  /** Asks a question and receives its answer. False when nothing came of it. */
  async function converse(talk: Talk, text: string, name: string, answer: AiAnswer) {
    const reply = await attempt(() => kind.ask(text, talk.room_id, name, lastAnswer(talk)))
    if (reply?.code === 200) {
      const { room_id, created_at, message_id } = reply.data
      Object.assign(talk, { room_id, currentTime: created_at })
      return receive(talk, answer, async () => {
        const reply = await kind.answer(message_id)
        stream.hasAnswered ||= reply.code === 200
        return reply
      })
    }
    talk.isLoading = false
    if (!reply) return false
    const isRemark = reply.code === kind.remarkCode
    if (isRemark) talk.messages.push({ role: 'USER', msgContent: reply.msg })
    else toast(reply.msg, 1000)
    return isRemark
  }

  const stream = reactive({
    /** What the user types. */
    keyword: '',
    talk: newTalk(room_id),
    /** The backend has confirmed an answer of this visit. */
    hasAnswered: false,
    get canAsk(): boolean {
      return !!stream.keyword.trim() && !isBusy(stream.talk)
    },

    async ask(text = stream.keyword): Promise<void> {
      const { talk } = stream
      if (isBusy(talk) || !text.trim()) return
      const again = talk.lost?.entries[0].msgContent === text ? talk.lost : undefined
      const question: AiQuestion = reactive({ role: 'USER', msgContent: text })
      const answer = reactive(newAnswer())
      const name = again?.name ?? newName()
      talk.messages = [...talk.messages.filter((message) => !again?.entries.includes(message)), question]
      talk.lost = undefined
      talk.isLoading = true
      stream.keyword = ''

      if (await converse(talk, text, name, answer)) return
      talk.lost = { name, entries: [question, answer] }
      if (stream.talk === talk) stream.keyword ||= text
    },

    /** Has the question of an answer answered once more. */
    async reAnswer(ai_message_id: Id): Promise<void> {
      const { talk } = stream
      if (isBusy(talk)) return
      talk.isLoading = true
      await receive(talk, reactive(newAnswer()), () => kind.answerAgain(ai_message_id))
    },

    /** The two marks exclude each other. They are for the screen alone. */
    rate(answer: AiAnswer, mark: 'clickGoodIcon' | 'clickBadIcon') {
      const isOn = !answer[mark]
      Object.assign(answer, { clickGoodIcon: false, clickBadIcon: false, [mark]: isOn })
      toast('感谢你的反馈')
    },

    newChat() {
      stream.talk = newTalk()
    },
  })

  onFrame('onAiMessageReceived', ({ data: [piece] }) => {
    const { talk } = stream
    if (!piece || !talk.open || String(piece.room_id) !== String(talk.room_id)) return
    if (kind.hasEndMarker && piece.message.startsWith(endMarker)) {
      const { message_id } = JSON.parse(piece.message.split(endMarker)[1]!) as { message_id: Id }
      return finish(talk, talk.open, message_id)
    }
    Object.assign(talk, { isLoading: false, isStreaming: true })
    talk.open.msgContent += piece.message
  })

  provide(key, stream)
  return stream
}

const key: InjectionKey<ReturnType<typeof useStream>> = Symbol('stream')

/** The conversation that a part of a page belongs to. */
export const useOpenStream = () => inject(key)!
