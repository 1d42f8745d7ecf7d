import { successCode, type Api, type ApiAnswer } from '@contract'
import { expect } from 'vitest'
import { holdToContract } from '../tests/contract/hold'
import { createServer } from './server'
import { signIn } from './account/session'

/** The known boss and worker of the town. */
export const boss = 1
export const worker = 2

/** Where everybody stands. */
const townCentre = { latitude: 24.48, longitude: 118.09 }

/** A fresh backend for a test. Users speak to it by their ids; without one a visitor asks. */
export async function startBackend() {
  const { server, store } = await createServer()
  holdToContract(server)
  const tokens = new Map<number, string>()

  function tokenOf(id: number) {
    const token = tokens.get(id) ?? signIn(store, store.users.get(id)!)
    tokens.set(id, token)
    return token
  }

  async function ask<P extends keyof Api>(path: P, body: Api[P]['body'], as?: number) {
    const headers = { token: as ? tokenOf(as) : '', userlatlng: JSON.stringify(townCentre) }
    const reply = await server.inject({ method: 'POST', url: `/api${path}`, headers, payload: body })
    return reply.json<ApiAnswer<Api[P]['data']>>()
  }

  return {
    server,
    store,
    ask,
    /** The data of an answer that must succeed. */
    async get<P extends keyof Api>(path: P, body: Api[P]['body'], as?: number) {
      const { code, msg, data } = await ask(path, body, as)
      expect(code, msg).toBe(successCode(path))
      return data
    },
  }
}
