import { toast } from '@/runtime/feedback'
import { loadCode } from '@/runtime/load'
import { onPhone } from './device'
import { chooseFiles } from './files'
import { choose } from './stage'

/** Pictures as small as they can be and still show everything. */
const size = { quality: 80, targetWidth: 2000, targetHeight: 2000, correctOrientation: true }

async function takePictures(source: 'camera' | 'album', limit: number) {
  const { Camera } = await loadCode(() => import('@capacitor/camera'))
  if (source === 'camera') return [await Camera.takePhoto(size)]
  return (await Camera.chooseFromGallery({ ...size, limit, allowMultipleSelection: limit > 1 })).results
}

/** Whoever leaves the camera or the album has chosen none. */
function tellFailure({ code }: { code?: string }) {
  if (code !== 'OS-PLUG-CAMR-0006' && code !== 'OS-PLUG-CAMR-0020')
    toast('无法打开相机或相册，请在系统设置中允许', 3000)
}

async function toFile({ webPath }: { webPath?: string }, place: number) {
  const content = await (await fetch(webPath!)).blob()
  const type = content.type || 'image/jpeg'
  return new File([content], `${Date.now()}-${place}.${type.split('/')[1]}`, { type })
}

async function chooseOnPhone(most: number) {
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

/** Lets the user choose pictures from the album or the camera. Gives none when they change their mind. */
export const choosePictures = (most: number) => (onPhone ? chooseOnPhone(most) : chooseFiles('image/*', most))
