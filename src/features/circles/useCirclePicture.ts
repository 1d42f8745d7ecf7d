import type { CircleEditInfo } from '@contract'
import { globalData, storedPath } from '@/app/globalData'
import { usePictures } from '@/hooks/usePictures'
import { bothUploaded, useUploads, type Upload } from '@/hooks/useUploads'
import { onStage } from '@/phone/stage'

/** The picture of a circle, and the logo that is cut out of it. `PictureField` shows the picture. */
export function useCirclePicture(known: () => CircleEditInfo | undefined) {
  const pictures = usePictures({ most: 1, send: 'url' })
  pictures.follow(() => [known()?.imgs ?? ''].filter(Boolean))

  async function cut() {
    const image = pictures.items[0]!.shown
    const load = () => import('@/components/CircleCropper.vue')
    const cuts = await onStage<{ normal: File } | undefined>(load, { image })
    return cuts ? [cuts.normal] : []
  }
  const logo = useUploads('头像', cut, { most: 1 })

  return {
    ...pictures,
    async add() {
      await pictures.add()
      if (pictures.items.length) await logo.add()
    },
    remove(picture: Upload) {
      logo.restore([])
      return pictures.remove(picture)
    },
    /**
     * What the form sends, once both are there. When nothing was cut out, a known circle keeps its logo, and the picture of a
     * new one is its logo, too.
     */
    async sent() {
      const sent = await bothUploaded(pictures, logo)
      if (!sent) return
      const [picture, face] = sent
      const imgs = storedPath(picture[0] ?? '')
      return { imgs, circle_avatar: face[0] ?? (known() ? undefined : globalData.local_url + imgs) }
    },
  }
}
