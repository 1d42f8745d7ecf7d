/*
 * Draws two Chinese papers as SVG text on a 600 by 800 sheet: an attendance table and a note of
 * debt. `proof` picks by parity, odd numbers giving the table, and both hand their marks to
 * `paper`, which lays them over the sheet and title.
 */
import { box, circle, colours, fill, path, randomFrom, stroke, svg, text } from './svg'

const ink = '#26314d'
const paper = (title: string, body: string) =>
  svg(
    600,
    800,
    box(0, 0, 600, 800, fill('#8b7a66')) +
      box(36, 30, 528, 740, fill('#fdfbf4')) +
      text(title, 300, 110, 40, `${fill(ink)} text-anchor="middle"`, 600) +
      body,
  )

/** The days that somebody worked, ticked by hand. */
function attendance() {
  // The fixed seed leaves the same days unticked on every call.
  const random = randomFrom(7)
  // Six days to a row: index 29 lands at x = 70 + 5 × 78 = 460 and y = 160 + 4 × 104 = 576, inside
  // the sheet.
  const days = Array.from({ length: 30 }, (_, day) => {
    const x = 70 + (day % 6) * 78
    const y = 160 + Math.floor(day / 6) * 104
    const tick = random() < 0.15 ? '' : path(`M${x + 22} ${y + 62}l12 14l24-32`, stroke('#2f55b8', 5))
    return (
      box(x, y, 70, 96, stroke('#b9b2a2', 2)) + text(String(day + 1), x + 8, y + 26, 20, fill(ink)) + tick
    )
  })
  return paper('工地考勤表', days.join('') + text('出工 24 天，工资未发', 70, 736, 26, fill(ink)))
}

/** Wages that are owed, signed with a thumb. */
function debtNote() {
  const lines = ['今欠木工班组工资共计人民币', '叁万陆仟元整（￥36000）', '于完工后一个月内付清。']
  return paper(
    '欠  条',
    lines.map((line, place) => text(line, 82, 220 + place * 84, 32, fill(ink))).join('') +
      text('欠款人：', 250, 580, 32, fill(ink)) +
      path('M384 572q18-40 34-6t30-14t34 10', stroke(ink, 5)) +
      circle(440, 566, 34, fill(colours.red, 0.5)),
  )
}

/** What a worker takes pictures of when his wages are owed. */
export const proof = (number: number) => (number % 2 ? attendance() : debtNote())
