/*
 * Runs Home in a real page stack against a stubbed `fetch` and compares which lists and menus it
 * asks for as the role changes, the tab is left and the end of a list is reached. The steps build
 * on each other: each call of `asks` empties the record, so an expectation covers just what
 * happened since the one before.
 */
import { createApp, h } from 'vue'
import { expect, test, vi } from 'vitest'
import { emit } from '@/runtime/events'
import { pressBack, startPages, switchTab, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import Home from './index.vue'

const asked: string[] = []
/** The backend knows full pages of jobs and one job seeker. */
const answer = (path: string, page: number) =>
  Array.from({ length: path.startsWith('/zp') ? 10 : 1 }, (_, i) => ({
    id: page * 10 + i,
    job_tag: [],
    work: '木工',
  }))
vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
  const path = url.split('/api')[1]!
  const { page } = JSON.parse(body) as { page: number }
  // Paged requests are noted with their number, as in "/zp/get_list_v2 1"; the others by path
  // alone.
  asked.push(page ? `${path} ${page}` : path)
  return Response.json(page ? { code: 200, data: answer(path, page) } : { code: 0, msg: '' })
})

const menus = '/tool/get_wxapp_menu'
/** The lists and menus that were asked for since the last call. */
async function asks() {
  // Gives the requests that a step sets off, some of them after others, time to be recorded.
  await new Promise((done) => setTimeout(done, 50))
  return asked.splice(0).filter((path) => path.includes('get_list') || path === menus)
}

test('Home keeps up with the user', async () => {
  const quit = vi.fn()
  const pages = document.body.appendChild(document.createElement('main'))
  const other = { render: () => h('p') }
  await startPages(createApp(other), pages, {
    findRoute: (path) => ({ tab: true, load: async () => ({ default: path === '/home' ? Home : other }) }),
    home: '/home',
    quit,
  })
  expect(await asks(), 'at the start').toEqual(['/zp/get_list_v2 1', menus])

  storage.set('roleStatus', 1)
  // Both events follow one sign-in, yet the list may be asked for just once.
  emit('refresh', 'ok')
  emit('login_before', { msg: '' })
  expect(await asks(), 'after a boss has signed in').toEqual(['/qz/get_list_v2 1', menus])
  topPage()!.run('reachBottom')
  expect(await asks(), 'at the end of a short page').toEqual(['/qz/get_list_v2 2'])

  await switchTab('/other')
  // The role changes without an event while another tab shows, so Home has to notice it on its
  // return.
  storage.set('roleStatus', 2)
  await switchTab('/home')
  expect(await asks(), 'back in the role of a worker').toEqual(['/zp/get_list_v2 1', menus])
  topPage()!.run('reachBottom')
  expect(await asks(), 'at the end of a full page').toEqual(['/zp/get_list_v2 2'])

  // The first press at the home tab must not quit; the second does.
  pressBack()
  expect(quit).not.toHaveBeenCalled()
  pressBack()
  expect(quit).toHaveBeenCalledOnce()
})
