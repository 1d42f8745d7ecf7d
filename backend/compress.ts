import { pipeline, type Readable } from 'node:stream'
import { createGzip, gzipSync } from 'node:zlib'
import type { FastifyInstance } from 'fastify'

const texts = /^(text\/(html|css|javascript)|application\/(javascript|json|manifest)|image\/svg)/
/** What is shorter fits a packet as it is. */
const shortest = 1400

/** Sends texts compressed to whoever can read that. */
export function compressTexts(server: FastifyInstance) {
  server.addHook('onSend', async ({ headers }, reply, payload: string | Buffer | Readable | null) => {
    const isText = texts.test(String(reply.getHeader('content-type')))
    if (!payload || !isText || reply.statusCode !== 200) return payload
    // It already says that answers differ by origin.
    reply.header('vary', [reply.getHeader('vary') ?? [], 'accept-encoding'].flat().join(', '))
    const isReady = typeof payload === 'string' || Buffer.isBuffer(payload)
    if (!headers['accept-encoding']?.includes('gzip') || (isReady && payload.length < shortest))
      return payload
    reply.header('content-encoding', 'gzip').removeHeader('content-length')
    return isReady ? gzipSync(payload) : pipeline(payload, createGzip(), () => {})
  })
}
