import { landmarks } from '../regions/landmarks'
import { glyph } from './icons'
import { box, circle, colours, fill, path, randomFrom, stroke, svg, text } from './svg'

export interface View {
  latitude: number
  longitude: number
  zoom: number
  width: number
  height: number
  /** Puts a marker on the place in the middle. */
  marked?: boolean
  /** The picture is one of many that lie side by side: a name at its edge goes on in the next. */
  isTile?: boolean
}

const radians = (degrees: number) => (degrees * Math.PI) / 180

/** Where a place lies on the flat map of the whole world, in px. */
export function project(latitude: number, longitude: number, zoom: number) {
  const world = 256 * 2 ** zoom
  const north = Math.log(Math.tan(Math.PI / 4 + radians(latitude) / 2))
  return [(longitude / 360 + 0.5) * world, (0.5 - north / (2 * Math.PI)) * world] as const
}

/** The numbers of the grid cells that a stretch touches. */
const cells = (from: number, length: number, size: number) => {
  const first = Math.floor(from / size) - 1
  return Array.from({ length: Math.ceil(length / size) + 3 }, (_, step) => first + step)
}

/** The place that lies there. */
export function placeAt(x: number, y: number, zoom: number) {
  const world = 256 * 2 ** zoom
  const north = Math.PI * (1 - (2 * y) / world)
  return { latitude: (Math.atan(Math.sinh(north)) * 180) / Math.PI, longitude: (x / world - 0.5) * 360 }
}

const BLOCK = 27

/** Streets keep their place in the world: maps of neighbouring places fit together. */
function street(
  number: number,
  from: number,
  length: number,
  write: (along: number, across: number) => string,
) {
  const points = cells(from, length, 20).map((step) => {
    const along = step * 20
    const across =
      number * BLOCK + 5 * Math.sin(along / 70 + number * 1.7) + 9 * Math.sin(along / 310 + number)
    return write(along, across)
  })
  return `M${points.join('L')}`
}

/** Parks and lakes of an area, at places that hold for every map. */
function patch(column: number, row: number, left: number, top: number) {
  const random = randomFrom(column * 7919 + row)
  if (random() > 0.4) return ''
  const size = 16 + random() * 22
  const x = (column + random()) * AREA - left
  const y = (row + random()) * AREA - top
  const turned = `transform="rotate(${random() * 60 - 30} ${x} ${y})"`
  return random() > 0.35
    ? box(x - size, y - size / 2, size * 2, size, `${fill('#cfe8c3')} ${turned}`, 8)
    : `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.6}" ${fill('#b5dcf2')} ${turned}/>`
}

const AREA = 90

/** From lanes to main roads: every nth street, the width of its edge and of its road. */
const roads = [
  { every: 1, edge: stroke('#e4e0d6', 3), road: stroke(colours.white, 2) },
  { every: 3, edge: stroke('#dcd6c8', 5.5), road: stroke(colours.white, 4) },
  { every: 7, edge: stroke('#e8c46a', 7), road: stroke('#ffe39a', 5) },
]

/** A plain street map. */
export function streetMap({ latitude, longitude, zoom, width, height, marked, isTile }: View) {
  const [x, y] = project(latitude, longitude, zoom)
  const left = x - width / 2
  const top = y - height / 2
  const point = (px: number, py: number) => `${(px - left).toFixed(1)} ${(py - top).toFixed(1)}`

  const patches = cells(left, width, AREA).flatMap((column) =>
    cells(top, height, AREA).map((row) => patch(column, row, left, top)),
  )
  const [lanes, ...mainRoads] = roads.map(({ every, edge, road }) => {
    const numbers = (from: number, length: number) =>
      cells(from, length, BLOCK).filter((number) => number % every === 0)
    const line = [
      ...numbers(left, width).map((number) =>
        street(number, top, height, (along, across) => point(across, along)),
      ),
      ...numbers(top, height).map((number) => street(number, left, width, point)),
    ].join('')
    return path(line, edge) + path(line, road)
  })
  const names = landmarks.map((place) => {
    const [px, py] = project(place.latitude, place.longitude, zoom)
    const [nameX, nameY] = [px - left, py - top]
    const [beside, above, under] = isTile ? [-90, -20, -30] : [60, 12, 20]
    if (nameX < beside || nameX > width - beside || nameY < above || nameY > height - under) return ''
    const look = 'text-anchor="middle" fill="#4c5563" stroke="#fff" stroke-width="3" paint-order="stroke"'
    return circle(nameX, nameY, 2.5, fill('#7d8796')) + text(place.name, nameX, nameY + 15, 10.5, look, 500)
  })
  return svg(
    width,
    height,
    [
      box(0, 0, width, height, fill('#f4f1ea')),
      lanes,
      ...patches,
      ...mainRoads,
      ...names,
      marked ? glyph('map-pin-fill', width / 2 - 16, height / 2 - 31, 32, colours.red) : '',
    ].join(''),
  )
}
