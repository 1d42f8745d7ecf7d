/*
 * Answers a picture path with SVG text. A path is looked up first in one table of drawing
 * functions gathered from the folders, and failing that is read as the address of a numbered
 * upload. The result is kept in a map, so a second request returns the same text without drawing.
 */
import { face, roundFace, type Sex } from './faces'
import { assistant } from './folders/assistant'
import { circles } from './folders/circles'
import { home } from './folders/home'
import { jobs } from './folders/jobs'
import { market } from './folders/market'
import { menus } from './folders/menus'
import { messages } from './folders/messages'
import { money } from './folders/money'
import { my } from './folders/my'
import { sharing } from './folders/sharing'
import { skillCertificate } from './posters'
import { proof } from './proofs'
import { machine, site } from './sites'
import type { Drawings } from './svg'

/**
 * Where two folders hold the same path, the one spread later wins.
 */
const drawings: Drawings = {
  ...home,
  ...jobs,
  ...circles,
  ...menus,
  ...messages,
  ...my,
  ...money,
  ...market,
  ...assistant,
  ...sharing,
}

/** A picture of the sample data, numbered from 1: `faces/m12`. */
function drawUpload(path: string) {
  // `/uploads/faces/m12.png` gives faces, m and 12. Without a match every part is undefined, no
  // folder fits and the NaN in number goes unused.
  const [, folder, sex, digits] = /^\/uploads\/(\w+)\/([mf]?)([1-9]\d{0,2})\.png$/.exec(path) ?? []
  const number = Number(digits)
  if (folder === 'faces' && sex) return face(sex as Sex, number)
  if (folder === 'rounds' && sex) return roundFace(sex as Sex, number, 60)
  if (folder === 'minis' && sex) return roundFace(sex as Sex, number, 36)
  if (folder === 'sites') return site(number)
  if (folder === 'machines') return machine(number)
  if (folder === 'proofs') return proof(number)
  if (folder === 'certificates') return skillCertificate()
  return undefined
}

const drawn = new Map<string, string>()

/** The SVG text of the picture at a path such as `/static/img/index/icon_search.png`. */
export function drawPicture(path: string): string | undefined {
  const ready = drawn.get(path)
  if (ready) return ready
  const picture = drawings[path]?.() ?? drawUpload(path)
  // Unknown paths are not kept, so they cannot make the map grow.
  if (picture) drawn.set(path, picture)
  return picture
}

export const picturePaths = () => Object.keys(drawings)
