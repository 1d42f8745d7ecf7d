import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import type { Route } from './route'
import { goBack, openPage, pressBack, relaunch, startPages, topPage } from './stack'

const routes: Record<string, Omit<Route, 'load'>> = {
  '/home': { tab: true },
  '/form': {},
  '/chooser': {},
  '/notice': { dialog: true },
}

test('a notice stays until it is read, and an inner page that stands alone gives way to Home', async () => {
  const quit = vi.fn()
  const view = () => null
  await startPages(createApp(view), document.body.appendChild(document.createElement('main')), {
    findRoute: (path) => routes[path] && { ...routes[path], load: async () => ({ default: view }) },
    home: '/home',
    quit,
  })
  const notices = () => document.querySelectorAll('.page.dialog:not([hidden])').length

  await relaunch('/form')
  await openPage('/chooser')
  await openPage('/notice')
  await goBack()
  expect([topPage()?.path, notices()], 'the page below is done').toEqual(['/form', 1])

  for (const path of ['/form', '/home']) {
    expect(pressBack()).toBe(true)
    await vi.waitFor(() => expect([topPage()?.path, notices()]).toEqual([path, 0]))
  }
  expect(quit).not.toHaveBeenCalled()
  expect(pressBack()).toBe(false)
  expect(quit).toHaveBeenCalledOnce()
})
