/*
 * Starts the server on PORT, or on 5173 without one, and ends with a hint when that port is taken.
 */
import { createServer } from './server'

const { server } = await createServer()
const port = Number(process.env.PORT ?? 5173)
try {
  await server.listen({ port, host: '0.0.0.0' })
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error
  console.error(`Port ${port} is in use. Choose another one: PORT=${port + 1} npm start`)
  process.exit(1)
}
console.log(`Zentrovi: http://localhost:${port}`)
