import { renderAsync } from '@resvg/resvg-js'
import { drawPicture } from './index'

interface PictureFile {
  type: string
  content: string | Buffer
}

/** A drawing as it is sent: `density` times its size in pixels, because a browser takes ten times as long to show SVG. */
export async function toFile(drawing: string, density: number): Promise<PictureFile> {
  // Lettering needs the fonts of whoever reads it.
  if (drawing.includes('<text')) return { type: 'image/svg+xml', content: drawing }
  const options = { fitTo: { mode: 'zoom', value: density }, font: { loadSystemFonts: false } } as const
  return { type: 'image/png', content: (await renderAsync(drawing, options)).asPng() }
}

/** The app's pictures are drawn twice as large as they show; many phones have three pixels for one. */
const sharp = 1.5
const files = new Map<string, Promise<PictureFile>>()

export function pictureFile(path: string) {
  const drawing = drawPicture(path)
  if (!drawing) return
  const file = files.get(path) ?? toFile(drawing, sharp)
  files.set(path, file)
  return file
}
