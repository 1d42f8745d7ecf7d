// @vitest-environment node
import { expect, test } from 'vitest'
import type { Order } from '../orders/records'
import { boss, startBackend, worker } from '../testing'

const scores = (score: string) => ({
  rate_score: score,
  professional_competence: score,
  attitude_at_work: score,
  efficiency_of_attendance: score,
  abide_by_the_law: score,
  comments: '准时到场',
  imgs: '',
})

test('who has worked for somebody is rated, each job once, and the average follows', async () => {
  const { store, ask, get } = await startBackend()
  const stranger = 44
  // The score defaults to the lowest valid one, so a refusal with it isn't due to the score
  // itself.
  const rate = (rate_user_id: number, score = '0.5') =>
    ask('/user/rate_user_score', { type: 1, rate_user_id, ...scores(score) }, boss)

  expect((await rate(stranger)).msg).toBe('接单成功后才能评价')
  const jobs = store.orders.filter(({ bossId }) => bossId === boss)
  const hasBegun = ({ id }: Order) =>
    store.entryCertificates.find(({ orderId }) => orderId === id)?.state === 1
  // Picks a job whose worker has no other job with this boss. Otherwise a second job between the
  // same two could decide whether the rating is allowed, and the expectations below would be
  // ambiguous.
  const onlyJob = (wanted: (order: Order) => boolean) =>
    jobs.find(
      (job) => wanted(job) && jobs.every((other) => other === job || other.workerId !== job.workerId),
    )!
  const job = onlyJob(hasBegun)
  // This worker's job is still waiting, so even a valid score of 5 is refused with the same
  // message as for the stranger.
  const early = onlyJob(({ step }) => step === 'waiting')
  expect((await rate(early.workerId, '5')).msg).toBe('接单成功后才能评价')
  // He has left meanwhile.
  job.step = 'cancelled'
  // The count is taken before any rating of this worker is tried, because the seeded data may
  // already hold some.
  const before = (await get('/my/rating_details', { type: 1, user_id: job.workerId })).reviews_number
  // 0.3 lies below the lowest score of 0.5 and is refused without being stored. That is why 1.5
  // succeeds next, and why the count further down grows by one and not by two.
  expect((await rate(job.workerId, '0.3')).code).toBe(0)
  expect((await rate(job.workerId, '1.5')).code).toBe(200)
  expect((await rate(job.workerId, '5')).msg).toBe('您已经评价过了')

  const mine = { type: 1, to_user_id: job.workerId } as const
  // The rating reads back as 1.5, so the refused second attempt with 5 hasn't replaced it.
  expect((await get('/user/score_info', mine, boss)).rate_score).toBe(1.5)
  const after = await get('/my/rating_details', { type: 1, user_id: job.workerId })
  expect(after.reviews_number).toBe(before + 1)
  const { list } = await get('/my/rating_list', { type: 1, page: 1, user_id: job.workerId })
  // The new rating must come first in the list. Its score is a string here, while score_info gives
  // a number.
  expect(list[0]).toMatchObject({ rate_score: '1.5', rate_score_view: '较差', to_user_id: boss })
})

test('of two jobs for the same boss the one that was named is rated', async () => {
  const { store, ask, get } = await startBackend()
  const job = store.orders.find(({ bossId, workerId }) => bossId === boss && workerId === worker)!
  // Both copies keep the boss and the worker of the found job. The undefined id lets the store
  // assign a new one, so the copies differ in their ids and only the named order can tell them
  // apart.
  const [earlier, later] = [1, 2].map(() => store.orders.add({ ...job, id: undefined, step: 'taken' }).id)
  const rate = (order_people_id: number) =>
    ask('/user/rate_user_score', { type: 1, rate_user_id: worker, order_people_id, ...scores('4') }, boss)
  const isRated = async (order_people_id: number) =>
    (await get('/order/get_order_details', { order_people_id }, boss)).is_scoring

  expect((await rate(earlier!)).code).toBe(200)
  // Rating the first copy must leave the second one open, although the same two people are
  // involved.
  expect([await isRated(earlier!), await isRated(later!)]).toEqual([1, 0])
  expect((await rate(earlier!)).msg).toBe('您已经评价过了')
})

test('a customer rates his own order, a member a circle', async () => {
  const { store, ask, get } = await startBackend()
  const bought = await get('/device/trade_list', { page: 1, trade_type: 2 }, boss)
  // Needs a finished purchase that hasn't been rated yet, or the boss's own attempt below would
  // fail for another reason.
  const { order_people_id } = bought.find(
    ({ tradeStatus, is_evaluation }) => tradeStatus === 2 && is_evaluation === 0,
  )!
  const machine = (as: number) => ask('/device/scoring_process', { order_people_id, ...scores('4') }, as)
  expect((await machine(worker)).msg).toBe('订单不存在')
  expect((await machine(boss)).code).toBe(200)

  // A circle that the worker hasn't joined, so that membership is what the refusal is about.
  const outside = store.circles.find(
    ({ id }) => !store.memberships.find(({ circleId, userId }) => circleId === id && userId === worker),
  )!
  expect((await ask('/gyq/add_gyq_rate', { gyq_id: outside.id, ...scores('4') }, worker)).msg).toBe(
    '加入圈子后才能评价',
  )
  const own = store.circles.find(({ ownerId }) => ownerId === boss)!
  expect((await ask('/gyq/add_gyq_rate', { gyq_id: own.id, ...scores('5') }, boss)).msg).toBe(
    '不能评价自己的圈子',
  )
})
