// @vitest-environment node
import { successCode, type Api, type JobReleaseBody } from '@contract'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Table } from './table'
import { boss, startBackend, worker } from './testing'

let backend: Awaited<ReturnType<typeof startBackend>>
// Only Date stands still. Timers such as setTimeout stay real, so waiting for an answer still
// works.
beforeEach(async () => {
  // Otherwise users would have been seen later the second time.
  vi.useFakeTimers({ toFake: ['Date'] })
  backend = await startBackend()
})
// Gives the real Date back, so that the frozen one doesn't outlast its test.
afterEach(() => vi.useRealTimers())

/** What the backend knows, by table. */
const known = () =>
  Object.entries(backend.store).flatMap(([name, table]) =>
    table instanceof Table ? [`${name} ${JSON.stringify((table as Table<{ id: number }>).all)}`] : [],
  )
/** The tables that a request changes. */
async function changedBy(request: () => Promise<unknown>) {
  // The snapshot is text, so rows that the request changes in place can't change it, too.
  const before = known()
  await request()
  // Both snapshots list the tables in the same order, so they compare by place. The name is what
  // stands before the first space.
  return known().flatMap((table, place) => (table === before[place] ? [] : table.split(' ', 1)))
}
/**
 * Throws when the user has no row in the table.
 */
const own = <Row extends { id: number; userId: number }>(table: Table<Row>, userId: number) =>
  table.find((row) => row.userId === userId)!.id

/**
 * Makes an edit out of the posting as the backend tells it. The job stands at index 110 of an
 * otherwise empty array, the same number as work_id.
 */
async function edited() {
  const id = own(backend.store.postings, boss)
  const { jobs: job, ...info } = await backend.get('/zp/get_zp_info', { zp_id: id }, boss)
  const jobs: JobReleaseBody['jobs'] = []
  jobs[110] = job!
  return { ...info, jobs, id: String(id), work_id: '110', title: '', release_type: 1, gyq_ids: '' }
}

/**
 * A union with one tuple for each path, so that a path is checked as a literal of the contract.
 */
type Case = { [P in keyof Api]: [path: P, as: number, body: () => object | Promise<object>] }[keyof Api]

test.each<Case>([
  ['/zp/edit_zp_info', boss, edited],
  ['/user/del_job', worker, () => ({ job_id: own(backend.store.seekerPosts, worker) })],
  ['/user/del_user_project', worker, () => ({ pj_id: own(backend.store.projects, worker) })],
  ['/my/newUsersGetPoints', worker, () => ({})],
  ['/gyq/join_personal_gyq', worker, () => ({ gyq_id: 2 })],
])('%s that is sent again after a lost answer succeeds and changes nothing more', async (path, as, body) => {
  // Built once for both sendings: after the first, the row may be gone, and looking it up again
  // would find another or throw.
  const request = await body()
  const send = async () => {
    const { code, msg } = await backend.ask(path, request as never, as)
    expect(code, msg).toBe(successCode(path))
  }
  // The first sending has to change something, or the second would prove nothing.
  expect(await changedBy(send)).not.toEqual([])
  expect(await changedBy(send)).toEqual([])
})
