/*
 * Tests that a payment line is checked against the right order card of its chat.
 */
import type { ChatMessage } from '@contract'
import { expect, it } from 'vitest'
import { claimOf } from './lines'

const card = (ID: string, data: object) =>
  ({ ID, flow: 'in', type: 'TIMCustomElem', payload: { data, extension: data } }) as unknown as ChatMessage
const answer = (order_people_id: number) =>
  card(`answer-${order_people_id}`, { type: 'msgTip', tipType: 'orderFeedback', data: { order_people_id } })

it('asks about the newest order above whether it is paid, whatever card the line names', () => {
  const data = { to: '对方已支付成功', from: '您已支付成功', message_id: 'answer-1', status: 1 }
  const line = card('line', { type: 'TIP', tipType: 'tipOrder', data })
  // Orders 1 and 2 stand above the line, so 2 is taken although `message_id` names `answer-1`;
  // order 3 comes after it.
  expect(claimOf(line, [answer(1), answer(2), line, answer(3)])).toMatchObject({
    body: { order_people_id: 2 },
  })
  expect(claimOf(line, [line, answer(3)])).toBe('false')
})
