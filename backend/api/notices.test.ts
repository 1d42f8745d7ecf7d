// @vitest-environment node
import { expect, test } from 'vitest'
import { boss, startBackend, worker } from '../testing'

const circle = 2

test('only the owner answers who asks to join, once, and the applicant hears the outcome', async () => {
  const { ask, get } = await startBackend()
  const statuses = async () =>
    (await get('/gyq/gyq_notification', {}, worker))
      .filter(({ gyq_id }) => gyq_id === circle)
      .map(({ status }) => status)

  expect((await ask('/gyq/join_personal_gyq', { gyq_id: circle }, worker)).code).toBe(200)
  expect((await ask('/gyq/join_personal_gyq', { gyq_id: circle }, worker)).code).not.toBe(200)
  expect((await statuses())[0]).toBe(6)

  const [request] = await get('/gyq/join_gyq_list', {}, boss)
  const answer = { gyq_id: circle, user_id: worker, notice_id: request!.id }
  expect((await ask('/gyq/agree_join_personal_gyq', answer, worker)).msg).toBe('只有圈主可以处理申请')
  expect((await ask('/gyq/agree_join_personal_gyq', answer, boss)).code).toBe(200)
  expect((await ask('/gyq/reject_join_personal_gyq', answer, boss)).msg).toBe('该申请已处理')
  expect(await statuses()).toEqual([5, 1])
})

test('a user reads and deletes his own notices only', async () => {
  const { ask, get } = await startBackend()
  const count = async () => (await get('/my/getTheRedDotRead', {}, boss)).service
  const before = await count()
  const id = (await get('/my/service_notice_list', { type: 'all', page: 1 }, boss))[0]!.id
  await ask('/my/set_read_by_id', { id }, worker)
  expect((await ask('/my/deletion_notice', { id }, worker)).code).not.toBe(200)
  expect(await count()).toBe(before)
  await ask('/my/set_read_by_id', { id }, boss)
  expect(await count()).toBe(before! - 1)
})
