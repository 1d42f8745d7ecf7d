import { storage } from '@/runtime/storage'
import { keep } from './files'
import { askOutcome } from './stage'

/** "restricted": a parent or an employer has locked the album. */
export type AlbumAccess = 'granted' | 'denied' | 'restricted'

declare global {
  interface AppStorage {
    /** Stands for the phone's own record of the app's permission. */
    albumAccess: AlbumAccess
  }
}

async function askForAccess(title: string, line: string) {
  const access = await askOutcome<AlbumAccess>({
    title,
    lines: [line],
    choices: [
      { text: '允许', outcome: 'granted', main: true },
      { text: '不允许', outcome: 'denied' },
    ],
  })
  storage.set('albumAccess', access)
  return access
}

/** Whether the app may save pictures. Missing until the user was asked. */
export const albumAccess = () => storage.get('albumAccess') || undefined

/** Lets the phone ask, unless the user has agreed before. */
export const requestAlbumAccess = async () =>
  albumAccess() === 'granted' ? 'granted' : askForAccess('相册', '“Zentrovi”想把图片保存到你的相册')

/** The app's page in the phone's settings. */
export const openAlbumSettings = () => askForAccess('系统设置 · Zentrovi', '保存图片到相册')

/** Puts a video into the album. Answers whether it could be loaded. */
export async function saveVideo(address: string) {
  const reply = await fetch(address)
  if (!reply.ok) return false
  const file = URL.createObjectURL(await reply.blob())
  keep(file, address.split('/').at(-1)!)
  URL.revokeObjectURL(file)
  return true
}

/** Puts a picture into the album as a PNG file. */
export async function savePicture(address: string) {
  const image = new Image()
  image.src = address
  await image.decode()
  const canvas = document.createElement('canvas')
  canvas.width = image.naturalWidth
  canvas.height = image.naturalHeight
  canvas.getContext('2d')!.drawImage(image, 0, 0)
  keep(canvas.toDataURL('image/png'), `${Date.now()}.png`)
}
