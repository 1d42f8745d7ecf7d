import { glyph } from './icons'
import { coin, skyline, towerCrane, town } from './scenery'
import { at, box, circle, colours, fill, gradient, path, shades, svg, type Drawing, type Shade } from './svg'

/** The ground of a page's head for white words: one colour runs into the next over building sites. */
export const horizon =
  (from: string, to: string, height: number, line = colours.white): Drawing =>
  () => {
    const fade = gradient('fade', [
      [line, 0.16],
      [line, 0],
    ])
    const crane = towerCrane(height * 0.6, 130, 'url(#fade)', 30, 2.4)
    return svg(
      750,
      height,
      `<defs>${gradient('ground', [from, to])}${fade}</defs>` +
        box(0, 0, 750, height, 'fill="url(#ground)"') +
        circle(690, 20, 210, fill(colours.white, 0.12)) +
        `<g opacity=".55">${at(330, height * 0.82, skyline(town, 'fill="url(#fade)"'))}${at(300, height * 0.82, crane)}</g>`,
    )
  }

/** The same for dark words; it ends in the colour of the page. */
export const head = (shade: Shade, height: number) =>
  horizon(shades[shade].sky, '#f4f6f8', height, shades[shade].deep)

/** The bar above a head, of the colour that the head begins with. */
export const strip = (shade: Shade) => wash(750, 200, [shades[shade].sky, shades[shade].sky])

/** The ground of a card that carries a figure: a shining plate with a large pale glyph. */
export const plate =
  (shade: Shade, name: string, width = 702, height = 280): Drawing =>
  () =>
    svg(
      width,
      height,
      `<defs>${gradient('ground', [shades[shade].light, shades[shade].deep], 'diagonal')}<clipPath id="frame"><rect width="${width}" height="${height}" rx="24"/></clipPath></defs>` +
        `<g clip-path="url(#frame)">${box(0, 0, width, height, 'fill="url(#ground)"')}` +
        circle(width * 0.92, height * 0.1, height * 0.7, fill(colours.white, 0.12)) +
        circle(width * 0.7, height * 1.1, height * 0.5, fill(colours.white, 0.1)) +
        `<g opacity=".2">${glyph(name, width - height * 0.78, height * 0.26, height * 0.72, colours.white)}</g></g>`,
    )

/** A plain ground that runs from one colour into the next. */
export const wash =
  (width: number, height: number, stops: string[], corner = 0): Drawing =>
  () =>
    svg(
      width,
      height,
      `<defs>${gradient('ground', stops, width > height ? 'right' : 'down')}</defs>` +
        box(0, 0, width, height, 'fill="url(#ground)"', corner),
    )

/** The ground of a notice that slides in at the top. */
export const notice: Drawing = () =>
  svg(
    734,
    138,
    `<defs><filter id="shade" x="-5%" y="-10%" width="110%" height="130%"><feDropShadow dx="0" dy="4" stdDeviation="5" flood-opacity="0.16"/></filter></defs>` +
      box(8, 4, 718, 122, `${fill(colours.white)} filter="url(#shade)"`, 24),
  )

/** The tag on a job that pays an introduction fee; the words stand at its right. */
export const feeTag: Drawing = () =>
  svg(
    140,
    42,
    `<defs>${gradient('gold', ['#ffe3b8', '#ffd08f'], 'right')}</defs>` +
      box(0, 0, 140, 42, 'fill="url(#gold)"', 6) +
      path('M0 6A6 6 0 0 1 6 0H34L24 42H6A6 6 0 0 1 0 36z', fill('#5f4e41')) +
      coin(14.5, 21, 9.5),
  )
