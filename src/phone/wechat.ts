import type { ShareOptions } from '@capacitor/share'
import { loadCode } from '@/runtime/load'
import { settings } from '@/settings'
import { onPhone } from './device'
import { askOutside } from './outside'
import { askOutcome, onStage } from './stage'

/** The accounts of this phone's WeChat. The first one has signed in here before. */
const accounts = [
  { name: '林志强', openid: 'wechat-linzhiqiang' },
  { name: '阿明', openid: 'wechat-aming' },
]

/** Answers a code for the backend, or nothing when the user refuses. */
export async function authorizeWeChat() {
  const openid = await askOutcome({
    title: '微信',
    lines: ['Zentrovi 申请使用你的微信账号登录'],
    choices: [
      ...accounts.map(({ name, openid }, i) => ({
        text: `以“${name}”的身份登录`,
        outcome: openid,
        main: i === 0 || undefined,
      })),
      { text: '拒绝', outcome: '' },
    ],
  })
  if (openid) return (await askOutside('/wechat/authorize', { openid })).code
}

/** The phone's share sheet, where WeChat stands among the others. */
async function shareOnPhone(message: ShareOptions): Promise<ShareOutcome> {
  const { Share } = await loadCode(() => import('@capacitor/share'))
  try {
    await Share.share(message)
    return 'done'
  } catch (failure) {
    return /cancel/i.test(String(failure)) ? 'cancelled' : 'failed'
  }
}

/** Lets the user send a text to a chat. Answers whether it was sent. */
export async function shareText(text: string) {
  if (onPhone) return (await shareOnPhone({ text })) === 'done'
  return askOutcome<boolean>({
    title: '微信 · 发送给朋友',
    lines: [text],
    choices: [
      { text: '发送', outcome: true, main: true },
      { text: '取消', outcome: false },
    ],
  })
}

export type ShareOutcome = 'done' | 'cancelled' | 'failed'

interface Message {
  title: string
  picture: string
}

interface Card extends Message {
  path: string
  /** What a link says in place of a picture that tells it all. */
  about?: string
}

/** In a browser: the message as WeChat would show it. */
const showMessage = (message: Message) =>
  onStage<ShareOutcome>(() => import('./views/WeChatShare.vue'), message)

/** Sends a chat a card that opens a page of the mini-program. A phone's share sheet sends a link to that page. */
export function shareMiniProgram({ about, ...card }: Card) {
  if (!onPhone) return showMessage({ ...card, ...settings.miniProgram })
  const { href } = new URL(`#${card.path}`, settings.miniProgram.url)
  return shareOnPhone({ text: card.title || about, url: href })
}

/** Puts a link to a web page among the user's moments. */
export const shareWebPage = (link: Message & { url: string }) =>
  onPhone ? shareOnPhone({ text: link.title, url: link.url }) : showMessage(link)
