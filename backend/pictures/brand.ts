import { at, box, circle, colours, fill, gradient, path, svg, text, type Drawing } from './svg'

const rivets = [
  [27, 29],
  [73, 29],
  [27, 71],
  [73, 71],
]

/** The app's mark in a square of 100: a Z of three steel beams. */
const mark =
  box(20, 21, 60, 16, fill(colours.white), 2.5) +
  box(20, 63, 60, 16, fill(colours.white), 2.5) +
  path('M57 41H80L43 59H20z', fill(colours.white)) +
  rivets.map(([x, y]) => circle(x!, y!, 2.6, fill('#f07a1c'))).join('')

const ground = (corner: number) =>
  `<defs>${gradient('brand', ['#ff9c2b', '#e75900'], 'diagonal')}</defs>` +
  box(0, 0, 100, 100, 'fill="url(#brand)"', corner)

export const logo: Drawing = () => svg(200, 200, at(0, 0, ground(22) + mark, 2))

/** The same for a phone, which cuts it to its own shape. */
export const appIcon: Drawing = () => svg(400, 400, at(0, 0, ground(0) + at(5, 5, mark, 0.9), 4))

/** The mark with the app's name beside it. */
export const lettering =
  (colour: string): Drawing =>
  () =>
    svg(300, 80, at(0, 4, ground(22) + mark, 0.72) + text('Zentrovi', 86, 55, 46, fill(colour), 700))
