import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { box, circle, colours, fill, gradient, shades, svg, type Drawing, type Shade } from './svg'

interface IconSet {
  width: number
  height: number
  icons: Record<string, { body: string; width?: number; height?: number }>
}

// The sets are megabytes of JSON: each is read when its first icon is drawn.
const { resolve } = createRequire(import.meta.url)
const sets = new Map<string, IconSet>()

function find(set: string, name: string) {
  if (!sets.has(set))
    sets.set(set, JSON.parse(readFileSync(resolve(`@iconify-json/${set}/icons.json`), 'utf8')) as IconSet)
  const { icons, width, height } = sets.get(set)!
  const icon = icons[name]
  if (!icon) throw new Error(`The icon set ${set} has no ${name}`)
  return { body: icon.body, width: icon.width ?? width, height: icon.height ?? height }
}

function place(set: string, name: string, x: number, y: number, size: number, colour = colours.ink) {
  const icon = find(set, name)
  const scale = size / Math.max(icon.width, icon.height)
  return `<g transform="translate(${x} ${y}) scale(${scale})" color="${colour}">${icon.body}</g>`
}

/** A one-colour glyph: `name` outlined, `name-bold` heavier, `name-fill` filled, `name-duotone` shaded. */
export const glyph = (name: string, x: number, y: number, size: number, colour: string) =>
  place('ph', name, x, y, size, colour)

export const emojiGlyph = (name: string, x: number, y: number, size: number) =>
  place('fluent-emoji-flat', name, x, y, size)

export const colourGlyph = (name: string, x: number, y: number, size: number) =>
  place('fluent-color', name, x, y, size)

const side = 48

export const line =
  (name: string, colour: string): Drawing =>
  () =>
    svg(side, side, glyph(name, 0, 0, side, colour))

export const emoji =
  (name: string): Drawing =>
  () =>
    svg(side, side, emojiGlyph(name, 0, 0, side))

export const colourful =
  (name: string): Drawing =>
  () =>
    svg(side, side, colourGlyph(name, 0, 0, side))

/** A glyph on a round ground. */
export const disc =
  (ground: string, name: string, colour = colours.white, size = 28): Drawing =>
  () =>
    svg(
      side,
      side,
      circle(24, 24, 24, fill(ground)) + glyph(name, 24 - size / 2, 24 - size / 2, size, colour),
    )

/** A glyph on a round ground of its own soft shade. */
export const soft = (shade: Shade, name: string) => disc(shades[shade].soft, name, shades[shade].deep)

/** A white glyph on a round ground of a full shade. */
export const solid = (shade: Shade, name: string) => disc(shades[shade].deep, name)

/** A white glyph on a shining rounded tile, the look of the app's menus. */
export const tile =
  (shade: Shade, name: string): Drawing =>
  () => {
    const { light, deep } = shades[shade]
    const shine = gradient('shine', [
      [colours.white, 0.35],
      [colours.white, 0],
    ])
    return svg(
      96,
      96,
      `<defs>${gradient('ground', [light, deep], 'diagonal')}${shine}</defs>` +
        box(4, 4, 88, 88, 'fill="url(#ground)"', 30) +
        box(4, 4, 88, 46, 'fill="url(#shine)"', 30) +
        `<g opacity="0.14">${glyph(name, 21, 24, 54, '#000')}</g>` +
        glyph(name, 21, 21, 54, colours.white),
    )
  }
