import type { FastifyInstance } from 'fastify'
import { toFile } from '../pictures/file'
import { streetMap } from '../pictures/streetMap'

const size = /^(\d{2,4})\*(\d{2,4})$/
const place = /^(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)$/

/** Pixels for each one of the size that is asked for. */
const density = 2

/** The map service that draws the picture of a place. */
export function serveStaticMap(server: FastifyInstance) {
  server.get<{ Querystring: Record<string, unknown> }>(
    '/outside/map/ws/staticmap/v2/',
    async ({ query }, reply) => {
      const [, latitude, longitude] = place.exec(String(query.center)) ?? []
      const [, width, height] = size.exec(String(query.size)) ?? []
      if (!longitude || !height) return reply.status(400).send({ status: 306, message: '缺少参数' })
      const map = streetMap({
        latitude: Number(latitude),
        longitude: Number(longitude),
        zoom: Math.min(Number(query.zoom) || 12, 18),
        width: Math.min(Number(width), 1280),
        height: Math.min(Number(height), 1280),
        marked: !!query.markers,
      })
      const { type, content } = await toFile(map, density)
      return reply.header('Cache-Control', 'public, max-age=3600').type(type).send(content)
    },
  )
}
