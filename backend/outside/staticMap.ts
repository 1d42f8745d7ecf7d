import type { FastifyInstance } from 'fastify'
import { drawPicture } from '../pictures'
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

/** Pictures come from this backend alone, whatever address is asked for. */
function ownPicture(address: string) {
  const { pathname } = new URL(address, 'http://localhost')
  return drawPicture(decodeURIComponent(pathname))
}

const markerSize = 30

/** Another map service, which marks places with pictures. */
function peoplePicture({ location, size, zoom: asked, markers }: Query) {
  const [, longitude, latitude] = place.exec(String(location)) ?? []
  const frame = readSize(size)
  if (!latitude || !frame) return
  const zoom = Math.min(Number(asked) || 12, 17)
  const [x, y] = project(Number(latitude), Number(longitude), zoom)
  const marks = String(markers)
    .split('|')
    .flatMap((each) => {
      const [, address, east, north] = marker.exec(each) ?? []
      const drawing = address && ownPicture(address)
      if (!drawing) return []
      const [markX, markY] = project(Number(north), Number(east), zoom)
      const left = markX - x + frame.width / 2 - markerSize / 2
      const top = markY - y + frame.height / 2 - markerSize
      return drawing.replace(
        /^<svg([^>]*?) width="[\d.]+" height="[\d.]+"/,
        `<svg$1 x="${left.toFixed(1)}" y="${top.toFixed(1)}" width="${markerSize}" height="${markerSize}"`,
      )
    })
  const map = streetMap({ latitude: Number(latitude), longitude: Number(longitude), zoom, ...frame })
  return map.replace(/<\/svg>$/, `${marks.join('')}</svg>`)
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
      const map = draw(query)
      if (!map) return reply.status(400).send({ status: 306, message: '缺少参数' })
      const { type, content } = await toFile(map, density)
      return reply.header('Cache-Control', 'public, max-age=3600').type(type).send(content)
    })
}
