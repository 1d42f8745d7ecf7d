// @vitest-environment node
import { expect, test } from 'vitest'
import { signIn } from './account/session'
import { startBackend, worker } from './testing'

test('an app on a phone may use what the backend gives it, by whole addresses', async () => {
  const { server, store } = await startBackend()
  // Fetches one picture, with or without an Origin header, and gives the headers that tell a
  // browser who may read it and a cache what to keep apart.
  const face = async (origin?: string) => {
    const { headers } = await server.inject({
      url: '/uploads/faces/m1.png',
      headers: origin ? { origin } : {},
    })
    return [headers['access-control-allow-origin'], headers.vary]
  }
  // A picture that a page has shown already, the phone gives a poster from its cache.
  expect(await face()).toEqual([undefined, 'Origin'])
  // The app's origin is echoed back, a strange one gets no permission. Vary is there in all three
  // cases, so a cache does not serve one origin's answer to another.
  expect(await face('capacitor://localhost')).toEqual(['capacitor://localhost', 'Origin'])
  expect(await face('https://elsewhere.example')).toEqual([undefined, 'Origin'])

  store.projects.find(({ userId }) => userId === worker)!.pictures = ['/uploads/sites/1.png']
  const reply = await server.inject({
    method: 'POST',
    url: '/api/user/get_userinfo',
    headers: {
      token: signIn(store, store.users.get(worker)!),
      host: 'town.example',
      // What a proxy on the same machine adds.
      'x-forwarded-proto': 'https',
    },
  })
  // The avatar gets the proxy's https and the Host header, while files_url stays a bare path,
  // because the app prefixes that field itself.
  const { user_info, projects } = reply.json().data
  expect(user_info.avatar).toMatch('https://town.example/uploads/faces/')
  expect(projects.flatMap(({ files_url }: { files_url: string[] }) => files_url)).toContain(
    '/uploads/sites/1.png',
  )
})
