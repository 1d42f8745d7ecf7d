import { dialog } from '@/app/dialog'
import { albumAccess, openAlbumSettings, requestAlbumAccess, savePicture } from '@/phone/album'
import { readDataUrl } from '@/phone/files'
import { platform } from '@/phone/system'
import { toast } from '@/runtime/feedback'

const offerSettings = () =>
  dialog.confirm({
    title: '相册访问权限',
    content: '点击确认前往获取权限',
    confirm: openAlbumSettings,
  })

/** Whether the album is open, after asking for it. An iPhone asks only once. */
async function openAlbum() {
  const decided = platform === 'ios' ? albumAccess() : undefined
  const access = decided ?? (await requestAlbumAccess())
  if (platform === 'ios' && !decided) toast(access === 'granted' ? '开始下载' : '授权失败,已拒绝')
  else if (access === 'restricted') toast('权限校验错误')
  else if (access === 'denied') offerSettings()
  return access === 'granted'
}

/** Saves a picture, given as a data URL, into the phone's album and tells the user how it went. */
async function download(picture: string) {
  if (!(await openAlbum())) return
  try {
    await savePicture(picture)
    toast('图片保存成功')
  } catch (failure) {
    const { code, message } = failure as Error & { code?: string }
    // A phone asks for itself, and says only now what the user answered.
    if (code === 'accessDenied') offerSettings()
    else toast(`图片保存失败${message}`)
  }
}

export const UseDownloadBase64ImagesHooks = () => ({ download, pathToBase64: readDataUrl })
