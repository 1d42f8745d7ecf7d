const load = async (address: string) => createImageBitmap(await (await fetch(address)).blob())

/**
 * The picture of a message, which fills its frame. WeChat refuses a whole message for a picture that is too large, and a
 * card without one: what can't be loaded leaves it white.
 */
export async function messagePicture(address: string, width: number, height: number) {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width, height })
  const context = canvas.getContext('2d')!
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  const image = await load(address).catch(() => undefined)
  if (image) {
    const scale = Math.max(width / image.width, height / image.height)
    const [wide, high] = [image.width * scale, image.height * scale]
    context.drawImage(image, (width - wide) / 2, (height - high) / 2, wide, high)
  }
  return canvas.toDataURL('image/jpeg', 0.8)
}
