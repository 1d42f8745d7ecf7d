/*
 * Plays lost, late and repeated answers against the steps that `openSteps` keeps, and checks which
 * cards the other side gets. The network is replaced by mocks: `order` sets what the backend says,
 * and `sent` gathers what would go out. `openSteps` starts `settleAll` as soon as it is loaded, so
 * each test imports it only after storage and the fake clock are ready. Loading it again after
 * `vi.resetModules` stands for a restart of the app.
 */
import type { ChatMessage, ChatTip } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'

const sent: ChatMessage[] = []
// Vitest lifts this call above the declaration of `sent`. That works because `sent` is read only
// when `sendCards` runs, not when the mock is made.
vi.mock('@/request/outbox', () => ({ sendCards: (...messages: ChatMessage[]) => sent.push(...messages) }))

/** How the order stands when the app asks; nothing while there is no network. */
let order: { order_status: number; entry_time: string } | undefined
/** The user's orders that wait. Their list takes a while to come. */
const waiting = [{ order_people_id: 8, job_id: 7, to_user_id: 1, job_info: { work: '木工' } }]
vi.mock('@/request/api', () => ({
  apiPost: async (path: string) => {
    if (path === '/my/applicationInformation') {
      await new Promise((done) => setTimeout(done, 1000))
      return { code: 200, msg: '', data: { list: waiting } }
    }
    if (path !== '/order/get_order_details') return { code: 200, msg: '', data: null }
    if (!order) throw new TypeError('offline')
    return { code: 200, msg: '', data: order }
  },
}))

const kinds = () =>
  sent.map(({ payload }) => (JSON.parse((payload as { data: string }).data) as ChatTip).tipType)

const notice = {
  step: 'refuseInvitation',
  place: 'page',
  context: {
    room_id: 7,
    profile: { user: { id: 2, real_name: '林志强', nickname: '' }, to_user: { id: 1 } },
  },
  order: { order_people_id: 30, is_fee: 0, fee_type: 1, fee: '0', fee_ceil: '0', msg_id: 'card' },
} as const

beforeEach(() => {
  vi.useFakeTimers()
  vi.resetModules()
  localStorage.clear()
  // `settleAll` skips steps of other users, so there must be a user for the kept ones to match.
  storage.set('userInfo', { id: 2 } as never)
  sent.length = 0
})

const refused = { order_status: 2, entry_time: '' }
const waits = { order_status: 0, entry_time: '' }
const both = ['orderFeedback', 'tipOrder']

test.each<
  [
    code: number | 'lost',
    order: typeof refused | undefined,
    ends: unknown,
    tells: string[],
    restarted: string[],
  ]
>([
  [200, undefined, 200, both, both],
  [0, undefined, 0, [], []],
  ['lost', refused, 200, both, both],
  // It arrives late, or once a fee is paid.
  ['lost', waits, 'fails', [], both],
  [220, undefined, 220, [], both],
  // Nobody knows until the app begins anew.
  ['lost', undefined, 'fails', [], both],
])(
  'a step answered with %s, of which the order then says %o, ends with %s',
  async (code, stands, ends, tells, restarted) => {
    order = stands
    const { takeAndTell } = await import('./openSteps')
    const request = vi.fn(async () => {
      if (code === 'lost') throw new TypeError('offline')
      return { code, msg: '', data: null }
    })
    // The failure is turned into a value before the clock moves. Otherwise the promise would be
    // rejected during the advance, with nobody handling it yet.
    const result = takeAndTell(notice, request).then(
      (answer) => answer?.code,
      () => 'fails',
    )
    // As long as `PATIENCE`: after a lost answer `takeAndTell` waits 5000 ms before it asks how
    // the order stands.
    await vi.advanceTimersByTimeAsync(5000)
    expect(await result).toBe(ends)
    expect(kinds()).toEqual(tells)

    order = refused
    // Fresh modules lose the `running` and `looking` maps, while the step kept in storage stays
    // and is settled once the new 5000 ms are over.
    vi.resetModules()
    await import('./openSteps')
    await vi.advanceTimersByTimeAsync(5000)
    // `sent` was not emptied in between, so two kinds here after two above mean that the restart
    // told nothing twice.
    expect(kinds()).toEqual(restarted)
    expect(request).toHaveBeenCalledTimes(1)
  },
)

test('who applies again while the app still looks for his application gets that one', async () => {
  const offer = { list_id: 7, list_type: 1, to_user_id: 1 } as const
  const application = { step: 'apply', place: 'chat', context: notice.context, offer } as const
  storage.set('openSteps', { '7/1': { user: 2, role: storage.get('roleStatus'), notice: application } })
  const { orderAndTell } = await import('./openSteps')
  // `settleAll` begins to look at 5000 ms and the mocked list takes 1000 more, so at 5500 the
  // search is still under way and `orderAndTell` waits for it.
  await vi.advanceTimersByTimeAsync(5500)
  const request = vi.fn(async () => undefined)
  const order = orderAndTell(application, request)
  await vi.advanceTimersByTimeAsync(5000)
  expect(await order).toMatchObject({ order_people_id: 8 })
  expect(request).not.toHaveBeenCalled()
  expect(kinds()).toEqual(['orderTaking', 'tipOrderReceivingApplication'])
})

test('who leaves while he applies, comes back and applies again gets the same order', async () => {
  const offer = { list_id: 7, list_type: 1, to_user_id: 1 } as const
  const application = { step: 'apply', place: 'chat', context: notice.context, offer } as const
  const { orderAndTell } = await import('./openSteps')
  const made = { ...notice.order, ...offer, job_id: 7, title: '木工' }
  const request = vi.fn(async () => {
    await new Promise((done) => setTimeout(done, 3000))
    return made
  })
  const orders = Promise.all([orderAndTell(application, request), orderAndTell(application, request)])
  await vi.advanceTimersByTimeAsync(3000)
  // Both calls have the running name `apply 7/1`, so the second gets the promise of the first, and
  // the cards go out once.
  expect(await orders).toEqual([made, made])
  expect(request).toHaveBeenCalledTimes(1)
  expect(kinds()).toEqual(['orderTaking', 'tipOrderReceivingApplication'])
})
