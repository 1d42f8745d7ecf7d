import { emojiGlyph, glyph } from './icons'
import {
  box,
  circle,
  colours,
  fill,
  gradient,
  path,
  shades,
  stroke,
  svg,
  text,
  type Drawing,
  type Shade,
} from './svg'

/** A place on the map, its point at the bottom; the chosen one is the larger. */
export const pin =
  (shade: Shade, name: string, large = false): Drawing =>
  () => {
    const { light, deep } = shades[shade]
    return svg(
      large ? 148 : 74,
      large ? 176 : 80,
      `<svg width="100%" height="100%" viewBox="0 0 74 86"><defs>${gradient('ground', [light, deep])}</defs>` +
        '<ellipse cx="37" cy="81" rx="13" ry="4" fill="#000" fill-opacity=".2"/>' +
        path(
          'M37 81C26 68 7 56 7 34a30 30 0 0 1 60 0c0 22-19 34-30 47z',
          `fill="url(#ground)" ${large ? `stroke="${colours.white}" stroke-width="3"` : ''}`,
        ) +
        circle(37, 34, 21, fill(colours.white)) +
        glyph(name, 22, 19, 30, deep) +
        '</svg>',
    )
  }

const metals = [
  ['#ffd65a', '#f39a12'],
  ['#dfe6ee', '#9aa8b8'],
  ['#f2b98a', '#c77a45'],
  ['#f3e7d8', '#dcc7ae'],
] as const

/** The badge of a place in a ranking; from the fourth on the page writes the number over it. */
export const place =
  (rank: 1 | 2 | 3 | 4): Drawing =>
  () =>
    svg(
      88,
      96,
      `<defs>${gradient('metal', [...metals[rank - 1]!], 'diagonal')}</defs>` +
        path('M14 0H74V84L44 68L14 84z', 'fill="url(#metal)"') +
        path('M14 0H74V10H14z', fill('#000', 0.08)) +
        (rank < 4 ? text(String(rank), 44, 50, 40, `${fill(colours.white)} text-anchor="middle"`, 800) : ''),
    )

/** The number before one of the three hottest topics. */
export const hot = (rank: 1 | 2 | 3): Drawing => {
  const colour = ['#f5382c', '#ff7a1a', '#ffb02e'][rank - 1]!
  return () =>
    svg(
      48,
      48,
      path('M8 4H40a4 4 0 0 1 4 4V40L24 46L4 40V8a4 4 0 0 1 4-4z', fill(colour)) +
        text(
          String(rank),
          24,
          34,
          29,
          `${fill(colours.white)} text-anchor="middle" font-style="italic"`,
          800,
        ),
    )
}

/** A round seal pressed over a card. */
export const stamp =
  (words: string, colour: string): Drawing =>
  () =>
    svg(
      160,
      160,
      `<g transform="rotate(-18 80 80)" opacity=".75">${circle(80, 80, 70, stroke(colour, 5))}${circle(80, 80, 60, stroke(colour, 2))}` +
        box(6, 58, 148, 44, fill(colours.white)) +
        box(8, 58, 144, 44, stroke(colour, 4), 6) +
        text(words, 80, 91, 32, `${fill(colour)} text-anchor="middle"`, 800) +
        '</g>',
    )

/** The corner of a card, with words along it. */
export const corner =
  (words: string, shade: Shade): Drawing =>
  () =>
    svg(
      120,
      120,
      `<defs>${gradient('ground', [shades[shade].light, shades[shade].deep], 'diagonal')}</defs>` +
        path('M20 0H104a16 16 0 0 1 16 16V100z', 'fill="url(#ground)"') +
        `<g transform="rotate(45 84 38)">${text(words, 84, 46, 22, `${fill(colours.white)} text-anchor="middle"`, 600)}</g>`,
    )

/** A sticker of the chats. */
export const sticker =
  (name: string): Drawing =>
  () =>
    svg(96, 96, emojiGlyph(name, 2, 2, 92))
