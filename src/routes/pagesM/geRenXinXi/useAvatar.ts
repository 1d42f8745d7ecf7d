import { computed, shallowRef } from 'vue'
import { requestImagePermission } from '@/app/permission'
import { choosePictures } from '@/phone/pictures'
import { onStage } from '@/phone/stage'
import { uploadCommonFile } from '@/request/upload'
import { toast } from '@/runtime/feedback'

/** A picture as it was chosen, and what was cut out of it for the maps. */
type Face = 'avatar' | 'circle_avatar' | 'mini_avatar'

interface Upload {
  file: File
  address: Promise<string | undefined>
}

async function upload(file: File) {
  const answer = await uploadCommonFile(file).catch(() => undefined)
  return answer?.data?.fullurl
}

/** The user's picture, uploaded while the form is filled in. */
export function useAvatar(stored: () => string) {
  const chosen = shallowRef<string>()
  const uploads = new Map<Face, Upload>()

  function send(face: Face, file: File) {
    const address = upload(file)
    uploads.set(face, { file, address })
    return address
  }

  async function choose() {
    try {
      await requestImagePermission()
    } catch {
      return
    }
    const [file] = await choosePictures(1)
    if (!file) return
    if (file.size > 6 * 1024 * 1024) return toast('上传图片大小不能超过6MB', 2000)
    uploads.clear()
    void send('avatar', file)
    chosen.value = URL.createObjectURL(file)
    const cuts = await onStage<Record<'normal' | 'mini', File> | undefined>(
      () => import('@/components/CircleCropper.vue'),
      { image: chosen.value },
    )
    if (!cuts) return
    void send('circle_avatar', cuts.normal)
    void send('mini_avatar', cuts.mini)
  }

  /** What the form sends, once every upload is done. One that has failed is tried again; in vain, it gives nothing. */
  async function uploaded() {
    // Without its cuts a new picture empties the old ones.
    const faces: Partial<Record<Face, string>> = uploads.size
      ? { circle_avatar: '', mini_avatar: '' }
      : { avatar: stored() }
    for (const [face, { file, address }] of uploads) {
      const found = (await address) ?? (await send(face, file))
      if (!found) return toast('头像上传失败，请稍后重试', 3000)
      faces[face] = found
    }
    return faces
  }

  return { shown: computed(() => chosen.value ?? stored()), choose, uploaded }
}
