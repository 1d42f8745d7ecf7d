/*
 * Taps the same request three times against a stubbed `fetch`, the first time without an answer,
 * and compares the names sent.
 */
import { expect, test, vi } from 'vitest'
import { takeOnce } from './takeOnce'

test('what is sent again after a lost answer has the same name, and the next one another', async () => {
  const names: string[] = []
  let lost = true
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    names.push(JSON.parse(body).request_id)
    if (lost) throw new TypeError('offline')
    return new Response('{"code":200,"msg":"","data":null}')
  })
  const tap = () => takeOnce('/my/add_bank_card', {} as never).catch(() => {})
  await tap()
  lost = false
  await tap()
  await tap()
  vi.unstubAllGlobals()
  // The first tap sends twice, so index 2 is the second tap.
  expect(names[2]).toBe(names[0])
  expect(new Set(names).size).toBe(2)
})
