import { expect, test, vi } from 'vitest'
import { takeOnce } from './takeOnce'

test('what is sent again after a lost answer has the same name, and the next one another', async () => {
  const names: string[] = []
  let lost = true
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    names.push(JSON.parse(body).request_id)
    if (lost) throw new TypeError('offline')
    return new Response('{"code":1,"msg":"","data":{"is_sub":1}}')
  })
  const tap = (isOn: 0 | 1) => takeOnce('/home/update_sub_user', { sub_user_id: 3 }, isOn).catch(() => {})
  await tap(0)
  lost = false
  await tap(0)
  await tap(1)
  await tap(0)
  vi.unstubAllGlobals()
  expect(names[1]).toBe(names[0])
  expect(new Set(names).size).toBe(3)
})
