import type { FastifyInstance } from 'fastify'
import { streetMap } from '../pictures/streetMap'

const size = /^(\d{2,4})\*(\d{2,4})$/
const place = /^(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)$/

/** The map service that draws the picture of a place. */
export function serveStaticMap(server: FastifyInstance) {
  server.get<{ Querystring: Record<string, unknown> }>(
    '/outside/map/ws/staticmap/v2/',
    ({ query }, reply) => {
      const [, latitude, longitude] = place.exec(String(query.center)) ?? []
      const [, width, height] = size.exec(String(query.size)) ?? []
      if (!longitude || !height) return reply.status(400).send({ status: 306, message: '缺少参数' })
      return reply
        .header('Cache-Control', 'public, max-age=3600')
        .type('image/svg+xml')
        .send(
          streetMap({
            latitude: Number(latitude),
            longitude: Number(longitude),
            zoom: Math.min(Number(query.zoom) || 12, 18),
            width: Math.min(Number(width), 1280),
            height: Math.min(Number(height), 1280),
            marked: !!query.markers,
          }),
        )
    },
  )
}
