import { existsSync } from 'node:fs'
import { join } from 'node:path'
import cors from '@fastify/cors'
import multipart from '@fastify/multipart'
import files from '@fastify/static'
import websocket from '@fastify/websocket'
import { successCode, type ApiAnswer } from '@contract'
import fastify from 'fastify'
import { withAddresses } from './addresses'
import { Reply, type Call } from './answering'
import { answers } from './api'
import { callOf, ownAddress } from './call'
import { takeFrame } from './chat/frames'
import { compressTexts } from './compress'
import { settleTradeFees } from './equipment/tradeFees'
import { serveOperator } from './operator'
import { releaseFees } from './orders/release'
import { serveOutside } from './outside'
import { record } from './read'
import { Refusal, refuse } from './refusal'
import { serveResumes } from './resume/serve'
import { seed } from './seed'
import { serveStatics } from './statics'
import { createStore } from './store'
import { serveUploads } from './uploads'

type Answer = (body: object, call: Call) => unknown

/** Fields come in the body; a few paths read the address. */
type Asked = Record<'query' | 'body', unknown>

/** Runs the function of a path. Whatever happens, the answer is the envelope. */
async function answerPath(
  path: string,
  { query, body }: Asked,
  call: Call,
): Promise<[status: number, ApiAnswer]> {
  try {
    if (!Object.hasOwn(answers, path)) refuse('请求的内容不存在', 404)
    const result = await (answers as unknown as Record<string, Answer>)[path]!(
      { ...record(query), ...record(body) },
      call,
    )
    if (result instanceof Reply) return [200, { code: result.code, msg: result.msg, data: result.data }]
    return [200, { code: successCode(path), msg: '', data: result ?? null }]
  } catch (error) {
    if (error instanceof Refusal)
      return [error.status, { code: error.code, msg: error.msg, data: error.data }]
    console.error(path, error)
    return [200, { code: 500, msg: '服务器开小差了，请稍后再试', data: null }]
  }
}

/** Where the app comes from on an Android phone and on an iPhone. */
const phones = ['https://localhost', 'capacitor://localhost']

/** The whole backend, not yet listening: tests call it in-process with `inject`. */
export async function createServer(store = seed(createStore())) {
  // A proxy on this machine may speak https to the outside.
  const server = fastify({ bodyLimit: 2_000_000, trustProxy: 'loopback' })
  await server.register(cors, { origin: phones })
  await server.register(multipart, { limits: { files: 1, fileSize: 10 * 1024 * 1024 } })
  await server.register(websocket)
  compressTexts(server)

  server.setErrorHandler((error: { statusCode?: number }, _request, reply) =>
    reply
      .status(200)
      // Closing on a body that is still arriving would lose the answer.
      .removeHeader('connection')
      .send({ code: error.statusCode ?? 500, msg: '请求内容有误，请重试', data: null }),
  )
  server.route<{ Params: { '*': string } }>({
    method: ['GET', 'POST'],
    url: '/api/*',
    async handler(request, reply) {
      const call = callOf(store, request)
      if (call.user) {
        call.user.seenAt = store.now()
        if (call.position) Object.assign(call.user, call.position, { isLocated: true })
      }
      releaseFees(store)
      settleTradeFees(store)
      const path = '/' + request.params['*']
      const [status, answer] = await answerPath(path, request, call)
      return reply.status(status).send(withAddresses(answer, call.origin, path))
    },
  })
  server.get('/wss', { websocket: true }, (socket, request) =>
    store.live.accept(socket, ownAddress(request), (userId, frame) => takeFrame(store, userId, frame)),
  )
  serveOutside(server, store)
  serveOperator(server, store)
  serveResumes(server, store)
  serveUploads(server, store)
  serveStatics(server)

  const app = join(import.meta.dirname, '../dist')
  // The page itself is asked for each time: one from before an update would want code that is gone. What it names
  // carries its content in its name.
  const keep = (path: string) =>
    path.startsWith(`${app}/assets/`) ? 'public, max-age=31536000, immutable' : 'no-cache'
  const setHeaders = (reply: { setHeader: (name: string, value: string) => void }, path: string) =>
    reply.setHeader('Cache-Control', keep(path))
  if (existsSync(app)) await server.register(files, { root: app, cacheControl: false, setHeaders })
  return { server, store }
}
