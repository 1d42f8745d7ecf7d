import { colourGlyph, emojiGlyph, glyph } from './icons'
import { coin, skyline, town, towerCrane } from './scenery'
import {
  at,
  box,
  circle,
  colours,
  fill,
  gradient,
  path,
  shades,
  svg,
  text,
  type Drawing,
  type Shade,
} from './svg'

/** What an empty list shows: a crane that holds up a card with a glyph. */
export const empty =
  (name: string, accent = '#ffb26b'): Drawing =>
  () =>
    svg(
      320,
      240,
      `<defs>${gradient('air', ['#f3f5f8', [colours.white, 0]])}${gradient('wall', ['#e3e8ef', '#f1f3f6'])}<filter id="shade" x="-30%" y="-30%" width="160%" height="170%"><feDropShadow dx="0" dy="5" stdDeviation="6" flood-color="#8a94a6" flood-opacity="0.28"/></filter></defs>` +
        circle(160, 112, 100, 'fill="url(#air)"') +
        `<ellipse cx="160" cy="214" rx="128" ry="12" ${fill('#e9edf2')}/>` +
        at(
          40,
          214,
          skyline(
            [
              [34, 62],
              [28, 96],
            ],
            'fill="url(#wall)"',
            fill(colours.white, 0.8),
          ),
        ) +
        at(
          222,
          214,
          skyline(
            [
              [32, 84],
              [28, 50],
            ],
            'fill="url(#wall)"',
            fill(colours.white, 0.8),
          ),
        ) +
        at(86, 214, towerCrane(160, 110, accent, 26, 2)) +
        path('M174 72l-34 24M174 72l34 24', `fill="none" stroke="${accent}" stroke-width="2"`) +
        `<g filter="url(#shade)">${box(130, 94, 88, 88, fill(colours.white), 14)}</g>` +
        glyph(name, 148, 112, 52, accent),
    )

/** A sign on a soft round ground, for states and cards, or larger for a page of its own. */
export const emblem =
  (name: string, shade: Shade, scale = 1): Drawing =>
  () => {
    const sign = circle(48, 48, 48, fill(shades[shade].soft)) + emojiGlyph(name, 17, 17, 62)
    return svg(96 * scale, 96 * scale, at(0, 0, sign, scale))
  }

/** The same with a sign of the colourful set. */
export const colourEmblem =
  (name: string, shade: Shade): Drawing =>
  () =>
    svg(96, 96, circle(48, 48, 48, fill(shades[shade].soft)) + colourGlyph(name, 19, 19, 58))

/** The card behind a points reward: gift and coins above, white below for the words. */
export const rewardCard: Drawing = () =>
  svg(
    584,
    762,
    `<defs>${gradient('top', ['#ff9a3d', '#fa5a2b'])}${gradient('paper', ['#fff3e2', '#ffffff'])}</defs>` +
      box(0, 90, 584, 672, 'fill="url(#top)"', 40) +
      circle(292, 230, 190, fill(colours.white, 0.12)) +
      circle(292, 230, 130, fill(colours.white, 0.14)) +
      path('M0 380Q292 300 584 380V722a40 40 0 0 1-40 40H40a40 40 0 0 1-40-40z', 'fill="url(#paper)"') +
      emojiGlyph('wrapped-gift', 182, 90, 220) +
      coin(120, 190, 38) +
      coin(468, 170, 46) +
      coin(440, 292, 26) +
      coin(150, 304, 22) +
      emojiGlyph('sparkles', 66, 100, 60) +
      emojiGlyph('party-popper', 470, 40, 80),
  )

/** The card that invites to open a circle; its icons and button stand in the lower half. */
export const groupCard: Drawing = () =>
  svg(
    560,
    592,
    `<defs>${gradient('top', ['#ffb45c', '#f3700f'])}</defs>` +
      box(0, 60, 560, 532, fill(colours.white), 36) +
      path('M0 96a36 36 0 0 1 36-36H524a36 36 0 0 1 36 36V226Q280 286 0 226z', 'fill="url(#top)"') +
      at(20, 252, skyline(town.slice(0, 7), fill(colours.white, 0.16)), 1) +
      emojiGlyph('man-factory-worker', 96, 88, 160) +
      emojiGlyph('woman-construction-worker', 304, 88, 160) +
      emojiGlyph('construction-worker', 184, 52, 192) +
      text('创建圈子，工作变商机', 280, 306, 34, `${fill(colours.ink)} text-anchor="middle"`, 700),
  )

/** The head of the dialog that offers a new version; the title stands at its left. */
export const newVersion: Drawing = () =>
  svg(
    600,
    260,
    `<defs>${gradient('sky', ['#ffa64d', '#f0640f'], 'diagonal')}</defs>` +
      path('M0 24A24 24 0 0 1 24 0H576A24 24 0 0 1 600 24V220Q300 275 0 220z', 'fill="url(#sky)"') +
      circle(500, 90, 130, fill(colours.white, 0.12)) +
      at(330, 232, skyline(town.slice(0, 4), fill(colours.white, 0.14))) +
      emojiGlyph('rocket', 400, 24, 170),
  )
