/*
 * Runs a step through both helpers while the mocked sign-in check changes the front page, and
 * counts how often the step is called.
 */
import { expect, test, vi } from 'vitest'
import { whenSignedIn, whenSignedInHere } from './whenSignedIn'

const road = vi.hoisted(() => ({ page: 'job' }))
vi.mock('@/runtime/stack', () => ({ topPage: () => road.page }))
vi.mock('@/app/checkToken', () => ({
  async checkToken() {
    // Only `job` is left during the check; `machine` stays in front, so `isHere` still holds
    // there.
    road.page = road.page === 'job' ? 'another job' : road.page
    return true
  },
}))

test.each([
  ['a step goes on', whenSignedIn, 'job', 1],
  ['a call is dropped', whenSignedInHere, 'job', 0],
  ['a call goes on where nobody has left', whenSignedInHere, 'machine', 1],
])('%s after the check', async (_what, whenReady, page, times) => {
  road.page = page
  const step = vi.fn()
  await whenReady(step)
  expect(step).toHaveBeenCalledTimes(times)
})
