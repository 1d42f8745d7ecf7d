/*
 * Draws portraits that depend on nothing but sex and number. Both values seed the random picks
 * made here as well as the avatar library, whose SVG text is then edited: a new size and crop, a
 * coloured disc behind the person and, for somebody at work, a vest and helmet on top. The
 * roundFace function calls face and edits its result once more, so the two rely on the same size
 * attributes.
 */
import * as avataaars from '@dicebear/avataaars'
import { createAvatar } from '@dicebear/core'
import { box, circle, colours, fill, path, randomFrom, stroke, svg } from './svg'

export type Sex = 'm' | 'f'

/**
 * A repeated entry is twice as likely: shortFlat fills two of the six places, so it comes up about
 * one time in three.
 */
const hair = {
  m: ['shortFlat', 'shortRound', 'theCaesar', 'theCaesarAndSidePart', 'shortFlat', 'sides'],
  f: ['bob', 'longButNotTooLong', 'straight01', 'straight02', 'straightAndStrand', 'miaWallace'],
} as const

/** The hair that sits well under a helmet. */
const hairUnderHelmet = { m: ['shortRound'], f: ['straight02', 'longButNotTooLong'] } as const

const grounds = ['#dcebff', '#ffe8d3', '#dff5e8', '#ece6ff', '#fff3cf', '#e3edf2']
const helmets = ['#ffc21a', '#ffc21a', '#f5f6f8', '#e8413c', '#2f78ff', '#ff8a1f']

const helmet = (colour: string) =>
  path('M70 94C67 42 98 16 140 16s73 26 70 78z', fill(colour)) +
  path('M124 20c0-7 32-7 32 0l4 62h-40z', fill(colours.white, 0.32)) +
  path('M184 32c16 13 26 32 26 60h-22c1-24-1-44-4-60z', fill('#000', 0.07)) +
  path('M62 94q78-26 156 0q4 10-6 10q-72-20-144 0q-10 0-6-10z', fill(colour)) +
  path('M70 102q70-22 140 0', stroke('rgba(0,0,0,.14)', 3))

const vest =
  path(
    'M66 216q20-12 40-14q6 30 28 78H40q-2-46 26-64zM214 216q-20-12-40-14q-6 30-28 78h94q2-46-26-64z',
    fill('#ff7a1a'),
  ) +
  path('M76 211l12-5l14 74H88zM204 211l-12-5l-14 74h14z', fill('#f1f5c8')) +
  box(40, 262, 92, 10, fill('#f1f5c8')) +
  box(148, 262, 92, 10, fill('#f1f5c8'))

/** A friendly portrait; the same number always gives the same person. */
export function face(sex: Sex, number: number) {
  // Keeps the sexes apart for whole numbers: 3 gives 6 for a man and 7 for a woman.
  const random = randomFrom(number * 2 + (sex === 'f' ? 1 : 0))
  // Each call uses up one random value, so adding, removing or moving a pick changes the later
  // choices of existing portraits. The helmet is picked last and only at work, which leaves the
  // others undisturbed.
  const pick = <T>(choices: readonly T[]) => choices[Math.floor(random() * choices.length)]!
  const atWork = random() < 0.45
  const ground = pick(grounds)
  const person = createAvatar(avataaars, {
    seed: sex + number,
    top: [pick(atWork ? hairUnderHelmet[sex] : hair[sex])],
    hairColor: [pick(['2b2320', '2b2320', '35302e', '4a332a', sex === 'm' ? '8b8784' : '2b2320'])],
    skinColor: [pick(['f6cfae', 'f0bf97', 'e5ab7f', 'd9986c'])],
    eyes: [pick(['default', 'default', 'happy'] as const)],
    eyebrows: ['defaultNatural'],
    mouth: [pick(['smile', 'twinkle'] as const)],
    clothing: [
      pick(['shirtCrewNeck', 'collarAndSweater', 'shirtVNeck', 'blazerAndShirt', 'hoodie'] as const),
    ],
    clothesColor: [
      pick(['5199e4', '25557c', '3c4f5c', '929598', 'e6e6e6', sex === 'm' ? '4a7d5e' : 'e58a8a']),
    ],
    accessories: ['prescription02', 'round'],
    accessoriesColor: ['3c4f5c'],
    accessoriesProbability: 14,
    facialHairProbability: 0,
  }).toString()
  // These replacements need the library's exact text; one that finds no match changes nothing and
  // raises no error. The width and height written here are what roundFace looks for.
  return person
    .replace('viewBox="0 0 280 280"', 'width="240" height="240" viewBox="24 12 232 232"')
    .replace('<g mask=', `${circle(140, 140, 200, fill(ground))}<g mask=`)
    .replace(/<\/g><\/svg>$/, `${atWork ? vest + helmet(pick(helmets)) : ''}</g></svg>`)
}

/** The same portrait in a white ring, as maps show it. */
export const roundFace = (sex: Sex, number: number, size: number) =>
  svg(
    size,
    size,
    `<clipPath id="ring"><circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 2}"/></clipPath>` +
      circle(size / 2, size / 2, size / 2, fill(colours.white)) +
      `<g clip-path="url(#ring)">${face(sex, number).replace('width="240" height="240"', `width="${size}" height="${size}"`)}</g>`,
  )
