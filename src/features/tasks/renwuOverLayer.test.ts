/*
 * Mounts the overlay in a detached element and clicks its claim button while `fetch` is stubbed to
 * fail, once by a refusal and once by a rejected request. Either way the button must become usable
 * again and a toast must tell why.
 */
import { createApp, h, nextTick, shallowRef } from 'vue'
import { afterEach, expect, test, vi } from 'vitest'
import { currentToast } from '@/runtime/feedback'
import renwuOverLayer from './renwuOverLayer.vue'

afterEach(() => vi.unstubAllGlobals())

test.each([
  [
    'refuses',
    () => Promise.resolve(Response.json({ code: 0, msg: '任务还没有完成', data: null })),
    '任务还没有完成',
  ],
  ['cannot be reached', () => Promise.reject(new Error('offline')), '领取失败，请稍后再试'],
])('points can be claimed again when the backend %s', async (_name, fetch, text) => {
  vi.stubGlobal('fetch', fetch)
  const overlay = shallowRef<InstanceType<typeof renwuOverLayer>>()
  const page = document.createElement('div')
  createApp(() => h(renwuOverLayer, { ref: overlay, taskId: 1 })).mount(page)
  overlay.value!.showRenWuLayer = true
  await nextTick()
  const button = page.querySelector('button')!
  button.click()
  await nextTick()
  // One tick after the click the button is already locked, before the answer is handled.
  expect([button.textContent, button.disabled]).toEqual(['已收下', true])
  // The failure arrives some promises later, so this polls instead of counting ticks.
  await vi.waitFor(() => expect([button.textContent, button.disabled]).toEqual(['立即收下', false]))
  expect(currentToast.value?.text).toBe(text)
})
