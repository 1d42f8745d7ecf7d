/*
 * Hands out random tokens that stand for a holder for ten minutes. issuePass stores one, findPass
 * looks it up without spending it, and usePass removes it, so it works once.
 */
import { randomBytes } from 'node:crypto'
import type { Pass } from '../records'
import type { Store } from '../store'
import { MINUTE } from '../time'

const lifetime = 10 * MINUTE

export function issuePass(store: Store, kind: Pass['kind'], holder: string) {
  const token = randomBytes(24).toString('hex')
  store.passes.add({ token, kind, holder, until: store.now() + lifetime })
  return token
}

/**
 * The kind must match too: a pass for one purpose opens no other.
 */
export const findPass = (store: Store, kind: Pass['kind'], token: string) =>
  store.passes.find((pass) => pass.kind === kind && pass.token === token && pass.until > store.now())

/** Answers who holds the pass, which ends with it. */
export function usePass(store: Store, kind: Pass['kind'], token: string) {
  const pass = findPass(store, kind, token)
  if (pass) store.passes.remove(pass.id)
  return pass?.holder
}
