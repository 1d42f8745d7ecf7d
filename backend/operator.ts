import type { FastifyInstance } from 'fastify'
import type { Store } from './store'

const units = { m: 60_000, h: 3_600_000, d: 86_400_000 }

/** What needs a person at the platform, or weeks of waiting. Only this machine may ask for it. */
export function serveOperator(server: FastifyInstance, store: Store) {
  server.post<{ Params: { by: string } }>('/operator/clock/:by', (request, reply) => {
    if (!['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(request.ip)) return reply.status(403).send()
    const [, count, unit] = /^(\d{1,4})([mhd])$/.exec(request.params.by) ?? []
    if (!count) return reply.status(400).send('Such as 30m, 5h or 7d')
    store.clockOffset += Number(count) * units[unit as keyof typeof units]
    return new Date(store.now()).toString()
  })
}
