/*
 * Signs users in by text message, password, carrier check or WeChat, and registers a phone number
 * the first time its holder proves it. Most ways end in one function that opens the session and
 * reports whether the user is new. Steps that span several requests are joined by passes: one
 * request issues a pass for a purpose, and a later one presents it under the same purpose. A
 * WeChat account without a user gets such a pass and must be bound to a phone number first.
 */
import { isMobile, type SessionUser } from '@contract'
import type { AccountPaths } from '@contract/paths/account'
import { Reply, type Answers, type Call } from '../answering'
import { refuse } from '../refusal'
import { checkedNumber } from '../outside/carrier'
import { findPass, issuePass, usePass } from '../account/passes'
import { isPassword } from '../account/password'
import { text } from '../read'
import type { User } from '../records'
import { signIn } from '../account/session'
import { checkSms, sendSms } from '../account/sms'
import type { Store } from '../store'

/** The centre of the town, until the phone tells where it is. */
const townCentre = { latitude: 24.4798, longitude: 118.0894 }

export function readMobile(value: unknown) {
  const mobile = text(value)
  return isMobile(mobile) ? mobile : refuse('请输入有效的手机号码')
}

/**
 * Compares the number exactly, so callers pass one that has been through readMobile.
 */
export const userOf = (store: Store, mobile: string) => store.users.find((user) => user.mobile === mobile)

/** Everybody starts as a worker. */
function register({ store, position }: Call, mobile: string) {
  // One value serves for both joinedAt and seenAt, and their equality is what marks a user as new
  // when he enters. Two separate readings of the clock could differ. That comparison comes after
  // the call of signIn, which therefore must not touch seenAt.
  const joinedAt = store.now()
  return store.users.add({
    mobile,
    password: '',
    role: 2,
    realName: '',
    nickname: `工友${mobile.slice(-4)}`,
    avatar: '',
    wechat: '',
    email: '',
    sex: 0,
    birthday: '',
    ethnic: '',
    isReal: 0,
    company: 0,
    ...(position ?? townCentre),
    isLocated: !!position,
    joinedAt,
    seenAt: joinedAt,
  })
}

export const sessionUser = (user: User, token: string, isNew = false): SessionUser => ({
  token,
  id: user.id,
  user_id: user.id,
  role_status: user.role,
  is_users: isNew ? 1 : 0,
  real_name: user.realName,
  nickname: user.nickname,
  username: '',
  avatar: user.avatar,
  mobile: user.mobile,
})

/** Whoever wasn't seen since he registered is still new: the answer that told him so may have got lost. */
const enter = ({ store, token }: Call, user: User) =>
  sessionUser(user, signIn(store, user, token), user.seenAt === user.joinedAt)

/** For whoever has proved that the phone number is his. */
const enterByMobile = (call: Call, mobile: string) =>
  enter(call, userOf(call.store, mobile) ?? register(call, mobile))

/**
 * A function and not a value, so that the refusal happens only when the left side of ?? has
 * nothing.
 */
const carrierExpired = () => refuse('本机号码验证已失效，请重试')
const wechatExpired = () => refuse('微信授权已失效，请重新登录')

export const signIns = {
  '/sms/send'({ mobile, event }, { store }) {
    sendSms(store, readMobile(mobile), text(event))
    return null
  },

  '/user/mobilelogin'(body, call) {
    const mobile = readMobile(body.mobile)
    // The code is checked before anything else happens, so an unproved number never leads to a
    // registration.
    checkSms(call.store, mobile, 'login', text(body.captcha))
    return enterByMobile(call, mobile)
  },

  '/user/login'({ account, password }, call) {
    const user = userOf(call.store, readMobile(account))
    // An unknown number and a wrong password get the same answer.
    if (!user || !isPassword(text(password), user.password)) refuse('手机号或密码不正确，也可以用验证码登录')
    return enter(call, user)
  },

  '/user/login_auth'({ access_token, openid }, { store }) {
    const mobile = checkedNumber(store, text(access_token), text(openid)) ?? carrierExpired()
    // The proved number is wrapped in a pass instead of being sent back. The session is opened
    // later, when mobileloginOneTouch presents that pass.
    return { token: issuePass(store, 'oneClick', readMobile(mobile)) }
  },

  '/user/get_login_auth': ({ token }, { store }) => ({
    token: findPass(store, 'oneClick', text(token))?.token ?? carrierExpired(),
  }),

  '/user/mobileloginOneTouch': ({ token }, call) =>
    enterByMobile(call, usePass(call.store, 'oneClick', text(token)) ?? carrierExpired()),

  '/index/app_wx_login'({ code }, call) {
    const openid = usePass(call.store, 'wechat', text(code)) ?? wechatExpired()
    const user = call.store.users.find(({ wechatOpenid }) => wechatOpenid === openid)
    if (user) return enter(call, user)
    // The pass stands for the WeChat account until a phone number is proved. Code 210 tells the
    // app to go on to the binding step.
    return new Reply(210, { token: issuePass(call.store, 'binding', openid) }, '请先绑定手机号')
  },

  '/index/pre_login_mobile'({ mobile: typed, captcha, token }, call) {
    const mobile = readMobile(typed)
    // The pass is only looked up here, so a mistyped text message code doesn't cost the user his
    // WeChat sign-in.
    const pass = findPass(call.store, 'binding', text(token)) ?? wechatExpired()
    // For another number the pass is used up.
    const holder = call.store.users.find(({ wechatOpenid }) => wechatOpenid === pass.holder)
    // Once the account is bound, the pass still works for the number it was bound to, which allows
    // the same request to be repeated.
    if (holder && holder.mobile !== mobile) wechatExpired()
    checkSms(call.store, mobile, '', text(captcha))
    const bound = userOf(call.store, mobile)?.wechatOpenid
    // A number bound to this same WeChat account passes. One bound to another is refused before a
    // session is opened.
    if (bound && bound !== pass.holder) refuse('该手机号已绑定其他微信，请直接用手机号登录')
    const session = enterByMobile(call, mobile)
    // The user is looked up again because enterByMobile may have registered him just now. The
    // binding is written last, after all the refusals above.
    userOf(call.store, mobile)!.wechatOpenid = pass.holder
    return session
  },
} satisfies Partial<Answers<AccountPaths>>
