/*
 * Leads one app through a tap that is taken back, tabs that overtake each other, a dialog that
 * outlives the page below it, and the back key until the app is left. The steps share one stack,
 * so each relies on what the one before left open.
 */
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import { hideLoading, showLoading } from './feedback'
import type { Route } from './route'
import { goBack, openPage, pressBack, relaunch, startPages, switchTab, topPage } from './stack'

const routes: Record<string, Omit<Route, 'load'>> = {
  '/home': { tab: true },
  '/my': { tab: true },
  '/form': {},
  '/chooser': {},
  '/notice': { dialog: true },
}

test('a notice stays until it is read, and an inner page that stands alone gives way to Home', async () => {
  const quit = vi.fn()
  const view = () => null
  const load = vi.fn(async () => ({ default: view }))
  await startPages(createApp(view), document.body.appendChild(document.createElement('main')), {
    // A fresh `load` at each lookup misses the cache of loaded code, so every newly drawn page
    // adds a call: the start, the relaunch, then the chooser as the third.
    findRoute: (path) => routes[path] && { ...routes[path], load: () => load() },
    home: '/home',
    quit,
  })
  const notices = () => document.querySelectorAll('.page.dialog:not([hidden])').length

  await relaunch('/home')
  let arrive = () => {}
  // Holds the code back until `arrive` is called, so that the back key can be pressed meanwhile.
  load.mockImplementationOnce(() => new Promise((done) => (arrive = () => done({ default: view }))))
  const opened = openPage('/chooser')
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(3))
  expect(pressBack(), 'takes the tap back whose page is still loading').toBe(true)
  arrive()
  expect([await opened, topPage()?.path]).toEqual([false, '/home'])

  load.mockImplementationOnce(() => new Promise((done) => (arrive = () => done({ default: view }))))
  const switched = switchTab('/my')
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(4))
  // Home is still alive as a tab and needs no loading, so it overtakes the other one.
  await switchTab('/home')
  arrive()
  await switched
  expect(topPage()?.path, 'the tab that was tapped last shows').toBe('/home')

  await relaunch('/form')
  await openPage('/chooser')
  await openPage('/notice')
  await goBack()
  expect([topPage()?.path, notices()], 'the page below is done').toEqual(['/form', 1])

  const cancel = vi.fn()
  showLoading('', { mask: true, cancel })
  // The mask came after the notice and lies higher, so the key reaches `cancel` and leaves the
  // notice open.
  pressBack()
  expect([cancel.mock.calls.length, notices()], 'a wait can be given up').toEqual([1, 1])
  hideLoading()

  // The first press closes only the notice; the second finds the form alone and brings Home in its
  // place.
  for (const path of ['/form', '/home']) {
    expect(pressBack()).toBe(true)
    await vi.waitFor(() => expect([topPage()?.path, notices()]).toEqual([path, 0]))
  }
  expect(quit).not.toHaveBeenCalled()
  expect(pressBack()).toBe(false)
  expect(quit).toHaveBeenCalledOnce()
})
