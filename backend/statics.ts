import type { FastifyInstance } from 'fastify'
import { pictureFile } from './pictures/file'
import { iconFont } from './pictures/iconFont'
import { privacyAgreement } from './help/privacy'

/** The static-file base: the app's pictures, its icon font and the agreement that the consent prompt links to. */
export function serveStatics(server: FastifyInstance) {
  // Built before the first page asks for it.
  server.addHook('onListen', async () => void iconFont())
  const fresh = 'public, max-age=3600'
  server.get('/wxapp/static/own/iconfont.ttf', async (_request, reply) =>
    reply
      .header('Cache-Control', fresh)
      .type('font/ttf')
      .send(await iconFont()),
  )
  server.get('/wxapp/static/privacyAgreement.html', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(privacyAgreement),
  )
  server.get('/wxapp/*', async (request, reply) => {
    const file = await pictureFile(decodeURI(request.url.split('?', 1)[0]!.slice('/wxapp'.length)))
    if (!file) return reply.status(404).send('')
    return reply.header('Cache-Control', fresh).type(file.type).send(file.content)
  })
}
