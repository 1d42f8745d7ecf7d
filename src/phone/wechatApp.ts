import { shallowRef } from 'vue'
import { loadCode } from '@/runtime/load'
import { settings } from '@/settings'
import { onPhone } from './device'

let introduced: Promise<void> | undefined

/** The phone's WeChat, where it is installed. It hears of the app at the first use: the user has agreed by then. */
export async function findWeChat() {
  if (!onPhone || !settings.wechatLink) return
  const { CapacitorWechat } = await loadCode(() => import('@capgo/capacitor-wechat'))
  introduced ??= CapacitorWechat.initialize({ appId: settings.wechatApp, universalLink: settings.wechatLink })
  await introduced
  const { installed } = await CapacitorWechat.isInstalled()
  return installed ? { CapacitorWechat } : undefined
}

const isThere = shallowRef(!onPhone)
const look = async () => (isThere.value = !!(await findWeChat().catch(() => undefined)))
let isWatched = !onPhone

/** Whether WeChat can sign in, share and pay. A phone tells a moment after the first question. */
export function hasWeChat() {
  if (!isWatched) {
    isWatched = true
    void look()
    // Whoever comes back may have installed it.
    document.addEventListener('visibilitychange', look)
  }
  return isThere.value
}

/** How long WeChat may take to cover the app, and its answer to arrive after the user. */
const TIME_TO_OPEN = 10_000
const TIME_TO_ANSWER = 1500

/** What WeChat answers. Nothing when the user came back by the app switcher, which WeChat never hears of. */
export async function answerOf<Answer>(request: Promise<Answer>) {
  const over = new AbortController()
  const silence = new Promise<undefined>((done) => {
    const wait = (time: number) => setTimeout(() => document.hidden || done(undefined), time)
    const options = { signal: over.signal }
    document.addEventListener('visibilitychange', () => wait(TIME_TO_ANSWER), options)
    wait(TIME_TO_OPEN)
  })
  return Promise.race([request, silence]).finally(() => over.abort())
}
