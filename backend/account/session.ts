import { randomBytes } from 'node:crypto'
import type { User } from '../records'
import type { Store } from '../store'

const elsewhere = '您的账号在另一台设备登录。如非本人操作，密码可能已泄露，请尽快修改密码。'

/** Ends the sessions of a user, but for the spared one, and tells their devices why. */
export function endSessions(store: Store, user: User, notice: string, spared: string) {
  for (const session of store.sessions.filter(({ userId, kicked }) => userId === user.id && !kicked)) {
    if (session.token === spared) continue
    session.kicked = notice
    store.live.tellKicked(session)
  }
}

/**
 * Signs a user in and gives the new token. An account is signed in at one place: the other device is told, unless
 * it is the same device that signs in again (`previous` is the token that it still held).
 */
export function signIn(store: Store, user: User, previous = ''): string {
  endSessions(store, user, elsewhere, previous)
  const token = randomBytes(24).toString('hex')
  const renews = sessionOf(store, previous)?.userId === user.id ? previous : undefined
  store.sessions.add({ token, userId: user.id, renews })
  return token
}

export const sessionOf = (store: Store, token: string) =>
  token ? store.sessions.find((session) => session.token === token) : undefined

/** The session that a device goes on with. Only now is the one over that it renews: the new token might have got lost. */
export function continueSession(store: Store, token: string) {
  const session = sessionOf(store, token)
  const renewed = sessionOf(store, session?.renews ?? '')
  if (renewed) store.sessions.remove(renewed.id)
  return session
}
