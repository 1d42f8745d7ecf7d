import type { FastifyInstance } from 'fastify'
import { toFile } from '../pictures/file'
import { placeAt, project, streetMap } from '../pictures/streetMap'

const size = /^(\d{2,4})\*(\d{2,4})$/
const place = /^(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)$/
/** A picture of one's own that marks a place. */
const marker = /^-1,(.+),0:(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)$/

/** Pixels for each one of the size that is asked for. */
const density = 2

const readSize = (value: unknown) => {
  const [, width, height] = size.exec(String(value)) ?? []
  return height ? { width: Math.min(Number(width), 1280), height: Math.min(Number(height), 1280) } : undefined
}

type Query = Record<string, unknown>

/** The map service that draws the picture of a place. */
function placePicture({ center, size, zoom, markers }: Query) {
  const [, latitude, longitude] = place.exec(String(center)) ?? []
  const frame = readSize(size)
  if (!longitude || !frame) return
  return streetMap({
    latitude: Number(latitude),
    longitude: Number(longitude),
    zoom: Math.min(Number(zoom) || 12, 18),
    ...frame,
    marked: !!markers,
  })
}

/** Pictures come from this backend alone, whatever address is asked for, and only those that anybody may see. */
async function ownPicture(server: FastifyInstance, address: string) {
  const here = 'http://localhost'
  const path = URL.canParse(address, here) ? new URL(address, here).pathname : ''
  if (!/^\/(uploads|wxapp\/static)\//.test(path)) return
  const { statusCode, headers, rawPayload } = await server.inject(path)
  if (statusCode === 200) return `data:${headers['content-type']};base64,${rawPayload.toString('base64')}`
}

const markerSize = 30

/** Another map service, which marks places with pictures. */
async function peoplePicture({ location, size, zoom: asked, markers }: Query, server: FastifyInstance) {
  const [, longitude, latitude] = place.exec(String(location)) ?? []
  const frame = readSize(size)
  if (!latitude || !frame) return
  const zoom = Math.min(Number(asked) || 12, 17)
  const [x, y] = project(Number(latitude), Number(longitude), zoom)
  const marks = await Promise.all(
    String(markers)
      .split('|')
      .map(async (each) => {
        const [, address, east, north] = marker.exec(each) ?? []
        const image = address && (await ownPicture(server, address))
        if (!image) return ''
        const [markX, markY] = project(Number(north), Number(east), zoom)
        const left = markX - x + (frame.width - markerSize) / 2
        const top = markY - y + frame.height / 2 - markerSize
        const corner = `x="${left.toFixed(1)}" y="${top.toFixed(1)}"`
        return `<image href="${image}" ${corner} width="${markerSize}" height="${markerSize}"/>`
      }),
  )
  const map = streetMap({ latitude: Number(latitude), longitude: Number(longitude), zoom, ...frame })
  // Who comes first lies on top.
  return map.replace(/<\/svg>$/, `${marks.reverse().join('')}</svg>`)
}

/** A piece of the map that phones put together while it is dragged. */
function tile({ x, y, z }: Query) {
  const [column, row, zoom] = [x, y, z].map(Number) as [number, number, number]
  if (![column, row, zoom].every(Number.isInteger) || zoom < 3 || zoom > 18) return
  const middle = placeAt((column + 0.5) * 256, (row + 0.5) * 256, zoom)
  return streetMap({ ...middle, zoom, width: 256, height: 256, isTile: true })
}

const pictures = {
  '/outside/map/ws/staticmap/v2/': placePicture,
  '/outside/people-map/v3/staticmap': peoplePicture,
  '/outside/map/tile': tile,
}

export function serveStaticMap(server: FastifyInstance) {
  for (const [path, draw] of Object.entries(pictures))
    server.get<{ Querystring: Query }>(path, async ({ query }, reply) => {
      const map = await draw(query, server)
      if (!map) return reply.status(400).send({ status: 306, message: '缺少参数' })
      const { type, content } = await toFile(map, density)
      return reply.header('Cache-Control', 'public, max-age=3600').type(type).send(content)
    })
}
