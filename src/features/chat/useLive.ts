import { onBeforeUnmount, shallowRef, watch, type ShallowRef } from 'vue'
import type { Api } from '@contract'
import { apiPost } from '@/request/api'
import { useChat, type Chat } from './useMessages'

interface Answer {
  data: ShallowRef<unknown>
  /** When they came. */
  at: number
  /** There is nothing to say any more. */
  refused: ShallowRef<boolean>
  /** The news that it already knows. */
  as: number
  /** Several cards can ask at once: an older answer doesn't replace a newer one. */
  asked: number
  known: number
}

/** Cards come and go while the list scrolls. What they have learnt stays with their conversation. */
const answers = new WeakMap<Chat, Map<string, Answer>>()

/** Who flings past a card asks nothing for it. */
const GLANCE = 120

/** What the backend says now of what a card is about. Asked again after news, unless it never changes. */
export function useLive<P extends keyof Api>(path: P, body: Api[P]['body'], changes = true) {
  const chat = useChat()
  const known = answers.get(chat) ?? new Map<string, Answer>()
  answers.set(chat, known)
  const key = path + JSON.stringify(body)
  const answer = known.get(key) ?? {
    data: shallowRef(),
    refused: shallowRef(false),
    at: 0,
    as: -1,
    asked: 0,
    known: 0,
  }
  known.set(key, answer)

  async function load() {
    if (answer.as === chat.news || (!changes && answer.data.value)) return
    answer.as = chat.news
    const mine = ++answer.asked
    const reply = await apiPost(path, ...([body] as never)).catch(() => undefined)
    if (mine < answer.known) return
    if (reply) answer.known = mine
    if (reply?.code === 200) {
      answer.at = Date.now()
      answer.data.value = reply.data
    } else if (mine === answer.asked) answer.as = -1
    answer.refused.value = !!reply && reply.code !== 200
  }
  const timer = setTimeout(load, GLANCE)
  onBeforeUnmount(() => clearTimeout(timer))
  watch(() => chat.news, load)
  return {
    state: answer.data as ShallowRef<Api[P]['data'] | undefined>,
    refused: answer.refused,
    /** What remains now of the seconds that the answer left. */
    left: (seconds: number) => Math.max(0, seconds - Math.floor((Date.now() - answer.at) / 1000)),
  }
}
