/*
 * Gathers from a request's headers who asks and from where. Sign-in is enforced lazily: the call
 * can be built for anyone, and reading `me` refuses when no user was found.
 */
import type { FastifyRequest } from 'fastify'
import type { Call } from './answering'
import { record } from './read'
import { refuse } from './refusal'
import { continueSession } from './account/session'
import type { Store } from './store'

const header = (request: FastifyRequest, name: string) => {
  const value = request.headers[name]
  // A header that is missing or came as a list counts as empty. An empty position makes
  // `JSON.parse` throw, which the `catch` below takes as no position.
  return typeof value === 'string' ? value : ''
}

function positionOf(request: FastifyRequest) {
  try {
    const { latitude, longitude } = record(JSON.parse(header(request, 'userlatlng')))
    if (typeof latitude === 'number' && typeof longitude === 'number') return { latitude, longitude }
  } catch {
    /* Sent without a position. */
  }
}

/** Where a request came in, such as `http://localhost:5173`. */
export const ownAddress = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}`

/** Who asks, from where, by the headers of the request. */
export function callOf(store: Store, request: FastifyRequest): Call {
  const token = header(request, 'token')
  const session = continueSession(store, token)
  const user = session && !session.kicked ? store.users.get(session.userId) : undefined
  return {
    store,
    token,
    user,
    position: positionOf(request),
    origin: ownAddress(request),
    // No token means an anonymous caller, but a token without a valid session is refused with 401.
    // Destructuring `me` from a call triggers the same refusal.
    get caller() {
      return token ? this.me : undefined
    },
    get me() {
      return user ?? refuse('请先登录', 401, null, 401)
    },
  }
}
