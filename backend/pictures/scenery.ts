import { at, box, circle, fill, path, stroke } from './svg'

/** A lattice girder lying along x. */
export function girder(length: number, depth: number, colour: string, width = 2) {
  const panels = Math.max(1, Math.round(length / depth))
  const step = length / panels
  const braces = Array.from({ length: panels }, (_, i) => `L${(i + 1) * step} ${i % 2 ? 0 : depth}`).join('')
  return path(`M0 0H${length}M0 ${depth}H${length}M0 0${braces}`, stroke(colour, width))
}

/** A tower crane whose foot stands on 0, 0; the hook hangs `drop` below the jib at four fifths of it. */
export function towerCrane(height: number, reach: number, colour: string, drop = height * 0.3, width = 2) {
  const depth = Math.max(6, height / 22)
  const top = -height
  const tail = reach * 0.35
  const hook = reach * 0.8
  return (
    at(-depth / 2, 0, `<g transform="rotate(-90)">${girder(height, depth, colour, width)}</g>`) +
    at(depth / 2, top - depth, girder(reach, depth, colour, width)) +
    at(-depth / 2 - tail, top - depth, girder(tail, depth, colour, width)) +
    path(
      `M${-depth / 2} ${top - depth}L0 ${top - depth * 5}L${depth / 2} ${top - depth}M0 ${top - depth * 5}L${reach * 0.7} ${top - depth}M0 ${top - depth * 5}L${-tail * 0.9} ${top - depth}M${hook} ${top}V${top + drop}`,
      stroke(colour, width * 0.8),
    ) +
    box(-tail - depth / 2, top, depth * 2.4, depth * 2, fill(colour)) +
    box(depth * 0.5, top + depth * 0.3, depth * 1.6, depth * 1.8, fill(colour), 2) +
    path(
      `M${hook} ${top + drop}v${depth * 0.6}a${depth / 2} ${depth / 2} 0 1 1 ${-depth / 2} ${depth / 2}`,
      stroke(colour, width),
    )
  )
}

/** Rows of windows that fill a wall. */
function windows(width: number, height: number, look: string, pane = 8, gap = 8) {
  const across = Math.floor((width - gap) / (pane + gap))
  const down = Math.floor((height - gap) / (pane + gap))
  const left = (width - across * (pane + gap) + gap) / 2
  const panes = Array.from({ length: across * down }, (_, i) => {
    const x = left + (i % across) * (pane + gap)
    const y = gap + Math.floor(i / across) * (pane + gap)
    return `M${x} ${y}h${pane}v${pane}h${-pane}z`
  })
  return path(panes.join(''), look)
}

/** Houses side by side on the line y = 0, each a width and a height. */
export function skyline(houses: [width: number, height: number][], wall: string, pane?: string) {
  let x = 0
  return houses
    .map(([width, height]) => {
      const house =
        box(x, -height, width, height, wall) + (pane ? at(x, -height, windows(width, height, pane)) : '')
      x += width + 6
      return house
    })
    .join('')
}

/** A cloud about 100 wide. */
export const cloud = (look: string) =>
  path('M18 40a18 18 0 0 1 2-36a26 26 0 0 1 48-2a20 20 0 0 1 14 38z', look)

/** The app's coin, with the yuan sign on it. */
export const coin = (x: number, y: number, radius: number) =>
  circle(x, y, radius, fill('#f39a12')) +
  circle(x, y - radius * 0.08, radius * 0.92, fill('#ffc63b')) +
  circle(x, y - radius * 0.08, radius * 0.7, fill('#ffdd76')) +
  path(
    `M${x - radius * 0.28} ${y - radius * 0.45}L${x} ${y - radius * 0.08}L${x + radius * 0.28} ${y - radius * 0.45}M${x} ${y - radius * 0.08}V${y + radius * 0.38}M${x - radius * 0.26} ${y}H${x + radius * 0.26}M${x - radius * 0.26} ${y + radius * 0.2}H${x + radius * 0.26}`,
    stroke('#e0760a', radius * 0.14),
  )

/** The houses on the horizon of heads and cards. */
export const town: [number, number][] = [
  [70, 90],
  [52, 150],
  [80, 110],
  [58, 190],
  [90, 130],
  [60, 80],
  [76, 160],
]
