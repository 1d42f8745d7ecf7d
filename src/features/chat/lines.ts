import { chatLines, tipOf, type ChatMessage, type Id } from '@contract'

/** What the user reads of a line in a chat of two. */
export const wordsOf = (message: ChatMessage): unknown => {
  const { from, to } = (tipOf(message)?.data ?? {}) as Partial<Record<string, unknown>>
  return message.flow === 'out' ? from : to
}

const known = new Set(
  Object.values(chatLines).flatMap(({ tipType, to, from }) => [tipType + to, tipType + from]),
)
const kinds = new Set<unknown>(Object.values(chatLines).map(({ tipType }) => tipType))

/** Whoever sends a line can write anything into it: only the words that belong to its kind may show. */
export function isTrueToKind(message: ChatMessage) {
  const kind = tipOf(message)?.tipType
  return !kinds.has(kind) || known.has(`${kind}${wordsOf(message)}`)
}

/** The line says that the introduction fee is paid. */
export const tellsPayment = (message: ChatMessage) =>
  wordsOf(message) === chatLines.pay[message.flow === 'out' ? 'from' : 'to']

/** The order that a line is about: that of the last card above it which goes on to the payment. */
export function orderAbove(messages: readonly ChatMessage[], line: ChatMessage): Id | undefined {
  const above = messages.slice(0, messages.indexOf(line)).map(tipOf)
  const card = above.findLast((tip) => tip?.tipType === 'orderFeedback' || tip?.type === 'OrderPay')
  return (card?.data as { order_people_id?: Id } | undefined)?.order_people_id
}
