import { endMarker, type AiHistoryMessage, type Id } from '@contract'
import { inject, provide, reactive, type InjectionKey } from 'vue'
import { onFrame } from '@/hooks/onFrame'
import { attempt } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'
import { wait } from '@/tool'
import type { Answered, AssistantKind } from './kinds'

interface AiQuestion {
  role: 'USER'
  msgContent: string
}

export interface AiAnswer {
  role: 'AI'
  /** Markdown, as far as it has come. */
  msgContent: string
  /** Empty until the answer is whole, and of one whose end never came. */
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
    /** The answer that gets the pieces that come, until the next question: the last ones may follow its end. */
    latest: undefined as AiAnswer | undefined,
    /** When it was asked for, or a piece came last. */
    heardAt: 0,
    /** The question whose answer never came: asked again, it stands there once. */
    lost: undefined as AiQuestion | undefined,
  })
type Talk = ReturnType<typeof newTalk>

const isBusy = ({ isLoading, isStreaming }: Talk) => isLoading || isStreaming

/** An answer whose end doesn't come has ended when nothing more came for so long. */
const longestSilence = 10_000
/** By then its last pieces have come, too. */
const latePieces = 2000

/** An answer that can be named. */
export const isWhole = (message: AiChatMessage): message is AiAnswer =>
  message.role === 'AI' && !!message.ai_message_id

const hasAnswer = ({ messages }: Talk, id: Id) =>
  messages.some((message) => message.role === 'AI' && String(message.ai_message_id) === String(id))

/** Ends an answer. Without an id nothing can be done with it but reading. */
function finish(talk: Talk, answer: AiAnswer, ai_message_id: Id = '') {
  Object.assign(answer, { ai_message_id, isStreaming: false })
  if (talk.latest === answer) talk.isStreaming = false
}

/** How the history has an answer. One whose closing call got lost has no id yet: it is what was said last. */
async function recall(talk: Talk, { ai_message_id }: AiAnswer, read: AssistantKind['read']) {
  const rows = (await read?.(talk.room_id).catch(console.error)) ?? []
  const isIt = (row: AiHistoryMessage) =>
    row.role === 'AI' && String(row.ai_message_id) === String(ai_message_id)
  if (ai_message_id) return rows.find(isIt)
  const last = rows.at(-1)
  return last?.role === 'AI' && last.ai_message_id && !hasAnswer(talk, last.ai_message_id) ? last : undefined
}

async function untilEnd(talk: Talk, answer: AiAnswer) {
  while (answer.isStreaming && Date.now() - talk.heardAt < longestSilence) await wait(200)
  if (answer.isStreaming) finish(talk, answer)
}

/** Lets an answer grow while the backend writes it. Tells whether it came. */
async function receive(talk: Talk, answer: AiAnswer, request: () => Answered, read?: AssistantKind['read']) {
  talk.messages.push(answer)
  Object.assign(talk, { latest: answer, heardAt: Date.now() })
  // A refusal, or no reply, says nothing about the pieces.
  const reply = await request().catch((failure?: Partial<Awaited<Answered>>) => failure ?? {})
  const id = reply.code === 200 ? reply.data?.message_id : undefined
  if (id) finish(talk, answer, id)
  else await untilEnd(talk, answer)

  if (answer.ai_message_id) await wait(latePieces)
  const whole = talk.latest === answer ? await recall(talk, answer, read) : undefined
  // Whoever has asked on meanwhile has read it.
  if (talk.latest !== answer) return true
  talk.isLoading = false
  if (whole?.message) {
    Object.assign(answer, { msgContent: whole.message, ai_message_id: whole.ai_message_id })
    talk.latest = undefined
  }
  if (answer.msgContent) return true
  toast((reply.code !== 200 && reply.msg) || '小助手没有回答，请再试一次')
  talk.messages = talk.messages.filter((message) => message !== answer)
  return false
}

/** A conversation with an assistant. */
export function useStream(kind: AssistantKind, room_id?: Id) {
  /** Asks a question and receives its answer. False when nothing came of it. */
  async function converse(talk: Talk, text: string) {
    const answered = talk.messages.findLast(isWhole)?.ai_message_id
    const reply = await attempt(() => kind.ask(text, talk.room_id, answered))
    if (reply?.code === 200) {
      const { room_id, created_at, message_id } = reply.data
      Object.assign(talk, { room_id, currentTime: created_at })
      const request = async () => {
        const reply = await kind.answer(message_id)
        stream.hasAnswered ||= reply.code === 200
        return reply
      }
      return receive(talk, reactive(newAnswer()), request, kind.read)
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
      const again = talk.lost?.msgContent === text ? talk.lost : undefined
      const question: AiQuestion = reactive({ role: 'USER', msgContent: text })
      talk.messages = [...talk.messages.filter((message) => message !== again), question]
      Object.assign(talk, { lost: undefined, latest: undefined, isLoading: true })
      stream.keyword = ''

      if (await converse(talk, text)) return
      talk.lost = question
      if (stream.talk === talk) stream.keyword ||= text
    },

    /** Has the question of an answer answered once more. */
    async reAnswer(ai_message_id: Id): Promise<void> {
      const { talk } = stream
      if (isBusy(talk)) return
      talk.isLoading = true
      await receive(talk, reactive(newAnswer()), () => kind.answerAgain(ai_message_id), kind.read)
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
    const { latest } = talk
    if (!piece || !latest) return
    if (kind.hasEndMarker && piece.message.startsWith(endMarker)) {
      const { message_id } = JSON.parse(piece.message.split(endMarker)[1]!) as { message_id: Id }
      // It names no room that counts, and may belong to an answer that has ended already.
      if (!hasAnswer(talk, message_id)) finish(talk, latest, message_id)
      return
    }
    if (String(piece.room_id) !== String(talk.room_id)) return
    if (!talk.messages.includes(latest)) {
      // It was given up too early: its question needs no second try.
      talk.messages.push(latest)
      if (stream.keyword === talk.lost?.msgContent) stream.keyword = ''
      talk.lost = undefined
    }
    latest.msgContent += piece.message
    Object.assign(talk, { isLoading: false, isStreaming: latest.isStreaming, heardAt: Date.now() })
  })

  provide(key, stream)
  return stream
}

const key: InjectionKey<ReturnType<typeof useStream>> = Symbol('stream')

/** The conversation that a part of a page belongs to. */
export const useOpenStream = () => inject(key)!
