/*
 * Mounts a small component as the card of order 5 and moves fake time on, to see how its countdown
 * lasts and ends. The mocked backend gives whatever `answer` holds at the moment of the call.
 * `late` collects the orders that were reported as over, so the deadline and that report can be
 * compared.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick, shallowReactive } from 'vue'
import { useDeadline } from './useDeadline'
import { useLive } from './useLive'

/** What the backend says of an order that waits for its answer. */
let answer: { status: number; order_time_remaining: number }
// Copies the answer for each call, so a card never holds the object of the test itself.
vi.mock('@/request/api', () => ({ apiPost: async () => ({ code: 200, msg: '', data: { ...answer } }) }))

const chat = shallowReactive({ news: 0 })
vi.mock('./useMessages', () => ({ useChat: () => chat }))
const late = new Set<unknown>()
const timeUp = (id: unknown, isOver: boolean) => (isOver ? late.add(id) : late.delete(id))
vi.mock('./dealings', () => ({ useDealings: () => ({ job: { timeUp } }) }))

/** A card of the order, until it is scrolled away. */
async function showCard() {
  let deadline!: ReturnType<typeof useDeadline>
  const app = createApp({
    setup() {
      const { state, left } = useLive('/chat/get_orderpeople_status', { order_people_id: 5 })
      // Any status but 0 gives undefined: the order no longer waits, so it has no deadline.
      deadline = useDeadline(5, () =>
        state.value?.status === 0 ? left(state.value.order_time_remaining) : undefined,
      )
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  // Lets the first request settle before the test looks.
  await vi.advanceTimersByTimeAsync(200)
  return { deadline, scrollAway: () => app.unmount() }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('the time of an order goes on while its card is away, and is over until the backend says otherwise', async () => {
  answer = { status: 0, order_time_remaining: 100 }
  const first = await showCard()
  expect(first.deadline.seconds.value).toBe(100)
  first.scrollAway()
  await vi.advanceTimersByTimeAsync(60_000)
  const { deadline } = await showCard()
  // The backend still says 100, so 100 - 60 = 40 can only come from the first reading.
  expect(deadline.seconds.value).toBe(40)

  const states: [typeof answer, isOver: boolean][] = [
    [{ status: 0, order_time_remaining: 0 }, true],
    [{ status: 0, order_time_remaining: 30 }, false],
    [{ status: 0, order_time_remaining: 0 }, true],
    [{ status: 1, order_time_remaining: 0 }, false],
  ]
  // Outlasts the 40 seconds left, so the rounds start with the time run out.
  await vi.advanceTimersByTimeAsync(42_000)
  for (const [next, isOver] of states) {
    answer = next
    deadline.end()
    // Over at once, before the answer is in.
    expect(deadline.isOver.value).toBe(true)
    await vi.advanceTimersByTimeAsync(0)
    await nextTick()
    // The deadline and the report must agree after each answer: over with 0 left, open again with
    // 30 left or with another status.
    expect([deadline.isOver.value, late.has(5)]).toEqual([isOver, isOver])
    // Outlasts the 30 seconds that one of the answers grants, before the next round ends it again.
    await vi.advanceTimersByTimeAsync(32_000)
  }
})
