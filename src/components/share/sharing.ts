import type { ShallowRef } from 'vue'
import { domToBlob, domToPng } from 'modern-screenshot'
import type { Api, Id } from '@contract'
import { shareWebPage } from '@/phone/wechat'
import { picture } from '@/picture'
import { ask } from '@/request/ask'
import { uploadCommonFile } from '@/request/upload'
import { toast } from '@/runtime/feedback'

type LinkType = Api['/user/generate_wx_url']['body']['url_type']

/** An address that opens a page of the app from anywhere. Nothing, and the reason is shown, when there is none. */
export async function linkTo(path: string, query: object, url_type: LinkType = 'url_Link') {
  const link = await ask('/user/generate_wx_url', { path, params: JSON.stringify(query), url_type })
  return link?.url
}

/** The query of a page that was opened from a share. */
export const sharedQuery = (id: Id = '') => ({ id, isShare: 1 })
export const sharedPath = (path: string, id: Id = '') => `${path}?id=${id}&isShare=1`

export async function shareToMoments(title: string, path: string, id?: Id) {
  const url = await linkTo(path, sharedQuery(id))
  if (!url) return
  const logo = picture('/static/img/my/zentrovi_logo.png')
  if ((await shareWebPage({ title, url, picture: logo })) === 'done') toast('分享成功', 2000, 'success')
}

const options = {
  // The cards use the phone's own fonts.
  font: false,
  onCloneEachNode(copy: Node) {
    // So browsers call the box that clamps lines; under that name the copy wouldn't.
    if (copy instanceof HTMLElement && copy.style.display === 'flow-root') copy.style.display = '-webkit-box'
  },
} as const

/** Draws an element as a picture to keep. */
export const toPicture = (element: HTMLElement) => domToPng(element, { ...options, scale: 3 })

/** Gives the address of a card's picture for a chat, uploaded once. Without an upload the card goes without picture. */
export function useCardUpload(card: Readonly<ShallowRef<HTMLElement | null>>) {
  let address = ''
  return async () => {
    if (address) return address
    const file = new File([await domToBlob(card.value!, { ...options, scale: 2.5 })], `${Date.now()}.png`, {
      type: 'image/png',
    })
    const answer = await uploadCommonFile(file).catch(() => undefined)
    return (address = answer?.data?.fullurl ?? '')
  }
}
