import { shallowReactive } from 'vue'
import { isShownTo, tipOf, type ChatMessage, type ChatTip, type GroupCards, type TipData } from '@contract'
import { formatShowTime } from './time'

/** A message as the list draws it. */
export interface Row {
  message: ChatMessage
  /** Stands above it. */
  time?: string
}

function parseJsonSafe(value: unknown) {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value) as unknown
  } catch {
    return value
  }
}

/** What a card is about, for the component that draws its kind. */
export const dataOf = <Kind extends NonNullable<ChatTip['tipType']>>(message: ChatMessage) =>
  tipOf(message)!.data as TipData<Kind>

/** The same for the cards of a circle. */
export const groupCardOf = <Kind extends keyof GroupCards>(message: ChatMessage) =>
  tipOf(message)!.data as GroupCards[Kind]

/** Live messages carry their records as text. */
function unpacked(message: ChatMessage): ChatMessage {
  if (message.type !== 'TIMCustomElem') return message
  const data = parseJsonSafe(message.payload.data)
  return { ...message, payload: { ...message.payload, data, extension: data } }
}

interface Timeline {
  /** Oldest first. */
  rows: Row[]
  /** The last change put messages before the first one. */
  grewUp: boolean
  /** The peer has read up to this place. */
  readTo: number
  /** The newest place that the backend has told. */
  readonly newest: number
  take: (messages: readonly ChatMessage[], older?: boolean) => void
  /** Tells when the conversation began. */
  timeFirst: () => void
  markRead: () => void
}

/** So many messages close together get one time among them. */
const CLOSE_MESSAGES = 7

/** Messages that the backend has not numbered yet come last. */
const place = ({ seq = Infinity }: ChatMessage) => seq

/**
 * The messages of a conversation, each once and in the backend's order, whether they come from its history, live or
 * from the user. `gap` is how many seconds of silence are told by a time.
 */
export function createTimeline(role: number, gap: number) {
  const byId = new Map<string, Row>()
  let closeMessages = 0

  /** Whether a message gets a time. It keeps it, whatever comes later. */
  function needsTime(message: ChatMessage, older: ChatMessage, isNewest: boolean) {
    const isLate = Number(message.time) - Number(older.time) > gap
    if (!isLate && (isNewest || ++closeMessages <= CLOSE_MESSAGES)) return false
    closeMessages = isLate ? 0 : 1
    return true
  }

  function withTime({ message }: Row): Row {
    const row = { message, time: formatShowTime(message.time) }
    byId.set(message.ID, row)
    return row
  }

  const settled = new Set<string>()
  function labelled(rows: Row[]) {
    for (let i = rows.length - 1; i > 0; i--) {
      const { message } = rows[i]!
      // Until the backend has taken a message, its time is only what the phone's clock says.
      if (!message.seq || settled.has(message.ID)) continue
      settled.add(message.ID)
      if (!needsTime(message, rows[i - 1]!.message, i === rows.length - 1)) continue
      rows[i] = withTime(rows[i]!)
    }
    return rows
  }

  const timeline: Timeline = shallowReactive({
    rows: [],
    grewUp: false,
    readTo: 0,
    get newest() {
      return timeline.rows.findLast(({ message }) => message.seq)?.message.seq ?? 0
    },
    take(messages, older = false) {
      for (const message of messages.map(unpacked))
        if (isShownTo(role, message)) byId.set(message.ID, { ...byId.get(message.ID), message })
      timeline.grewUp = older
      timeline.rows = labelled(
        [...byId.values()].sort((one, other) => place(one.message) - place(other.message) || 0),
      )
    },
    timeFirst() {
      const [first, ...rest] = timeline.rows
      if (first) timeline.rows = [withTime(first), ...rest]
    },
    markRead() {
      timeline.readTo = timeline.newest
    },
  })
  return timeline
}
