import { createRequire } from 'node:module'
import PDFDocument from 'pdfkit'

/** Of its letters the file carries only those that it uses. Any other, such as emoji, it shows as a box. */
const font = '@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf'

const margin = 48
const width = 595 - 2 * margin
const foot = 842 - margin

export const colours = { text: '#121212', grey: '#747474', line: '#e6e7eb', accent: '#e75900' }

interface Style {
  size: number
  colour?: string
  bold?: true
  /** How much of the line the text may take. */
  width?: number
}

/** Leaves out what only changes the letter before it and has no shape of its own. */
const writable = (text: string) =>
  text.replace(/\s/g, ' ').replace(/[\p{Cf}\p{Variation_Selector}\p{Emoji_Modifier}]/gu, '')

/** An A4 file that is written from top to bottom. */
export class Paper {
  private readonly doc = new PDFDocument({ size: 'A4', margin: 0, autoFirstPage: false })
  private top = foot

  constructor(title: string) {
    this.doc.info.Title = title
    this.doc.font(createRequire(import.meta.url).resolve(font))
  }

  /** Makes room on this page, or begins the next one. */
  private take(height: number) {
    if (this.top + height > foot) {
      this.doc.addPage()
      this.top = margin
    }
    this.top += height
    return this.top - height
  }

  private measure = (text: string, size: number) => this.doc.fontSize(size).widthOfString(text)

  /** Chinese may break anywhere, words and numbers stay whole; a line doesn't begin with a comma. */
  private lines(text: string, size: number, width: number) {
    const lines = ['']
    let used = 0
    for (const part of writable(text).match(/([Φ±≥≤]?[\w.%+/-]{1,20}|.)[，。、；：！？）”]*/gu) ?? []) {
      const more = this.measure(part, size)
      if (used + more > width) {
        lines.push('')
        used = 0
      }
      lines[lines.length - 1] += part
      used += more
    }
    return lines
  }

  private draw(line: string, left: number, baseline: number, { size, colour = colours.text, bold }: Style) {
    this.doc
      .fillColor(colour)
      .strokeColor(colour)
      .lineWidth(size / 40)
      .fontSize(size)
      .text(line, left, baseline, { lineBreak: false, baseline: 'alphabetic', fill: true, stroke: bold })
  }

  /** Writes a text over as many lines as it needs. */
  write(text: string, style: Style) {
    for (const paragraph of text.split('\n'))
      for (const line of this.lines(paragraph, style.size, style.width ?? width))
        this.draw(line, margin, this.take(style.size * 1.7) + style.size * 1.2, style)
  }

  /** Writes a text on the left and a short one at the right end of its last line. */
  writePair(text: string, end: string, style: Style, endStyle: Style) {
    const endWidth = this.measure(end, endStyle.size)
    this.write(text, { ...style, width: width - endWidth - 16 })
    this.draw(end, margin + width - endWidth, this.top - style.size * 0.5, endStyle)
  }

  /** Places a picture at the right end, beside what comes next. */
  place(picture: Buffer, size: number) {
    const top = this.take(size)
    this.top = top
    const left = margin + width - size
    this.doc
      .save()
      .roundedRect(left, top, size, size, size / 8)
      .clip()
    this.doc.image(picture, left, top, { cover: [size, size], align: 'center', valign: 'center' }).restore()
  }

  space(height: number) {
    this.top += height
  }

  rule() {
    const y = this.take(25) + 12
    this.doc.lineWidth(0.6).strokeColor(colours.line)
    this.doc
      .moveTo(margin, y)
      .lineTo(margin + width, y)
      .stroke()
  }

  async finish() {
    const parts: Buffer[] = []
    this.doc.on('data', (part: Buffer) => parts.push(part))
    const ended = new Promise((done) => this.doc.on('end', done))
    this.doc.end()
    await ended
    return Buffer.concat(parts)
  }
}
