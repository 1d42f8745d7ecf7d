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

/** What the backend has to say before a line may show. */
export interface Claim {
  path: keyof typeof checks
  body: { order_people_id: Id } | { resume_id: Id }
}

/** How things stand once a line of a kind is true. */
export const checks = {
  '/order/getTaskOrderInfoById': ({ order_pay_status }: { order_pay_status?: number }) =>
    order_pay_status === 30,
  '/chat/get_orderpeople_status': ({ status = 0 }: { status?: number }) => ![0, 2, 5].includes(status),
  '/chat/get_resume_application_by_resume_id': ({ status }: { status?: number }) => status === 1,
}

/**
 * What a line claims about the card above it: that the fee is paid, that somebody has agreed. A payment without a card is none
 * at all; other words stand for themselves then.
 */
export function claimOf(line: ChatMessage, messages: readonly ChatMessage[]): Claim | 'false' | undefined {
  const tip = tipOf(line)
  const { message_id, status } = (tip?.data ?? {}) as { message_id?: string; status?: number }
  const above = messages.slice(0, messages.indexOf(line))
  const find = (named: string | undefined, ...kinds: unknown[]) => {
    const cards = above.filter((message) => kinds.includes(tipOf(message)?.tipType ?? tipOf(message)?.type))
    const card = cards.find(({ ID }) => ID === named) ?? cards.at(-1)
    return (card && tipOf(card)?.data) as { order_people_id: Id; resume_id: Id } | undefined
  }
  if (wordsOf(line) === chatLines.pay[line.flow === 'out' ? 'from' : 'to']) {
    // A payment names no card. An older one that is paid would make any such line true.
    const card = find(undefined, 'orderFeedback', 'OrderPay')
    return card
      ? { path: '/order/getTaskOrderInfoById', body: { order_people_id: card.order_people_id } }
      : 'false'
  }
  if (Number(status) !== 1) return
  const isOrder = tip?.tipType === 'tipOrder'
  const card = isOrder
    ? find(message_id, 'orderTaking', 'orderInvitation')
    : find(message_id, 'electronicResume', 'electronicHairResume')
  if (!card) return
  return isOrder
    ? { path: '/chat/get_orderpeople_status', body: { order_people_id: card.order_people_id } }
    : { path: '/chat/get_resume_application_by_resume_id', body: { resume_id: card.resume_id } }
}
