// @vitest-environment node
import type { JobInfoList } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import type { Posting } from '../jobs/records'
import { boss, startBackend, worker } from '../testing'
import { hiddenAddress, hideUpload } from '../uploads'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

// The last column is the code expected for readers other than the owner. The boss owns the posting
// and must get 200 in every case, drafts and deleted postings included.
test.each<[string, Partial<Posting>, others: number]>([
  ['an open posting', { state: 1 }, 200],
  ['a closed posting', { state: 2 }, 200],
  ['a draft', { state: 0 }, 0],
  ['a deleted posting', { state: 2, deleted: true }, 0],
])('who reads %s', async (_, state, others) => {
  const { store, ask } = backend
  const id = store.postings.find(({ userId }) => userId === boss)!.id
  // Changes the stored posting directly, so states are covered that the seeded data may not
  // contain.
  Object.assign(store.postings.get(id)!, state)
  const codes = []
  for (const reader of [boss, worker, undefined]) codes.push((await ask('/zp/detail', { id }, reader)).code)
  expect(codes).toEqual([200, others, others])
})

test('a hidden upload is served with a pass of its own for some minutes', async () => {
  const { server, store } = backend
  const upload = (name: string) =>
    store.uploads.add({
      url: `/uploads/${name}.png`,
      userId: worker,
      type: 'image/png',
      content: Buffer.of(1),
    })
  const card = upload('card')
  const other = upload('other')
  const status = async (url: string) => (await server.inject({ url })).statusCode
  // Before it is hidden, the upload is served at its plain address. This shows that the later 404
  // comes from hiding it.
  expect(await status(card.url)).toBe(200)

  // The card belongs to the worker, so the boss must not be able to hide it.
  expect(() => hideUpload(store, store.users.get(boss)!, card.url)).toThrow()
  for (const { url } of [card, other])
    hideUpload(store, store.users.get(worker)!, `http://town${url}?pass=old`)
  const shown = hiddenAddress(store, card.url)
  // Puts the pass made for the other upload on the address of the card. Both uploads are hidden,
  // so the 404 below shows that a pass counts for its own upload only.
  const foreign = hiddenAddress(store, other.url).replace(other.url, card.url)
  expect([await status(card.url), await status(foreign), await status(shown)]).toEqual([404, 404, 200])
  // Moves the store's clock one hour ahead, 3,600,000 milliseconds, and the address that was just
  // served stops working.
  store.clockOffset = 3_600_000
  expect(await status(shown)).toBe(404)
})

test('record pages leave out what was viewed in the other role', async () => {
  const { store, get } = backend
  const rows = async (type: 2 | 3) => (await get('/my/contact_history', { type, page: 1 }, boss)).length
  for (const { id } of store.views.all) store.views.remove(id)
  const view = (userId: number, ownerId: number, listType: 'zp' | 'qz') =>
    store.views.add({ userId, ownerId, listType, listId: 1, at: store.now() })
  // The boss looks at a 'zp' entry and the worker at a 'qz' entry of the boss. Both views involve
  // the boss, yet neither may show up in his two pages.
  view(boss, 3, 'zp')
  view(worker, boss, 'qz')
  expect([await rows(2), await rows(3)]).toEqual([0, 0])
  // The same pairs with the list types swapped. Now each page gains exactly one row, so the zeros
  // above were due to the role and not to the people.
  view(boss, worker, 'qz')
  view(worker, boss, 'zp')
  expect([await rows(2), await rows(3)]).toEqual([1, 1])
})

test('a fee that is switched off asks for nothing', async () => {
  const { store, ask, get } = backend
  const id = store.postings.find(({ userId, isFee }) => userId === boss && !isFee)!.id
  const loaded = await get('/zp/get_zp_info', { zp_id: id }, boss)
  const jobs: JobInfoList = []
  // The jobs are placed at the index of their work type id, which leaves the lower places of the
  // array empty.
  jobs[Number(loaded.work_id)] = loaded.jobs!
  // Sends the loaded posting back with a few fields fixed. The fee argument is spread after the
  // fee defaults, so it overrides them, but before the id and the jobs, which it can't change.
  const save = async (fee: object) =>
    (
      await ask(
        '/zp/edit_zp_info',
        {
          ...loaded,
          fee_type: 1,
          job_tag_id: '',
          fee_ceil: '',
          ...fee,
          id,
          work_id: String(loaded.work_id),
          eng: [],
          jobs,
          title: '',
          release_type: 1,
          gyq_ids: '',
        },
        boss,
      )
    ).code
  // With is_fee at 0 the posting is saved although other fee fields are filled in. With is_fee at
  // 1 the fee of 0.001 is refused, so the fields are checked when the switch is on.
  expect(await save({ is_fee: 0, fee_type: 2, fee_ceil: '500' })).toBe(200)
  expect(await save({ is_fee: 1, fee_type: 1, fee: '0.001' })).toBe(0)
})
