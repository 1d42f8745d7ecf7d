import type { FastifyInstance } from 'fastify'
import type { Store } from '../store'
import { cancellations } from './cancellations'
import { certificates } from './certificates'
import { clock } from './clock'
import type { Command } from './command'
import { complaints } from './complaints'
import { deposits } from './deposits'
import { reports } from './reports'
import { withdrawals } from './withdrawals'

/** What needs a person at the platform, or weeks of waiting. Each subject has a file of its own here. */
const commands: Record<string, Command> = {
  ...cancellations,
  ...certificates,
  ...clock,
  ...complaints,
  ...deposits,
  ...reports,
  ...withdrawals,
}

/** Only this machine may give commands. */
export function serveOperator(server: FastifyInstance, store: Store) {
  server.post<{ Params: { '*': string } }>('/operator/*', (request, reply) => {
    if (!['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(request.ip)) return reply.status(403).send()
    const [name = '', ...words] = request.params['*'].split('/')
    const command = Object.hasOwn(commands, name) && commands[name]
    return command ? command(store, ...words) : `Commands: ${Object.keys(commands).join(', ')}`
  })
}
