import type { ShareOptions } from '@capacitor/share'
import type { WechatShareOptions } from '@capgo/capacitor-wechat'
import { settings } from '@/settings'
import { isCancelled, onPhone } from './device'
import { askOutside } from './outside'
import { shareOnPhone, type ShareOutcome } from './sharing'
import { askOutcome, onStage } from './stage'
import { answerOf, findWeChat } from './wechatApp'
import { messagePicture } from './wechatPicture'

/** The accounts of this phone's WeChat. The first one has signed in here before. */
const accounts = [
  { name: '林志强', openid: 'wechat-linzhiqiang' },
  { name: '阿明', openid: 'wechat-aming' },
]

async function authorizeOnPhone() {
  const wechat = await findWeChat()
  // Tells the answer to this request from one that another app has made up.
  const state = crypto.getRandomValues(new Uint32Array(4)).join('-')
  const request = wechat?.CapacitorWechat.auth({ scope: 'snsapi_userinfo', state })
  const answer = request && (await answerOf(request).catch(() => undefined))
  return answer?.state === state ? answer.code : undefined
}

/** Answers a code for the backend, or nothing when the user refuses. */
export async function authorizeWeChat() {
  if (onPhone) return authorizeOnPhone()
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

/** Chats and moments, as WeChat counts them. */
const CHAT = 0
const MOMENTS = 1

/** Sends a message through the phone's WeChat. Where that isn't installed, the phone's share sheet sends `instead`. */
async function send(
  message: () => Promise<WechatShareOptions>,
  instead: ShareOptions,
): Promise<ShareOutcome> {
  const wechat = await findWeChat()
  if (!wechat) return shareOnPhone(instead)
  try {
    const sent = wechat.CapacitorWechat.share(await message())
    return (await answerOf(sent.then(() => 'done' as const))) ?? 'cancelled'
  } catch (failure) {
    return isCancelled(failure) ? 'cancelled' : 'failed'
  }
}

/** Lets the user send a text to a chat. Answers whether it was sent. */
export async function shareText(text: string) {
  if (onPhone) return (await send(async () => ({ scene: CHAT, type: 'text', text }), { text })) === 'done'
  return askOutcome<boolean>({
    title: '微信 · 发送给朋友',
    lines: [text],
    choices: [
      { text: '发送', outcome: true, main: true },
      { text: '取消', outcome: false },
    ],
  })
}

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
const showMessage = (message: Message & { url: string; path?: string; account?: string }) =>
  onStage<ShareOutcome>(() => import('./views/WeChatShare.vue'), message)

/** Sends a chat a card that opens a page of the mini-program. A phone's share sheet sends a link to that page. */
export function shareMiniProgram({ about, ...card }: Card) {
  const { account, url } = settings.miniProgram
  if (!onPhone) return showMessage({ ...card, account, url })
  const message = async () => ({
    scene: CHAT,
    type: 'miniprogram' as const,
    title: card.title,
    imageUrl: await messagePicture(card.picture, 500, 400),
    miniProgramUsername: account,
    miniProgramPath: card.path,
    miniProgramWebPageUrl: url,
  })
  return send(message, { text: card.title || about, url: new URL(`#${card.path}`, url).href })
}

/** Puts a link to a web page among the user's moments. */
export function shareWebPage({ title, picture, url }: Message & { url: string }) {
  if (!onPhone) return showMessage({ title, picture, url })
  const message = async () => ({
    scene: MOMENTS,
    type: 'link' as const,
    title,
    link: url,
    thumbUrl: await messagePicture(picture, 120, 120),
  })
  return send(message, { text: title, url })
}
