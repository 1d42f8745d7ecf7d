import { onBeforeUnmount, shallowReactive } from 'vue'
import { choosePictures } from '@/phone/pictures'
import { requestImagePermission } from '@/app/permission'
import { uploadCommonFile } from '@/request/upload'
import { toast } from '@/runtime/feedback'
import { onSecondChance } from '@/runtime/secondChance'

interface Options {
  /** A single picture gives way to the next one. */
  most?: number
  /** How many can be chosen in one go. */
  atOnce?: number
  megabytes?: 6 | 10
  /** Which address of an uploaded picture the form's path expects. */
  send?: 'url' | 'fullurl'
}

export interface Picture {
  /** What the grid shows. */
  shown: string
  /** What the form sends; missing until the upload is done. */
  address?: string
  /** Missing for a picture that was there before. */
  file?: File
  percent: number
  failed: boolean
}

/** The pictures of a form, uploaded while the user goes on filling it in. `PictureField` shows them. */
export function usePictures({ most = 6, atOnce = most, megabytes = 6, send = 'fullurl' }: Options = {}) {
  const items = shallowReactive<Picture[]>([])
  const uploads = new Map<Picture, Promise<void>>()

  async function transfer(picture: Picture) {
    picture.failed = false
    const answer = await uploadCommonFile(picture.file!, (percent) => (picture.percent = percent)).catch(
      () => undefined,
    )
    picture.address = answer?.code === 200 ? answer.data[send] : undefined
    picture.failed = !picture.address
    if (picture.failed) toast(answer?.msg || '图片上传失败，点击图片可重试', 3000)
  }

  function upload(picture: Picture) {
    uploads.set(picture, transfer(picture))
  }

  async function add() {
    try {
      await requestImagePermission()
    } catch {
      return
    }
    const files = await choosePictures(most === 1 ? 1 : Math.min(atOnce, most - items.length))
    if (files.some((file) => file.size > megabytes * 1024 * 1024))
      return toast(`上传图片大小不能超过${megabytes}MB`, 2000)
    if (most === 1 && files.length) items.pop()
    for (const file of files) {
      const picture = shallowReactive<Picture>({
        shown: URL.createObjectURL(file),
        file,
        percent: 0,
        failed: false,
      })
      items.push(picture)
      upload(picture)
    }
  }

  onSecondChance(() => items.forEach((picture) => picture.failed && upload(picture)))
  onBeforeUnmount(() => items.forEach(({ file, shown }) => file && URL.revokeObjectURL(shown)))

  return {
    items,
    most,
    add,
    retry: upload,
    remove: (picture: Picture) => void items.splice(items.indexOf(picture), 1),
    /** Fills in pictures that were uploaded earlier. */
    restore(addresses: string[], shownAt = (address: string) => address) {
      items.splice(0, items.length)
      for (const address of addresses)
        items.push({ shown: shownAt(address), address, percent: 100, failed: false })
    },
    /** The addresses to send, once every upload is done. Gives nothing, and says so, while one has failed. */
    async uploaded() {
      const settled = () => Promise.all(items.map((picture) => uploads.get(picture)))
      await settled()
      // Whoever sends the form wants them tried again.
      for (const picture of items) if (picture.failed) upload(picture)
      await settled()
      if (!items.some(({ failed }) => failed)) return items.map(({ address }) => address!)
      toast('有图片上传失败，请重试或删除后再提交', 3000)
    },
  }
}
