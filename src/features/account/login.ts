import type { ApiAnswer } from '@contract'
import type { CarrierCheck } from '@contract/paths/account'
import { globalData } from '@/app/globalData'
import { openVerification, preLogin } from '@/phone/oneClick'
import { toast } from '@/runtime/feedback'
import { openPage, openPages } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { completeSignIn, signInPage } from './completeSignIn'
import { wait } from '@/tool'

declare global {
  interface AppStorage {
    /** What the backend gave for the last check of this phone's number. */
    my_token: string
  }
}

const verificationPage = {
  icon: '/static/img/zentrovi_logo.png',
  slogan: '登录后更精彩，找工作更轻松',
  confirmText: '本机号码一键登录',
  otherText: '其他手机号登录',
  terms: {
    before: '我已阅读并同意',
    item: '隐私政策',
    address: `${globalData.static_url}/static/privacyAgreement.html`,
    after: '并使用本机号码登录',
  },
}

/** Gives the carrier's answer to the backend, which answers a token to sign in with. */
async function exchange(check: CarrierCheck) {
  const reply = await fetch(`${globalData.request_url}/user/login_auth`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(check),
  })
  const { data, msg } = (await reply.json()) as ApiAnswer<{ token: string } | null>
  if (data?.token) storage.set('my_token', data.token)
  else toast(msg, 3000)
  return data?.token
}

export const loginOneTouch = (token: string) =>
  attempt(async () => {
    const session = await ask('/user/mobileloginOneTouch', { token })
    if (session) void completeSignIn(session, 'oneClick')
  })

/** The user has left the sign-in page and tapped nothing since: what loads below it must not lead him back there. */
let hasLeft = false

export function leaveSignIn() {
  hasLeft = true
  addEventListener('click', () => (hasLeft = false), { capture: true, once: true })
}

async function verifyOwnNumber(options?: { stays: true }) {
  if (hasLeft || openPages().some(({ path }) => path === signInPage)) return
  if (!(await preLogin())) {
    await wait(200)
    await openPage(signInPage, options)
    return
  }
  const earlier = await attempt(() =>
    apiPost('/user/get_login_auth', { token: storage.get('my_token') }).catch((failure: ApiAnswer<never>) => {
      // Nobody is signed in, so a refused session only means that the number has to be checked anew.
      if (failure.code !== 401) throw failure
      return failure
    }),
  )
  if (!earlier) return
  await openVerification({
    ...verificationPage,
    async verified(check) {
      const token = earlier.code === 200 ? earlier.data.token : await exchange(check)
      if (!token) return false
      void loginOneTouch(token)
      await wait(500)
      return true
    },
    async otherNumber() {
      await openPage(signInPage, options)
      await wait(300)
    },
  })
}

let running: Promise<void> | undefined

/** Signs in with the phone's own number, or leads to the sign-in page. Several requests may ask at once. */
export const toMobileLogin = (options?: { stays: true }) =>
  (running ??= verifyOwnNumber(options).finally(() => (running = undefined)))
