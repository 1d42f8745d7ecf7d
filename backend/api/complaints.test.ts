// @vitest-environment node
import type { ComplaintForm } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { move, type Move } from '../complaints/stages'
import { boss, startBackend, worker } from '../testing'

let backend: Awaited<ReturnType<typeof startBackend>>
// Started again before each test, so the helpers below read the variable when they are called and
// must not keep an earlier backend.
beforeEach(async () => {
  backend = await startBackend()
})

/** Somebody who hasn't complained about anything yet. */
const newcomer = 4

/**
 * Valid except that it has no proof: imgs stays empty so that a test can see the refusal, and
 * file() fills it in.
 */
const form: ComplaintForm = {
  type: 2,
  name: '邱福海',
  be_contact_number: '13800000071',
  project_name: '集美新城二期',
  position: '集美区诚毅大街',
  position_name: '软件园三期',
  lat: 24.61,
  lng: 118.05,
  amount: '3600.5',
  start_time: '2025-03-01',
  end_time: '2025-03-31',
  wx: '',
  contact_number: '138****0004',
  imgs: '',
  pdf_json: [],
}

/** The newcomer complains with one proof. Gives the id of the complaint. */
async function file() {
  const { get, store } = backend
  const url = '/uploads/proof.png'
  // The upload is put straight into the store under the newcomer's id, because a proof that
  // belongs to somebody else is refused.
  store.uploads.add({ url, userId: newcomer, type: 'image/png', content: Buffer.from('proof') })
  const body = { ...form, imgs: url }
  await get('/unpaid_salary/add', body, newcomer)
  // Adding answers null, so the id is read from the list, where the complaint filed last comes
  // first.
  const [row] = await get('/unpaid_salary/list', { page: 1 }, newcomer)
  return row!.id
}

/**
 * Makes the moves in order and tells for each whether it was possible.
 */
const take = (id: number, ...moves: Move[]) =>
  moves.map((by) => move(backend.store, backend.store.complaints.get(id)!, by))

test('a complaint and its proofs are for who filed it', async () => {
  const { ask, get, server } = backend
  const withoutProof = await ask('/unpaid_salary/add', form, newcomer)
  expect(withoutProof.msg).toBe('请上传证据材料')
  const foreignProof = await ask('/unpaid_salary/add', { ...form, imgs: '/uploads/contract.pdf' }, newcomer)
  expect(foreignProof.code).not.toBe(200)

  // From 1 to 31 March makes 31 days, as the first and the last day both count.
  const id = await file()
  const { imgs, ...row } = await get('/unpaid_salary/detail', { id }, newcomer)
  expect(row).toMatchObject({ user_name: '黄永福', contact_number: '138****0004', cumulative_days: 31 })
  const status = async (url: string) => (await server.inject({ url })).statusCode
  // Taking the pathname drops the query, and without it the picture can't be fetched. The full
  // address that the detail gives does open it.
  expect(await status(new URL(imgs![0]!).pathname)).toBe(404)
  expect(await status(imgs![0]!)).toBe(200)

  for (const other of [boss, worker])
    expect((await ask('/unpaid_salary/detail', { id }, other)).msg).toContain('不存在')
})

test('a scheme is answered once, and only the wages solve a complaint', async () => {
  const { ask, get, store } = backend
  const id = await file()
  const answer = async (status: 1 | 2) =>
    (await ask('/unpaid_salary/confirm_scheme_nr_feedback', { complaint_id: id, status }, newcomer)).code
  const look = async () => {
    const { status } = await get('/unpaid_salary/detail', { id }, newcomer)
    const steps = await get('/unpaid_salary/progress_info', { complaint_id: id }, newcomer)
    return [status, steps.length, steps.at(-1)]
  }
  // A scheme can't come before the review, and a second review does nothing, hence false, true,
  // false, true.
  expect(take(id, 'scheme', 'review', 'review', 'pass')).toEqual([false, true, false, true])
  // The complaint has passed its review but has no scheme yet, so there is nothing to accept.
  expect(await answer(1)).not.toBe(200)
  take(id, 'scheme')
  expect(await look()).toMatchObject([3, 3, { state: 0, is_approval: 1, deadline: /^\d{4}/ }])

  expect(await answer(1)).toBe(200)
  expect(await answer(2)).not.toBe(200)
  // Accepting changes the last step and adds none: there are still three, and state stays 0. The
  // payment below brings the fourth step and state 1.
  expect(await look()).toMatchObject([2, 3, { state: 0, step_status: 4 }])

  take(id, 'paid')
  expect(await look()).toMatchObject([4, 4, { state: 1 }])
  expect(store.notices.filter(({ userId }) => userId === newcomer).length).toBeGreaterThan(3)
})

test('every state of a complaint shows in the town', async () => {
  // The order is checked too, and the list goes by filing time, so a change to when the worker's
  // complaints were filed can break this.
  const rows = await backend.get('/unpaid_salary/list', { page: 1 }, worker)
  expect(rows.map(({ status }) => status)).toEqual([0, 1, 2, 3, 4, 5, 6, 7])
})
