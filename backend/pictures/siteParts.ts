/*
 * Supplies the parts that site scenes are put together from, as SVG text for a canvas of 800 by
 * 600. Workers, frames and scaffolds stand on y = 0 and reach up into negative y, so the caller
 * sets their foot with `at`; backdrop, ground and room fill the canvas themselves. Later text
 * paints over earlier text. Parts that vary advance the caller's `random`, so the order of calls
 * shapes the picture as much as the seed does.
 */
import { cloud, skyline } from './scenery'
import { at, box, circle, fill, path, stroke } from './svg'

export const width = 800
export const height = 600

export interface Light {
  sky: [string, string]
  sun: string
  /** The far houses, half lost in the air. */
  haze: string
  /** What the light lays over everything. */
  veil: [colour: string, strength: number]
}

export const lights: Light[] = [
  { sky: ['#6fb4ea', '#dff0fb'], sun: '#fffbe8', haze: '#a9c8de', veil: ['#fff3d6', 0.06] },
  { sky: ['#efb07f', '#ffecd2'], sun: '#fff5da', haze: '#dba988', veil: ['#ff9a4c', 0.1] },
  { sky: ['#b4c0cb', '#e8edf1'], sun: '#f5f7f9', haze: '#a7b3be', veil: ['#6d8194', 0.1] },
]

/**
 * A running sequence from 0 to below 1. `worker` relies on the upper bound to keep its helmet
 * index inside the list.
 */
export type Random = () => number

export const between = (random: Random, from: number, to: number) => from + random() * (to - from)
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('')

/**
 * Uses up 75 numbers: 2 for the sun, 9 for three clouds and 64 for two rows of 16 houses. Changing
 * a count here moves whatever a scene draws at random afterwards. The surrounding SVG must define
 * the gradient `sky`.
 */
export function backdrop(random: Random, light: Light, horizon: number) {
  const houses = (least: number, most: number) =>
    Array.from({ length: 16 }, (): [number, number] => [
      between(random, 38, 74),
      between(random, least, most),
    ])
  return (
    box(0, 0, width, height, 'fill="url(#sky)"') +
    circle(between(random, 80, 720), between(random, 60, 130), 34, fill(light.sun, 0.9)) +
    repeat(3, () =>
      at(
        between(random, -40, 700),
        between(random, 30, 150),
        cloud(fill('#fff', 0.6)),
        between(random, 0.9, 1.9),
      ),
    ) +
    at(-30, horizon, skyline(houses(60, 170), fill(light.haze, 0.45))) +
    at(-60, horizon, skyline(houses(30, 110), fill(light.haze, 0.7), fill('#fff', 0.18)))
  )
}

export function ground(random: Random, horizon: number, colour: string) {
  return (
    box(0, horizon, width, height - horizon, fill(colour)) +
    repeat(60, () => {
      const y = between(random, horizon + 8, height)
      // Patches grow towards the viewer: with the horizon at 430, one at y = 515 gets 85 / 170 × 9
      // + 2 = 6.5. The horizon must stay above the lower edge, since at 600 this divides by zero.
      const size = ((y - horizon) / (height - horizon)) * 9 + 2
      return `<ellipse cx="${between(random, 0, width).toFixed(0)}" cy="${y.toFixed(0)}" rx="${(size * 2.4).toFixed(1)}" ry="${(size * 0.6).toFixed(1)}" fill="#000" fill-opacity="${random() > 0.5 ? 0.07 : 0.04}"/>`
    })
  )
}

const helmets = ['#ffc21a', '#f5f6f8', '#e8413c', '#2f78ff']
const hand = (x: number, y: number) => circle(x, y, 5.5, fill('#e8b48c'))

/**
 * Built once when the module loads, so `hand` has to be declared before it. The coordinates are
 * those of `worker`, and in `working` the tool comes first so that the hands lie over it.
 */
const poses = {
  standing:
    path('M-14 -78L-22 -58L-18 -40M14 -78L22 -58L18 -42', stroke('#3f6ea6', 9)) +
    hand(-17, -36) +
    hand(17, -38),
  reaching:
    path('M-14 -78L-30 -92L-38 -108M14 -78L26 -64L30 -50', stroke('#3f6ea6', 9)) +
    hand(-40, -114) +
    hand(31, -45),
  working:
    path('M-62 -66L-22 -46', stroke('#5c6675', 5)) +
    path('M-14 -78L-24 -62L-40 -60M14 -78L6 -58L-16 -50', stroke('#3f6ea6', 9)) +
    hand(-44, -58) +
    hand(-21, -47),
}

/** A worker about 105 tall who stands on 0, 0. */
export function worker(random: Random, pose: keyof typeof poses = 'standing') {
  const helmet = helmets[Math.floor(random() * helmets.length)]!
  return (
    '<ellipse cx="4" cy="1" rx="26" ry="5" fill="#000" fill-opacity=".18"/>' +
    path('M-7 -46L-9 -6M7 -46L10 -6', stroke('#2f4a6d', 13)) +
    path('M-14 -3h9M6 -3h9', stroke('#2b2f36', 8)) +
    box(-17, -86, 34, 44, fill('#ff7a1a'), 8) +
    path('M-9 -86v44M9 -86v44M-17 -56h34', stroke('#f1f5c8', 4)) +
    poses[pose] +
    circle(0, -95, 10, fill('#e8b48c')) +
    path('M-13 -97q0-15 13-15t13 15z', fill(helmet)) +
    path('M-15 -97h30', stroke(helmet, 4))
  )
}

/** A concrete frame: storeys of slabs and columns, the upper ones still open to the sky. */
export function frame(bays: number, storeys: number, bay = 46, storey = 40, wall = '#b9bec4') {
  const across = bays * bay
  return (
    box(0, -storeys * storey, across, storeys * storey, fill('#5d6670')) +
    repeat(storeys * bays, (i) => {
      // Cells count from the ground up, left to right. With 4 bays and 8 storeys, i = 9 is level
      // 2, second bay; the limit below is 4.4, so levels 0 to 4 get walls and 5 to 7 stay open.
      // Shades follow from the index, which leaves `random` untouched.
      const level = Math.floor(i / bays)
      const x = (i % bays) * bay
      const y = -(level + 1) * storey
      return level < storeys * 0.55
        ? box(x, y, bay, storey, fill(wall)) +
            box(x + bay * 0.25, y + 14, bay * 0.5, storey - 22, fill('#56708a'))
        : box(x, y, bay, storey, fill('#000', 0.12 + ((i * 7) % 5) * 0.03))
    }) +
    repeat(bays + 1, (i) => box(i * bay - 4, -storeys * storey, 8, storeys * storey, fill('#a3a9b0'))) +
    repeat(storeys + 1, (i) => box(-8, -i * storey - 5, across + 16, 8, fill('#cdd2d7'))) +
    repeat(bays * 4 + 1, (i) =>
      path(`M${(i * bay) / 4} ${-storeys * storey - 5}v-${16 + (i % 3) * 5}`, stroke('#9c5a3c', 2)),
    )
  )
}

/** Scaffolding over a wall, hung with green net where `net` is above 0. */
export function scaffold(across: number, tall: number, net = 0.5, step = 44) {
  // Whole columns are stretched to fit: 192 across at a step of 44 gives 4 columns of 48. A width
  // under half a step rounds to 0 columns and puts NaN into the poles.
  const columns = Math.round(across / step)
  const rows = Math.round(tall / step)
  return (
    box(-6, -tall, across + 12, tall, fill('#2f9b6c', net)) +
    repeat(columns + 1, (i) => path(`M${(i * across) / columns} 0V${-tall - 14}`, stroke('#7c8794', 4))) +
    repeat(rows, (i) => path(`M-8 ${(-(i + 1) * tall) / rows}H${across + 8}`, stroke('#8a95a2', 3.5))) +
    repeat(rows, (i) => path(`M-6 ${(-(i + 1) * tall) / rows + 5}H${across + 6}`, stroke('#d6a566', 5))) +
    repeat(Math.floor(columns / 2), (i) => {
      const x = (i * 2 * across) / columns
      return path(`M${x} 0L${x + (2 * across) / columns} ${-tall}`, stroke('#98a2ae', 2))
    })
  )
}

/** The blue fence around every site. */
export const fence = (y: number) =>
  repeat(20, (i) => box(i * 41 - 4, y - 46, 39, 46, fill(i % 4 ? '#2f7fd0' : '#f2f6fa'))) +
  box(0, y - 50, width, 6, fill('#1f61a8'))

export const cone = (x: number, y: number, size = 1) =>
  at(
    x,
    y,
    path('M-13 0h26M-8 -2L-2 -36h4L8 -2z', `fill="#ff6a1a" stroke="#ff6a1a" stroke-width="4"`) +
      path('M-5 -16h10', stroke('#fff', 6)),
    size,
  )

export const bricks = (x: number, y: number, columns: number, rows: number, colour = '#c8673f') =>
  at(
    x,
    y,
    repeat(columns * rows, (i) => {
      const row = Math.floor(i / columns)
      return box(
        (i % columns) * 30 + (row % 2) * 15,
        -(row + 1) * 15,
        28,
        13,
        fill(colour, 0.82 + ((i * 7) % 4) * 0.06),
        1,
      )
    }),
  )

/** A floor of squares that runs to the horizon. */
export function grid(horizon: number, vanishing: number, look: string, columns = 17) {
  // Lines lie 22 apart at the horizon and 190 apart at the bottom; an odd number of columns puts
  // the middle one upright at `vanishing`.
  const lines = repeat(
    columns,
    (i) =>
      `M${vanishing + (i - (columns - 1) / 2) * 22} ${horizon}L${vanishing + (i - (columns - 1) / 2) * 190} ${height}`,
  )
  // Row 0 lies on the lower edge and the gaps shrink upwards: for a horizon of 292, row 1 is at
  // 292 + 308 / 1.55 = 490.7 and row 12 at 332.5, short of the horizon.
  const rows = repeat(13, (i) => `M0 ${(horizon + (height - horizon) / (1 + i * 0.55)).toFixed(1)}H${width}`)
  return path(lines + rows, look)
}

/** An unfinished room with a window to the left. */
export const room = (light: Light, wall: string, floor: string) =>
  box(0, 0, width, height, fill(wall)) +
  path('M0 0L170 90V440L0 600z', fill('#000', 0.1)) +
  path('M0 0H800L640 90H170z', fill('#fff', 0.35)) +
  path('M800 0L640 90V440L800 600z', fill('#000', 0.06)) +
  path('M0 600L170 440H640L800 600z', fill(floor)) +
  box(250, 140, 190, 170, fill('#f4f6f8')) +
  box(260, 150, 170, 150, 'fill="url(#sky)"') +
  at(
    262,
    300,
    skyline(
      [
        [30, 50],
        [26, 84],
        [34, 40],
        [40, 70],
      ],
      fill(light.haze, 0.8),
    ),
  ) +
  path('M345 150v150M260 222h170', stroke('#f4f6f8', 8)) +
  path('M260 440L440 440L560 600H300z', fill(light.sun, 0.35))
