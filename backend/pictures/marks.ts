import { glyph, line } from './icons'
import { coin } from './scenery'
import { box, circle, colours, fill, path, picture, stroke, svg, text, type Drawing } from './svg'

// The small marks that several folders hold under names of their own.

export const back = line('caret-left-bold', colours.ink)
export const forward = line('caret-right', colours.pale)
export const close = line('x', colours.dark)
export const more = line('dots-three-bold', colours.ink)
export const search = line('magnifying-glass', colours.pale)
export const starLit = line('star-fill', '#ff9f1c')
export const starGrey = line('star-fill', '#dcdfe4')
export const starOutline = line('star', colours.ink)
export const verified = line('seal-check-fill', colours.blue)
export const location = line('map-pin', colours.grey)
export const edit = line('pencil-simple-line', colours.dark)
export const report = line('warning-octagon', colours.dark)
export const wechat = line('wechat-logo-fill', '#2dc100')

const tick = path('M15 24.5l6.5 6.5l12-13', stroke(colours.white, 4))

export const unchosen = picture(
  48,
  48,
  circle(24, 24, 18.5, `fill="${colours.white}" stroke="${colours.faint}" stroke-width="3"`),
)
export const unavailable = picture(
  48,
  48,
  circle(24, 24, 18.5, `fill="#eceef1" stroke="#dcdfe4" stroke-width="3"`),
)
export const chosen = picture(48, 48, circle(24, 24, 20, fill(colours.orange)) + tick)
export const done = picture(48, 48, circle(24, 24, 20, fill(colours.green)) + tick)

/** The cross in the corner of an uploaded picture. */
export const remove = picture(
  48,
  48,
  circle(24, 24, 22, fill('#000', 0.55)) + path('M17 17l14 14M31 17l-14 14', stroke(colours.white, 3.5)),
)

/** The tile after the last uploaded picture. */
export const addPicture: Drawing = () =>
  svg(160, 160, box(0, 0, 160, 160, fill(colours.field), 16) + glyph('camera-plus', 48, 48, 64, '#a9adb5'))

/** The bar under the selected tab. */
export const underline = picture(48, 16, path('M4 5q20 9 40 0', stroke(colours.orange, 5)))

/** The waves on a voice message. */
export const voice = picture(
  48,
  48,
  circle(12, 24, 4.5, fill(colours.dark)) + path('M20 15q8 9 0 18M28 9q14 15 0 30', stroke(colours.dark, 4)),
)

/** Printed on a ticket. */
export const barcode = picture(
  72,
  24,
  path(
    'M0 0h6v24H0zm10 0h3v24h-3zm8 0h3v24h-3zm9 0h6v24h-6zm11 0h3v24h-3zm8 0h8v24h-8zm13 0h3v24h-3zm7 0h6v24h-6z',
    fill('#ffc793'),
  ),
)

/** The sign of the points. */
export const coins = picture(48, 48, coin(24, 24, 21))

export const starHalf: Drawing = () =>
  svg(
    48,
    48,
    `<clipPath id="left"><rect width="24" height="48"/></clipPath>${glyph('star-fill', 0, 0, 48, '#dcdfe4')}<g clip-path="url(#left)">${glyph('star-fill', 0, 0, 48, '#ff9f1c')}</g>`,
  )

/** The flag on today's box of the sign-in strip. */
export const today: Drawing = () =>
  svg(
    72,
    72,
    path(
      'M6 20H66a6 6 0 0 1 6 6V44a6 6 0 0 1-6 6H42L36 58L30 50H6a6 6 0 0 1-6-6V26a6 6 0 0 1 6-6z',
      fill('#ff3b30'),
    ) + text('今天', 36, 43, 23, `${fill(colours.white)} text-anchor="middle"`, 600),
  )
