/*
 * Checks that a page whose child throws while drawing shows the failure notice instead, and that
 * its button draws the page again, sheets included.
 */
import { createApp, h, nextTick, shallowRef, Teleport } from 'vue'
import { expect, test, vi } from 'vitest'
import { handleError, Page, usePage } from './page'

test('a page that breaks while it is drawn anew says so, and begins again at a tap', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const names = shallowRef<string[] | undefined>(['张师傅'])
  const list = { render: () => h('p', names.value!.join()) }
  // Sheets lie in the body of their page, behind what the page draws there itself.
  const view = {
    setup: () => ({ to: usePage().body }),
    render: ({ to }: { to: HTMLElement }) => [
      h(list),
      ...['筛选', '排序'].map((sheet) => h(Teleport, { to }, h('i', sheet))),
    ],
  }
  const app = createApp(view)
  app.config.errorHandler = handleError
  const page = new Page('/list', { load: async () => ({ default: view }) })
  page.draw(view, document.body, app._context)

  // The child now throws at `names.value!.join()`, which reaches `page.fail` through
  // `handleError`.
  names.value = undefined
  // `fail` puts up the notice in a microtask queued during the redraw, hence the second wait.
  await nextTick()
  await nextTick()
  expect(page.body.textContent).toContain('页面加载失败，请稍后重试')

  // The data must be back before the tap: retrying draws at once, so nothing is awaited
  // afterwards.
  names.value = ['李师傅']
  page.body.querySelector<HTMLElement>('.page-failure button')!.click()
  expect(page.body.textContent).toBe('李师傅筛选排序')
})
