import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import { emit } from '@/runtime/events'
import { goBack, startPages } from '@/runtime/stack'
import { usePageAnswer } from './usePageAnswer'

declare global {
  interface AppEvents {
    picked: string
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
  await startPages(createApp(view), document.body.appendChild(document.createElement('main')), {
    findRoute: (path) => ({
      tab: path === '/opener' || undefined,
      load: async () => ({ default: path === '/opener' ? opener : view }),
    }),
    home: '/opener',
    quit: () => {},
  })
  const take = vi.fn()
  await openFor('/picker', 'picked', take)
  emit('picked', 'before')
  await goBack()
  await openFor('/picker', 'picked', take)
  await goBack()
  emit('picked', 'after')
  await openFor('/picker', 'picked', take)
  await goBack()
  await new Promise((done) => setTimeout(done, 50))
  emit('picked', 'for somebody else')
  expect(take.mock.calls).toEqual([['before'], ['after']])
})
