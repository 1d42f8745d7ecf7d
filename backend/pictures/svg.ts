/** Draws a picture as SVG text. */
export type Drawing = () => string

/** Drawings by their path. */
export type Drawings = Record<string, Drawing>

export const colours = {
  orange: '#e75900',
  reward: '#fa662b',
  ink: '#121212',
  dark: '#414040',
  grey: '#747474',
  pale: '#9f9f9f',
  faint: '#c9cdd4',
  field: '#f5f5f5',
  blue: '#2f78ff',
  green: '#2aaf6c',
  red: '#f5483b',
  gold: '#ffb52e',
  white: '#ffffff',
}

/** The colour families: two tones that shine, the ground under a glyph and the light of a page's head. */
export const shades = {
  orange: { light: '#ffb03a', deep: '#f3700f', soft: '#fff0e4', sky: '#ffd9b5' },
  amber: { light: '#ffd03f', deep: '#f59a00', soft: '#fff6da', sky: '#ffe0ad' },
  red: { light: '#ff8a78', deep: '#ee3b3b', soft: '#ffebe8', sky: '#ffdccf' },
  green: { light: '#5fd68f', deep: '#1f9d5c', soft: '#e3f6ec', sky: '#c4efd6' },
  teal: { light: '#3fd9c0', deep: '#0ea595', soft: '#e0f7f3', sky: '#c9f0e8' },
  blue: { light: '#5aa8ff', deep: '#2366f0', soft: '#e8f1ff', sky: '#cfe2ff' },
  violet: { light: '#a78bff', deep: '#6a45ec', soft: '#f0ebff', sky: '#ded8ff' },
  grey: { light: '#b9c0ca', deep: '#747e8c', soft: '#eef0f3', sky: '#e2e6eb' },
}

export type Shade = keyof typeof shades

export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`

export const picture =
  (width: number, height: number, body: string): Drawing =>
  () =>
    svg(width, height, body)

/** Puts the drawings of one folder under their full paths. */
export const inFolder = (folder: string, drawings: Drawings): Drawings =>
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [folder + name, drawing]))

type Direction = 'down' | 'right' | 'diagonal'
const ends: Record<Direction, string> = {
  down: 'x2="0" y2="1"',
  right: 'x2="1" y2="0"',
  diagonal: 'x2="1" y2="1"',
}

/** A gradient to fill with `url(#id)`; a stop is a colour, or a colour and its opacity. */
export function gradient(id: string, stops: (string | [string, number])[], direction: Direction = 'down') {
  const marks = stops.map((stop, index) => {
    const [colour, opacity] = typeof stop === 'string' ? [stop, 1] : stop
    return `<stop offset="${index / (stops.length - 1)}" stop-color="${colour}" stop-opacity="${opacity}"/>`
  })
  return `<linearGradient id="${id}" x1="0" y1="0" ${ends[direction]}>${marks.join('')}</linearGradient>`
}

export const at = (x: number, y: number, body: string, scale = 1) =>
  `<g transform="translate(${x} ${y})${scale === 1 ? '' : ` scale(${scale})`}">${body}</g>`

export const circle = (x: number, y: number, radius: number, look: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${look}/>`

export const box = (x: number, y: number, width: number, height: number, look: string, corner = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}"${corner ? ` rx="${corner}"` : ''} ${look}/>`

export const path = (line: string, look: string) => `<path d="${line}" ${look}/>`

export const fill = (colour: string, opacity = 1) =>
  `fill="${colour}"${opacity === 1 ? '' : ` fill-opacity="${opacity}"`}`

export const stroke = (colour: string, width: number) =>
  `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`

const fonts = `font-family="PingFang SC, HarmonyOS Sans SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif"`

/** A line of text standing on `y`. */
export const text = (words: string, x: number, y: number, size: number, look: string, weight = 400) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="${weight}" ${fonts} ${look}>${words}</text>`

/** Numbers from 0 to below 1 that follow from the seed: the same seed always draws the same picture. */
export function randomFrom(seed: number) {
  let state = (seed + 1) * 0x9e3779b9
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}
