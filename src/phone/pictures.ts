import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { loadCode } from '@/runtime/load'
import { isCancelled, onPhone } from './device'
import { chooseFiles } from './files'
import { choose } from './stage'
import { offerSettings } from './system'

/** Pictures as small as they can be and still show everything. */
const size = { quality: 80, width: 2000, height: 2000, correctOrientation: true }

/**
 * Both are called outdated, but only they make JPEG files of the album's own kinds, and only `getPhoto` brings the photo
 * back when Android has ended the app under its camera.
 */
async function takePictures(source: 'camera' | 'album', limit: number) {
  const { Camera, CameraResultType, CameraSource } = await loadCode(() => import('@capacitor/camera'))
  // Android's album lets the user choose many, whatever the limit.
  if (source === 'album' && limit > 1) return (await Camera.pickImages({ ...size, limit })).photos
  const from = source === 'album' ? CameraSource.Photos : CameraSource.Camera
  return [await Camera.getPhoto({ ...size, source: from, resultType: CameraResultType.Uri })]
}

/** Whoever leaves the camera or the album has chosen none. */
async function tellFailure(failure: unknown) {
  if (isCancelled(failure)) return
  if (/denied/i.test(String(failure))) await offerSettings('未授权相机或相册权限，无法选择图片')
  else toast(/camera/i.test(String(failure)) ? '手机上没有可用的相机' : '图片选择失败，请重试')
}

async function toFile({ webPath }: { webPath?: string }, place: number) {
  const content = await (await fetch(webPath!)).blob()
  const type = content.type || 'image/jpeg'
  return new File([content], `${Date.now()}-${place}.${type.split('/')[1]}`, { type })
}

let restored: Parameters<typeof toFile>[0] | undefined
/** Gives a photo to whoever chooses pictures next. It was taken for him before Android ended the app. */
export const takeRestored = (photo: typeof restored) => (restored = photo)

async function chooseOnPhone(most: number) {
  if (restored) {
    const photo = restored
    restored = undefined
    return [await toFile(photo, 0)]
  }
  const source = await choose<'camera' | 'album' | undefined>({
    title: '选择图片',
    choices: [
      { text: '拍照', outcome: 'camera' },
      { text: '从相册选择', outcome: 'album' },
      { text: '取消', outcome: undefined },
    ],
  })
  const pictures = source && (await takePictures(source, most).catch(tellFailure))
  return Promise.all((pictures || []).slice(0, most).map(toFile))
}

/** A file of so many bytes is small enough. */
const small = 1024 * 1024

/** Makes a photo as small as a phone does. */
async function shrink(photo: File) {
  if (photo.size <= small) return photo
  // Safari may lay a bitmap on its side.
  const image = new Image()
  image.src = URL.createObjectURL(photo)
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  const scale = Math.min(1, size.width / image.width, size.height / image.height)
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(image.width * scale)
  canvas.height = Math.round(image.height * scale)
  const pen = canvas.getContext('2d')!
  // JPEG knows nothing transparent: it would be black.
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.drawImage(image, 0, 0, canvas.width, canvas.height)
  const type = 'image/jpeg'
  const content = await new Promise<Blob | null>((done) => canvas.toBlob(done, type, size.quality / 100))
  if (!content || content.size >= photo.size) return photo
  return new File([content], photo.name.replace(/(\.\w+)?$/, '.jpg'), { type })
}

/** Photos come as the camera made them. */
async function chooseInBrowser(most: number) {
  const photos = await chooseFiles('image/*', most)
  if (photos.every((photo) => photo.size <= small)) return photos
  showLoading('请稍后', { mask: true })
  const pictures: File[] = []
  // One after the other: together they take more memory than a phone has. What can't be read stays as it is.
  for (const photo of photos) pictures.push(await shrink(photo).catch(() => photo))
  hideLoading()
  return pictures
}

/** Lets the user choose pictures from the album or the camera. Gives none when they change their mind. */
export const choosePictures = (most: number) => (onPhone ? chooseOnPhone(most) : chooseInBrowser(most))
