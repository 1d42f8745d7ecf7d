import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { onPhone } from './device'
import { keep } from './files'
import { askOutcome } from './stage'
import { offerSettings, openSettings, platform } from './system'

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

/** Whether the app may save pictures. Missing until the user was asked; a phone asks when the first one is saved. */
export const albumAccess = () => (onPhone ? 'granted' : storage.get('albumAccess') || undefined)

/** Lets the phone ask, unless the user has agreed before. */
export const requestAlbumAccess = async () =>
  albumAccess() === 'granted' ? 'granted' : askForAccess('相册', '“Zentrovi”想把图片保存到你的相册')

/** The app's page in the phone's settings. */
export const openAlbumSettings = () =>
  onPhone ? openSettings() : askForAccess('系统设置 · Zentrovi', '保存图片到相册')

/** Puts a file of its kind into the phone's album. Android wants an album of the app's own. */
async function saveOnPhone(kind: 'Photo' | 'Video', path: string) {
  const { Media } = await loadCode(() => import('@capacitor-community/media'))
  if (platform === 'ios') return Media[`save${kind}`]({ path })
  const name = 'Zentrovi'
  // It may be there already.
  await Media.createAlbum({ name }).catch(() => {})
  const albums = await Media.getAlbumsPath()
  return Media[`save${kind}`]({ path, albumIdentifier: `${albums.path}/${name}` })
}

/** Puts a video into the album. Answers whether it is there. */
export async function saveVideo(address: string) {
  if (onPhone) {
    try {
      await saveOnPhone('Video', address)
      return true
    } catch (failure) {
      if ((failure as { code?: string }).code === 'accessDenied')
        await offerSettings('未授权相册权限，无法保存视频')
      return false
    }
  }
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
  const file = canvas.toDataURL('image/png')
  if (onPhone) await saveOnPhone('Photo', file)
  else keep(file, `${Date.now()}.png`)
}
