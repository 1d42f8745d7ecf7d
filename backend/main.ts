import { createServer } from './server'

const { server } = await createServer()
const port = Number(process.env.PORT ?? 5173)
await server.listen({ port, host: '0.0.0.0' })
console.log(`Zentrovi: http://localhost:${port}`)
