import { renderAsync } from '@resvg/resvg-js'
import { drawPicture } from './index'

interface PictureFile {
  type: string
  content: string | Buffer
}

/** Drawings are made for a screen of double density; many phones have a triple one. */
const sharp = { fitTo: { mode: 'zoom', value: 1.5 }, font: { loadSystemFonts: false } } as const

async function render(drawing: string): Promise<PictureFile> {
  // Lettering needs the fonts of whoever reads it.
  if (drawing.includes('<text')) return { type: 'image/svg+xml', content: drawing }
  return { type: 'image/png', content: (await renderAsync(drawing, sharp)).asPng() }
}

const files = new Map<string, Promise<PictureFile>>()

/** A picture as it is sent: pixels, because a browser takes ten times as long to show a drawing. */
export function pictureFile(path: string) {
  const drawing = drawPicture(path)
  if (!drawing) return
  const file = files.get(path) ?? render(drawing)
  files.set(path, file)
  return file
}
