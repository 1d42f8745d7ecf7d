import { tipOf, type ChatInitJob, type ChatMessage, type ChatTip } from '@contract'

type Card = [tip: ChatTip, description: string]

/** The card that shows what a chat is about. */
function cardOf({ list_id, list_type, sendType, sendData, sendDesc }: ChatInitJob, isShared: boolean) {
  if (![1, 2, 5].includes(list_type))
    return sendType && sendData && ([{ type: sendType, data: sendData }, sendDesc ?? ''] as Card)
  const data = { list_id, list_type, ...(isShared && { is_sharing: true }) }
  const card: Card =
    list_type === 2 && !isShared
      ? [{ type: 'TIP', tipType: 'QzData', data }, '求职职位数据']
      : [{ type: 'TIP', tipType: 'ZpData', data }, '招聘职位数据']
  return card
}

const kinds: unknown[] = ['ZpData', 'QzData', 'TCZP', 'TCQZ', 'SBSELL', 'SBHIRE', 'ST', 'BS']
const kindOf = (tip?: ChatTip) => tip?.tipType ?? tip?.type

/** What tells one subject from another. Machines and their like have no ids. */
function nameOf(tip: ChatTip) {
  const data = { ...(tip.data as Partial<Record<string, unknown>>) }
  const fields = 'list_id' in data ? [data.list_id, data.list_type].map(String) : Object.entries(data).sort()
  return JSON.stringify(fields)
}

/** The card that the user's app has to send: none while the newest one in the chat is about the same subject. */
export function cardToSend(
  context: ChatInitJob,
  isShared: boolean,
  messages: readonly ChatMessage[],
): Card | undefined {
  const card = context.is_send_job === 1 && cardOf(context, isShared)
  if (!card) return
  const newest = messages.map(tipOf).findLast((tip) => kinds.includes(kindOf(tip)))
  return newest && nameOf(newest) === nameOf(card[0]) ? undefined : card
}
