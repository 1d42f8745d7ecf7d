import { requestImagePermission } from '@/app/permission'
import { choosePictures } from '@/phone/pictures'
import { toast } from '@/runtime/feedback'
import { useUploads, type UploadOptions } from './useUploads'

interface Options extends UploadOptions {
  /** How many can be chosen in one go. */
  atOnce?: number
  /** The largest that one may be. */
  megabytes?: number
}

/** The pictures of a form. `PictureField` shows them. */
export function usePictures({ most = 6, atOnce = most, megabytes = 6, send }: Options = {}) {
  async function choose(room: number) {
    try {
      await requestImagePermission()
    } catch {
      return []
    }
    const files = await choosePictures(Math.min(atOnce, room))
    if (files.every((file) => file.size <= megabytes * 1024 * 1024)) return files
    toast(`上传图片大小不能超过${megabytes}MB`, 2000)
    return []
  }
  return useUploads('图片', choose, { most, send })
}
