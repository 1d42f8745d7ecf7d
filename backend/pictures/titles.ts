import { box, colours, fill, gradient, path, svg, text, type Drawing } from './svg'

/** About how wide a line of text runs. */
const widthOf = (words: string, size: number) =>
  [...words].reduce((sum, sign) => sum + (sign.charCodeAt(0) < 256 ? 0.6 : 1) * size, 0)

/** Words drawn as a picture, for titles with a look of their own. */
export const title =
  (words: string, colour: string | [string, string], size = 40): Drawing =>
  () => {
    const [from, to] = typeof colour === 'string' ? [colour, colour] : colour
    return svg(
      Math.ceil(widthOf(words, size) + size * 0.3),
      Math.ceil(size * 1.3),
      `<defs>${gradient('ink', [from, to], 'right')}</defs>` +
        `<g transform="skewX(-6)">${text(words, size * 0.22, size * 1.02, size, 'fill="url(#ink)"', 800)}</g>`,
    )
  }

/** Lines of white words on a dimmed page, each about as high as the other. */
export const caption =
  (...lines: string[]): Drawing =>
  () => {
    const width = Math.max(...lines.map((line) => widthOf(line, 32)))
    return svg(
      Math.ceil(width + 8),
      lines.length * 46 + 8,
      lines.map((line, i) => text(line, 4, 38 + i * 46, 32, fill(colours.white), 600)).join(''),
    )
  }

/** A button drawn as a picture, for dimmed pages. */
export const pill =
  (words: string): Drawing =>
  () =>
    svg(
      164,
      96,
      `<defs>${gradient('ground', ['#ffa23f', '#f3700f'], 'right')}</defs>` +
        box(2, 14, 160, 68, 'fill="url(#ground)"', 34) +
        text(words, 82, 59, words.length > 3 ? 28 : 32, `${fill(colours.white)} text-anchor="middle"`, 600),
    )

/** The ornament at either side of a heading. */
export const ornament =
  (towards: 'left' | 'right'): Drawing =>
  () =>
    svg(
      72,
      24,
      `<defs>${gradient('fade', towards === 'left' ? [['#f3700f', 0], '#f3700f'] : ['#f3700f', ['#f3700f', 0]], 'right')}</defs>` +
        (towards === 'left'
          ? path('M0 12L52 9V15z', 'fill="url(#fade)"') + path('M62 5l7 7l-7 7l-7-7z', fill('#f3700f'))
          : path('M72 12L20 9V15z', 'fill="url(#fade)"') + path('M10 5l7 7l-7 7l-7-7z', fill('#f3700f'))),
    )
