/*
 * Drives `usePageAnswer` with real pages and events: an opener opens a picker three times, and the
 * picker's answer comes before the return, right after it, or too late. What `take` was called
 * with shows which answers were heard.
 */
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import { emit } from '@/runtime/events'
import { onEvent, usePage } from '@/runtime/page'
import { goBack, startPages } from '@/runtime/stack'
import { usePageAnswer } from './usePageAnswer'

declare global {
  interface AppEvents {
    picked: string
    marked: string
  }
}

test('a page may answer before or after it has closed, but not once its opener has gone on', async () => {
  let openFor!: ReturnType<typeof usePageAnswer>
  const view = () => null
  const opener = {
    setup() {
      openFor = usePageAnswer()
      return view
    },
  }
  const marked: unknown[] = []
  const picker = {
    setup() {
      const page = usePage()
      // Notes whether the page was still hidden when the handed-over event reached it.
      onEvent('marked', (text) => marked.push([text, page.element!.hidden]))
      return view
    },
  }
  await startPages(createApp(view), document.body.appendChild(document.createElement('main')), {
    findRoute: (path) => ({
      tab: path === '/opener' || undefined,
      load: async () => ({ default: path === '/opener' ? opener : picker }),
    }),
    home: '/opener',
    quit: () => {},
  })
  const take = vi.fn()
  await openFor('/picker', 'picked', take, { marked: 'to begin with' })
  expect(marked, 'it is there before the page shows').toEqual([['to begin with', true]])
  emit('picked', 'before')
  await goBack()
  await openFor('/picker', 'picked', take)
  await goBack()
  // Still heard: the opener stops listening in a timeout after it shows, not at once.
  emit('picked', 'after')
  await openFor('/picker', 'picked', take)
  await goBack()
  // Lets that timeout run, so the listener of the third opening is gone before the next event.
  await new Promise((done) => setTimeout(done, 50))
  emit('picked', 'for somebody else')
  expect(take.mock.calls).toEqual([['before'], ['after']])
})
