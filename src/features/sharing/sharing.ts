import type { ShallowRef } from 'vue'
import { domToPng } from 'modern-screenshot'
import type { Api, Id } from '@contract'
import { shareWebPage } from '@/phone/wechat'
import { picture } from '@/picture'
import { ask } from '@/request/ask'
import { uploadCommonFile } from '@/request/upload'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'

type LinkType = Api['/user/generate_wx_url']['body']['url_type']

/** An address that opens a page of the app from anywhere. Nothing, and the reason is shown, when there is none. */
export async function linkTo(path: string, query: object, url_type: LinkType = 'url_Link') {
  const link = await ask('/user/generate_wx_url', { path, params: JSON.stringify(query), url_type })
  return link?.url
}

/** The query of a page that is opened from a share. */
export const sharedQuery = (id: Id = '') => ({ id, isShare: 1 })

export async function shareToMoments(title: string, path: string, id?: Id) {
  const url = await linkTo(path, sharedQuery(id))
  if (!url) return
  const logo = picture('/static/img/my/zentrovi_logo.png')
  if ((await shareWebPage({ title, url, picture: logo })) === 'done') toast('分享成功', 2000, 'success')
}

/** Nothing else can be tapped while the step runs. */
export async function whileLoading<Result>(text: string, step: () => Promise<Result>) {
  showLoading(text, { mask: true })
  return step().finally(hideLoading)
}

/** A card as a PNG data URL. */
const draw = (card: HTMLElement, scale: number) =>
  domToPng(card, {
    scale,
    // The card's own size: a small screen shows it smaller.
    width: card.offsetWidth,
    height: card.offsetHeight,
    // The cards use the phone's own fonts.
    font: false,
    // Variables are worked out by now, and there are hundreds.
    includeStyleProperties: [...getComputedStyle(card)].filter((name) => !name.startsWith('--')),
    onCloneEachNode(copy) {
      // So browsers call the box that clamps lines; under that name the copy wouldn't.
      if (copy instanceof HTMLElement && copy.style.display === 'flow-root')
        copy.style.display = '-webkit-box'
    },
  })

export const drawPoster = (card: HTMLElement, loading = '分享内容加载中') =>
  whileLoading(loading, () => draw(card, 3))

async function uploadPicture(dataUrl: string) {
  const content = await (await fetch(dataUrl)).blob()
  const file = new File([content], `${Date.now()}.png`, { type: content.type })
  const answer = await uploadCommonFile(file).catch(() => undefined)
  return answer?.data?.fullurl ?? ''
}

/** Gives the address of a card's picture for a chat. Without an upload the card goes without picture. */
export function useCardUpload(card: Readonly<ShallowRef<HTMLElement | null>>) {
  let address = ''
  return async () =>
    (address ||= await whileLoading('分享内容加载中', async () =>
      uploadPicture(await draw(card.value!, 2.5)),
    ))
}
