import type { SessionUser } from '@contract'
import { storage } from '@/runtime/storage'
import { uniqueBy } from '@/tool'

/** Whoever signs in is kept among those of this device. A known one stays at its place. */
export const rememberAccount = (user: SessionUser) =>
  storage.set('encryptedList', uniqueBy([...(storage.get('encryptedList') || []), user], 'id'))

/** Brings an account up to date, unless its user has taken it off the list. */
export const renewAccount = (user: SessionUser) =>
  storage.set(
    'encryptedList',
    (storage.get('encryptedList') || []).map((known) => (known.id === user.id ? user : known)),
  )

/** Takes an account off the list of this device, and answers the rest. */
export function forgetAccount(forgotten: SessionUser['id']) {
  const rest = (storage.get('encryptedList') || []).filter(({ id }) => id !== forgotten)
  storage.set('encryptedList', rest)
  return rest
}
