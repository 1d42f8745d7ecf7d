/*
 * Runs `useDetail` outside a component against a mocked page, page stack and toast, and checks how
 * refusals end. Each test feeds it answers in order, waits for the first reading through
 * `page.complete`, then reads again by `load`. The mocks share one hoisted object, which tells
 * whether the page was left and the user told.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { useDetail } from './useDetail'

/**
 * `vi.mock` factories are moved above the imports, so what they use has to be made by
 * `vi.hoisted`.
 */
const road = vi.hoisted(() => {
  const page: { fail: () => void; complete?: Promise<boolean> } = { fail: vi.fn() }
  return { page, pages: [{}, page], goBack: vi.fn(), toast: vi.fn() }
})
vi.mock('@/runtime/stack', () => ({
  goBack: road.goBack,
  switchTab: vi.fn(),
  openPages: () => road.pages,
  topPage: () => road.pages.at(-1),
}))
vi.mock('@/runtime/page', () => ({ usePage: () => road.page, onEvent: vi.fn() }))
vi.mock('@/runtime/feedback', () => ({ toast: road.toast }))
vi.mock('@/runtime/secondChance', () => ({ onSecondChance: vi.fn() }))

const record = { code: 200, msg: '', data: { title: '招木工' } }
const refusal = { code: 0, msg: '操作频繁，请稍后再试', data: undefined as never }

beforeEach(() => {
  vi.clearAllMocks()
  // A covered case puts another array here, which clearing the mocks doesn't undo.
  road.pages = [{}, road.page]
})

test.each([
  { when: 'the first reading', answers: [refusal], told: 1, left: 1 },
  { when: 'a later one', answers: [record, refusal], told: 1, left: 0 },
  { when: 'a later one under another page', answers: [record, refusal], covered: true, told: 0, left: 0 },
  { when: 'a later one of what closes', answers: [record, refusal], closes: true, told: 1, left: 1 },
  { when: 'any of what stays', answers: [refusal], stays: true, told: 0, left: 0 },
])('a refusal of $when', async ({ answers, covered, told, left, ...options }) => {
  let count = 0
  // `told` counts toasts here; it is kept out of the options, where it would be a duration.
  const { detail, load } = useDetail(async () => answers[count++]!, options)
  await road.page.complete
  if (covered) road.pages = [...road.pages, {}]
  if (answers[1]) expect(await load()).toBe(false)
  await vi.waitFor(() => expect(road.goBack).toHaveBeenCalledTimes(left))
  expect(road.toast).toHaveBeenCalledTimes(told)
  expect(detail.value).toEqual(answers[0]!.data)
})

test('a reading that another one overtakes ends as that does', async () => {
  // The first record is for the reading at setup. The second goes to the overtaken `load`, which
  // still answers false as the refused one does.
  const answers = [record, record, refusal]
  const { load } = useDetail(async () => answers.shift()!)
  await road.page.complete
  expect(await Promise.all([load(), load()])).toEqual([false, false])
})
