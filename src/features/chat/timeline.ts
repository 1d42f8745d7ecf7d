import { shallowReactive } from 'vue'
import {
  tipOf,
  type ChatMessage,
  type ChatTip,
  type ConversationType,
  type GroupCards,
  type TipData,
} from '@contract'
import { saysTheSame } from '@/request/outbox'
import { parseJsonSafe } from '@/tool'
import { formatShowTime } from './time'

/** A message as the list draws it. */
export interface Row {
  message: ChatMessage
  /** Stands above it. */
  time?: string
  /** The user's own words, which nobody has read. */
  isUnread: boolean
}

/** What a card is about, for the component that draws its kind. */
export const dataOf = <Kind extends NonNullable<ChatTip['tipType']>>(message: ChatMessage) =>
  tipOf(message)!.data as TipData<Kind>

/** The same for the cards of a circle. */
export const groupCardOf = <Kind extends keyof GroupCards>(message: ChatMessage) =>
  tipOf(message)!.data as GroupCards[Kind]

const isOwnResume = (message: ChatMessage) => tipOf(message)?.tipType === 'electronicInvitation'

/** Live messages carry their records as text, those of circles always. */
export function unpacked(message: ChatMessage): ChatMessage {
  if (message.type !== 'TIMCustomElem') return message
  const data = parseJsonSafe(message.payload?.data)
  return { ...message, payload: { ...message.payload, data, extension: data } }
}

/** So many messages close together get one time among them. */
const CLOSE_MESSAGES = 7

/** So many seconds of silence are told by a time. */
const silence: Record<ConversationType, number> = { C2C: 300, PRIVATE_C2C: 1200, GROUP: 300 }

interface Timeline {
  /** Oldest first. */
  rows: Row[]
  /** The last change put messages before the first one. */
  grewUp: boolean
}

/** The messages of a conversation, each once: in the order of the history, and behind it as they come. */
export function createTimeline(type: ConversationType, isShown: (message: ChatMessage) => boolean) {
  const isPrivate = type === 'PRIVATE_C2C'
  const isCircle = type === 'GROUP'

  /** Oldest first, also what doesn't show. */
  let all: ChatMessage[] = []
  /** What the backend has brought. */
  const brought = new Set<string>()

  let rows = new Map<string, Row>()
  /** Messages keep the time that they got among close ones, whatever comes later. */
  const counted = new Set<string>()
  const timed = new Set<string>()

  const isLate = (message: ChatMessage, older: ChatMessage) =>
    Number(message.time) - Number(older.time) > silence[type]

  /** The newest message isn't counted yet. */
  function count(shown: ChatMessage[]) {
    for (let i = shown.length - 2; i > 0; i--) {
      const message = shown[i]!
      if (counted.has(message.ID) || isLate(message, shown[i - 1]!)) continue
      counted.add(message.ID)
      if (counted.size > CLOSE_MESSAGES * (timed.size + 1)) timed.add(message.ID)
    }
  }

  function rowOf(message: ChatMessage, older: ChatMessage | undefined, isUnread: boolean): Row {
    const hasTime = older ? isLate(message, older) || timed.has(message.ID) : isPrivate
    const time = hasTime ? formatShowTime(message.time) : undefined
    const known = rows.get(message.ID)
    const isSame = known?.message === message && known.time === time && known.isUnread === isUnread
    return isSame ? known : { message, time, isUnread }
  }

  function draw(grewUp = false) {
    const shown = all.filter(isShown)
    if (!isPrivate) count(shown)
    // Who has read one message has read those before it. In a circle nobody tells.
    let isRead = isCircle
    const drawn = shown
      .map((message, i) => ({ message, older: shown[i - 1] }))
      .reverse()
      .map(({ message, older }) => {
        const isOwn = message.flow === 'out' && message.type !== 'TIMCustomElem'
        if (isOwn && message.isPeerRead) isRead = true
        return rowOf(message, older, isOwn && !isRead)
      })
      .reverse()
    rows = new Map(drawn.map((row) => [row.message.ID, row]))
    timeline.grewUp = grewUp
    timeline.rows = drawn
  }

  const without = (messages: readonly ChatMessage[]) => {
    const IDs = new Set(messages.map(({ ID }) => ID))
    return all.filter(({ ID }) => !IDs.has(ID))
  }
  function bring(messages: readonly ChatMessage[]) {
    for (const { ID } of messages) brought.add(ID)
    return messages.map(unpacked)
  }

  /** Puts a card back behind the nearest of the rows `before` it that is still there. */
  function putBack(card: ChatMessage, before: ChatMessage[]) {
    const there = new Set(all.map(({ ID }) => ID))
    const nearest = before.findLast(({ ID }) => there.has(ID))?.ID
    all.splice(all.findIndex(({ ID }) => ID === nearest) + 1, 0, card)
  }

  const timeline: Timeline = shallowReactive({ rows: [], grewUp: false })
  return Object.assign(timeline, {
    brought,
    /** Others may show than before. */
    draw: () => draw(),
    /** What the backend has brought last. */
    newest: () => all.findLast(({ ID }) => brought.has(ID))?.ID,
    /** An own message joins the others, or leaves again. */
    add(message: ChatMessage) {
      all = [...without([message]), unpacked(message)]
      draw()
    },
    /** Live messages, as they came. */
    receive(messages: readonly ChatMessage[]) {
      const fresh = messages.filter(({ ID }) => !brought.has(ID))
      all = [...without(fresh), ...bring(fresh)]
      draw()
    },
    /** Puts an older piece of the history, newest first, before all others. Answers whether it brought anything. */
    readOn(messages: readonly ChatMessage[]) {
      const older = messages.filter(({ ID }) => !brought.has(ID)).toReversed()
      all = [...bring(older), ...without(older)]
      draw(true)
      return older.length > 0
    },
    /**
     * Takes over the newest part of the history, newest first. What it lacks of the rows since its beginning goes behind it, unless
     * it stands there under another ID. Only the user's own resume, which no history has, keeps its place. What was `known` before
     * a gap stays before it. Answers whether nothing older is left.
     */
    renew(messages: readonly ChatMessage[], known: ReadonlySet<string>, renamed: ReadonlySet<string>) {
      const shown = new Map(all.map((message) => [message.ID, message]))
      const read = messages.toReversed().map((message) => {
        const row = shown.get(message.ID)
        const isPeerRead = message.isPeerRead || !!row?.isPeerRead
        // A row that stays the same isn't drawn again.
        if (row && brought.has(message.ID) && !!row.isPeerRead === isPeerRead) return row
        return { ...unpacked(message), isPeerRead }
      })
      const standsThere = (row: ChatMessage) =>
        renamed.has(row.ID) ||
        (isCircle && read.some((message) => message.time === row.time && saysTheSame(message, row)))

      const isJoined = messages.some(({ ID }) => shown.has(ID))
      const place = isJoined
        ? Math.max(
            0,
            all.findIndex(({ ID }) => ID === read[0]!.ID),
          )
        : all.findLastIndex(({ ID }) => known.has(ID)) + 1
      const rest = new Set(without(messages))
      const older = all.slice(0, place).filter((row) => rest.has(row))
      const newer = all.slice(place).filter((row) => rest.has(row) && !standsThere(row))
      for (const { ID } of read) brought.add(ID)
      const before = all
      all = [...older, ...read]
      for (const card of newer.filter(isOwnResume)) putBack(card, before.slice(0, before.indexOf(card)))
      all.push(...newer.filter((row) => !isOwnResume(row)))
      draw()
      return older.length === 0
    },
    markRead() {
      all = all.map((message) => (message.flow === 'out' ? { ...message, isPeerRead: true } : message))
      draw()
    },
  })
}
