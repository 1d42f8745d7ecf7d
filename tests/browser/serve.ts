/*
 * Starts the server for the tests, provides its address to them and returns the closing of it as
 * the teardown.
 */
import type { TestProject } from 'vitest/node'
import { createServer } from '../../backend/server'

declare module 'vitest' {
  interface ProvidedContext {
    /** Address of the built app with its backend. */
    address: string
  }
}

export default async function serve(project: TestProject) {
  const { server } = await createServer()
  // Port 0 lets the system choose a free port, so the address is known once listening has begun.
  project.provide('address', await server.listen({ port: 0, host: '127.0.0.1' }))
  return () => server.close()
}
