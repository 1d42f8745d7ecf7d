/*
 * Plays requests for an order against a small fake backend whose connection fails on demand, and
 * checks that repeated taps never make a second one. Each fetch records its path and uses up one
 * of `fates`; `made` holds the orders that the backend knows. Fake timers let the waits in
 * `sendOrder` pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { requestOrder, requestOrderAgain } from './newOrder'

/** What is posted, and the orders that the backend makes of it: one of each request. */
let posted: string[]
let made: object[]
/** What goes wrong, one post after the other: it never arrives, or its answer gets lost. */
let fates: ('lost' | 'unanswered' | undefined)[]

const paths: Record<string, () => object | null> = {
  '/order/reapply_order': () => null,
  '/chat/order_taking': () => {
    // The id is text here but a number in the offer, so finding the order depends on comparing
    // both as strings.
    const order = { order_people_id: 8, list_type: 5, to_user_id: '555', order_pay_status: 0 }
    made.push({ ...order, job_id: 7001, job_info: {} })
    return { ...order, list_id: 7001 }
  },
  '/my/applicationInformation': () => ({ list: made }),
}

beforeEach(() => {
  vi.useFakeTimers()
  // The old invitation has the same posting and person as the new request. Only its status 40
  // keeps it from being taken for the lost order.
  posted = []
  // An earlier invitation that ran out.
  made = [{ order_people_id: 5, job_id: 7001, to_user_id: 555, order_pay_status: 40, job_info: {} }]
  vi.stubGlobal('fetch', async (address: string) => {
    const path = address.slice(address.indexOf('/api') + 4)
    posted.push(path)
    const fate = fates.shift()
    // A lost request never reaches the handler, so no order is made. An unanswered one runs it
    // first and throws afterwards, which leaves an order behind.
    const data = fate === 'lost' ? null : paths[path]!()
    if (fate) throw new TypeError('offline')
    return Response.json({ code: 200, msg: '', data })
  })
})
// The stored names would otherwise carry over and change which requests the next case sends.
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
  storage.remove('unansweredOrders')
  storage.remove('reappliedOrders')
})

async function tap() {
  // The catch is attached before the timers run, so that a failure during them is already handled.
  // A failed tap gives undefined.
  const order = requestOrderAgain(5, { list_id: 7001, list_type: 1, to_user_id: 555 }, true).catch(() => {})
  await vi.runAllTimersAsync()
  return (await order)?.order_people_id
}

const reapply = '/order/reapply_order'
const ask = '/chat/order_taking'
const look = '/my/applicationInformation'

// In the third case two looks are needed: the first finds only the old order, the second brings
// nothing new and ends the search. The next tap skips `reapply`, which is remembered as done, and
// asks again. In the last case the look itself fails, so the request stays unanswered and the next
// tap looks before it would ask.
test.each<[what: string, typeof fates, taps: (number | undefined)[], string[]]>([
  ['all is well', [], [8], [reapply, ask]],
  ['the order exists, but nobody said so', [undefined, 'unanswered'], [8], [reapply, ask, look]],
  ['the order was never asked for', [undefined, 'lost'], [undefined, 8], [reapply, ask, look, look, ask]],
  ['the old order is used up unheard', ['unanswered'], [undefined, 8], [reapply, ask]],
  [
    'the network is gone until the next tap',
    [undefined, 'unanswered', 'lost'],
    [undefined, 8],
    [reapply, ask, look, look],
  ],
])('when %s there is one order in the end', async (_, failures, taps, requests) => {
  fates = failures
  for (const order of taps) expect(await tap()).toBe(order)
  expect(posted).toEqual(requests)
  // The old invitation and exactly one new order.
  expect(made).toHaveLength(2)
  expect([storage.get('unansweredOrders'), storage.get('reappliedOrders')]).toEqual([[], []])
})

test.each([[[]], [['unanswered' as const]]])(
  'by a job-seeker post the order names the posting that the backend chose, also with %j',
  async (failures) => {
    // With no failure the posting comes from the answer itself; after a lost one it comes from the
    // `job_id` of the order found in the list.
    fates = failures
    const order = requestOrder({ list_id: 31, list_type: 2, to_user_id: 555 }, false)
    await vi.runAllTimersAsync()
    expect(await order).toMatchObject({ order_people_id: 8, list_id: 7001, list_type: 5 })
  },
)
