/*
 * Answers the requests about a user's account: sessions, phone number, password, settings and
 * leaving. Both ways to a new password run through changePassword, which checks the SMS code
 * before it touches the user; they differ in what follows, as resetpwd signs in anew and
 * forgot_password only ends sessions. Bodies arrive unchecked, so values are read or compared
 * before use.
 */
import { isGoodPassword, settingNames } from '@contract'
import type { AccountPaths } from '@contract/paths/account'
import { leave } from '../account/leaving'
import { isOn, switchSetting } from '../account/settings'
import { type Answers, type Call, type Unchecked } from '../answering'
import { refuse } from '../refusal'
import { hashPassword } from '../account/password'
import { profileOf } from '../profile/profile'
import { flag } from '../wording'
import { number, text } from '../read'
import type { User } from '../records'
import { endSessions, sessionOf, signIn } from '../account/session'
import { checkSms } from '../account/sms'
import { tellUnread } from '../notices/unread'
import { readMobile, sessionUser, signIns, userOf } from './signIn'

/** Sets the password of whoever holds the phone that the SMS code went to. */
function changePassword(
  { store }: Call,
  { mobile, captcha, newpassword }: Unchecked<AccountPaths['/user/resetpwd']['body']>,
): User {
  const password = text(newpassword)
  // Comes before checkSms, so that a password that is turned down does not use up the code.
  if (!isGoodPassword(password)) refuse('密码必须为6-30位，至少包含字母、数字,特殊字符其中两项')
  const number = readMobile(mobile)
  checkSms(store, number, 'resetpwd', text(captcha))
  const user = userOf(store, number) ?? refuse('该手机号还没有注册')
  user.password = hashPassword(password)
  // Starts the two weeks in which the account cannot be closed.
  user.securedAt = store.now()
  return user
}

export const account: Answers<AccountPaths> = {
  ...signIns,

  // Reading `me` refuses a visitor.
  '/token/check': (_body, { me }) => me && null,

  '/user/logout'(_body, { store, token }) {
    const session = sessionOf(store, token)
    if (session) store.sessions.remove(session.id)
    return null
  },

  '/user/checkKickingInfo'({ token }, { store }) {
    // The token comes from the body. A kicked session is still found by it, until kickingInfoRead
    // removes the row.
    const session = sessionOf(store, text(token))
    return session?.kicked ? { message: { msg: session.kicked } } : null
  },

  '/user/kickingInfoRead'({ token }, { store }) {
    const session = sessionOf(store, text(token))
    if (session?.kicked) store.sessions.remove(session.id)
    return null
  },

  // The app asks this at every start: a visitor is not sent to the sign-in for it.
  '/user/get_userinfo': (_body, { store, caller }) => profileOf(store, caller ?? refuse('请先登录')),

  '/user/bind_mobile'({ mobile, code }, { store, me }) {
    const number = readMobile(mobile)
    checkSms(store, number, '', text(code))
    const owner = userOf(store, number)
    // The user's own number passes, so confirming it again is no error.
    if (owner && owner !== me) refuse('该手机号已绑定其他账号')
    // Must run before the number is overwritten, or the change would go unnoticed and securedAt
    // would stay as it was.
    if (me.mobile !== number) me.securedAt = store.now()
    me.mobile = number
    return null
  },

  '/user/resetpwd'(body, call) {
    if (text(body.mobile) !== call.me.mobile) refuse('请使用当前账号绑定的手机号')
    // The arguments are worked out first, so a refused code leaves the sessions alone. Passing the
    // current token spares that session until the new one is used.
    return { token: signIn(call.store, changePassword(call, body), call.token) }
  },

  '/user/forgot_password'(body, call) {
    // Ends the user's sessions except one under the token of this request.
    endSessions(call.store, changePassword(call, body), '登录密码已修改，请重新登录。', call.token)
    return null
  },

  /** The session goes on under its token: an answer that gets lost locks nobody out. */
  '/user/switch_login'({ token }, { store }) {
    const session = sessionOf(store, text(token))
    const user = session && !session.kicked && store.users.get(session.userId)
    return user ? sessionUser(user, session.token) : refuse('该账号的登录已失效，请重新登录')
  },
  '/user/get_info': (_body, { me }) => ({ mobile: me.mobile }),
  '/user/deactivate'(_body, call) {
    leave(call.store, call.me)
    return null
  },

  '/user/get_user_setting': (_body, { store, me }) =>
    Object.fromEntries(
      settingNames.map((name, place) => {
        const state = flag(isOn(store, me.id, name))
        // The places alternate in type: 0, 2 and so on go out as text, 1, 3 and so on as flag
        // gives them.
        return [name, place % 2 ? state : `${state}`]
      }),
    ),
  '/user/set_user_setting'({ name, value }, { store, me }) {
    // Finding the name in the list both rejects unknown ones and gives it the type that
    // switchSetting needs.
    const setting = settingNames.find((each) => each === name) ?? refuse('没有这项设置')
    // A value that reads as 0 switches off, others switch on.
    switchSetting(store, me.id, setting, number(value) !== 0)
    tellUnread(store, me.id)
    return null
  },
}
