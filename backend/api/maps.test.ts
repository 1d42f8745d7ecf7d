// @vitest-environment node
import { expect, test } from 'vitest'
import { leave } from '../account/leaving'
import { boss, startBackend, worker } from '../testing'

const middle = { latitude: 24.4798, longitude: 118.0894 }
const everybody = { sorting: '2', sex: '', role: '', levelScoring: '', keyword: '', range: '', ...middle }

test('nobody finds who hides, has left or never said where he is, and nobody finds himself', async () => {
  const { get, store } = await startBackend()
  const found = async () => {
    const people = await get('/my/getConnectionsMapList', everybody, boss)
    const ids = people.map(({ id }) => id)
    // Pages hold ten rows, so a shorter one is the last. With exactly 20 people, the empty third
    // page ends the loop.
    for (let page = 1; ; page++) {
      const rows = await get('/my/getConnectionsAddressList', { ...everybody, page }, boss)
      // The list and the map agree.
      expect(ids).toEqual(expect.arrayContaining(rows.map(({ id }) => id)))
      if (rows.length < 10) return ids
    }
  }
  // One person for each reason to be missing: a setting, a closed account and an unknown place.
  const [hidden, gone, silent] = [worker, 12, 6]
  const before = await found()
  // Seeing all three beforehand proves that their later absence comes from the changes below.
  expect(before).toEqual(expect.arrayContaining([hidden, gone, silent]))
  expect(before).not.toContain(boss)

  await get('/user/set_user_setting', { name: 'visible_nearby', value: '0' }, hidden)
  leave(store, store.users.get(gone)!)
  store.users.get(silent)!.isLocated = false
  // Comparing whole lists also shows that nobody else disappeared and that the order held.
  expect(await found()).toEqual(before.filter((id) => ![hidden, gone, silent].includes(id)))
})

test('the map of faces fetches no picture but those that anybody may see here', async () => {
  const { server } = await startBackend()
  /** Around a place with a name the map comes as text. */
  const facesOf = async (address: string) => {
    // Longitude comes before latitude in these strings.
    const query = {
      location: '118.0795,24.4655',
      size: '300*150',
      zoom: '14',
      markers: `-1,${address},0:118.0795,24.4655`,
    }
    const { payload } = await server.inject({ url: '/outside/people-map/v3/staticmap', query })
    // Splitting at a tag that occurs once gives two parts, so one less than the parts is the
    // number of pictures.
    return payload.split('<image').length - 1
  }
  expect(await facesOf('/uploads/minis/m1.png')).toBe(1)
  expect(await facesOf('https://elsewhere.example/wxapp/static/img/index/default@2x.png')).toBe(1)
  for (const address of ['http://127.0.0.1:1/secret', '/uploads/../operator/codes', '/outside/map/tile?z=3'])
    expect(await facesOf(address)).toBe(0)
})
