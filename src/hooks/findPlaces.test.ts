/*
 * Checks the search for places as a phone does it, with the device flag mocked to true and `fetch`
 * answering by pathname from a fixed table.
 */
import { expect, test, vi } from 'vitest'
import { findPlaces } from './findPlaces'

vi.mock('@/phone/device', async (load) => ({ ...(await load<object>()), onPhone: true }))

const answers: Record<string, unknown> = {
  '/api/address/geocoder': { address: '银江路1号', formatted_addresses: { recommend: '集美学村' } },
  '/api/my/getNearbylAddressList': [
    { name: '集美学村', address: '银江路', latitude: 24.5, longitude: 118.1 },
    { name: '大社', address: '尚南路', latitude: 24.6, longitude: 118.1 },
  ],
}
vi.stubGlobal('fetch', async (address: string) =>
  Response.json({ code: 200, msg: '', data: answers[new URL(address).pathname] }),
)

test('a phone, which has no map service, learns from the backend what lies at a position and around it', async () => {
  const here = { latitude: 24.51, longitude: 118.11 }
  // The nearby row named 集美学村 is dropped for the geocoder's place of that name, which carries the
  // position asked for.
  expect(await findPlaces(here, '')).toEqual([
    { name: '集美学村', address: '银江路1号', ...here },
    { name: '大社', address: '尚南路', latitude: 24.6, longitude: 118.1 },
  ])
  // 尚南 stands only in an address, so the word isn't looked for in names alone.
  expect((await findPlaces(here, '尚南')).map(({ name }) => name)).toEqual(['大社'])
})
