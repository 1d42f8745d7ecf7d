/*
 * Serves the menus, search words and share links of the start tabs, and changes the caller's
 * points, job status and role. Both rewards are booked in the purse after a check that they are
 * still due: the sign-in asks the list of days, the welcome looks for an earlier entry with its
 * cause.
 */
import { BOSS, WORKER, type Api } from '@contract'
import { Reply, type Answers } from '../answering'
import { refuse } from '../refusal'
import { homeMenu, myTools } from '../menus'
import { oncePerNumber } from '../once'
import { book } from '../purse'
import { resumeOf, startWork } from '../people'
import { choice, number, record, text } from '../read'
import { signInDays } from '../tasks/signInDays'

const hotWords =
  '钢筋工 木工 泥瓦工 电工 水暖工 油漆工 架子工 焊工 塔吊司机 挖掘机 防水 小工 班组 日结 包吃住'.split(' ')

const WELCOME = 20

/** The query of a page comes as a record or as its JSON text. */
function readParams(params: unknown) {
  // An empty string is passed on as it stands, since JSON.parse would throw on it. Both bad JSON
  // and a failing record end in the same refusal.
  try {
    return record(typeof params === 'string' && params ? JSON.parse(params) : params)
  } catch {
    return refuse('链接参数有误')
  }
}

/** The tabs Home and My. */
export const home = {
  '/tool/get_wxapp_menu': ({ version }, { user, origin }) => homeMenu(user?.role ?? 2, text(version), origin),
  '/tool/get_my_wxapp_menu': ({ role_status, version }, { origin }) =>
    myTools(choice(role_status, [2, 1]), text(version), origin),
  /** Another few every time. */
  '/tool/hot_search': (_body, { store }) => {
    // The start moves on by one word each second and wraps round. With 15 words, second 1003
    // starts at index 13, so the last two words come first and eight from the front fill up the
    // ten.
    const start = Math.floor(store.now() / 1000) % hotWords.length
    return [...hotWords.slice(start), ...hotWords.slice(0, start)].slice(0, 10)
  },
  '/user/generate_wx_url': ({ path, params }, call) => {
    const page = text(path, 200)
    // Allows one leading slash at most, followed by a word character: '/pages/index/index' passes,
    // while '//x' and anything with a dot, '?' or '#' do not.
    if (!/^\/?\w[\w/-]*$/.test(page)) refuse('链接地址有误')
    const query = new URLSearchParams()
    for (const [name, value] of Object.entries(readParams(params))) query.set(name, text(value, 500))
    // Whoever shares the app itself invites.
    if (page === '/pages/index/index' && call.caller)
      return { url: `${call.origin}/#/utils/tg?type=Invite&inviteID=${call.caller.id}` }
    // The template brings its own slash, so a leading one is cut off the path.
    return { url: `${call.origin}/#/${page.replace(/^\//, '')}${query.size > 0 ? `?${query}` : ''}` }
  },

  '/user/popover_qian_dao_list': (_body, { store, me }) => ({ list: signInDays(store, me) }),
  '/user/qian_dao': (_body, { store, me }) => {
    const today = signInDays(store, me).find((day) => day.is_same_day)!
    if (today.is_sign_in) refuse('今日已签到，明天再来吧')
    book(store, me, 'points', today.score, { cause: 'signIn', title: '每日签到' })
    return new Reply(200, null, '签到成功')
  },
  '/my/newUsersGetPoints': (_body, { store, me }) => {
    // Asked before and after the booking. An account that has the entry gets null again without
    // more points. If the mobile number was used up by another account, nothing is booked, the
    // entry is still missing and the request is refused.
    const isWelcomed = () =>
      store.entries.find(({ userId, cause }) => userId === me.id && cause === 'welcome') !== undefined
    if (!isWelcomed())
      oncePerNumber(store, 'welcome', me.mobile, () =>
        book(store, me, 'points', WELCOME, { cause: 'welcome', title: '新人奖励' }),
      )
    return isWelcomed() ? null : refuse('该手机号已领取过新人奖励')
  },

  '/user/changingUnemployedState': ({ unemployed_status }, { store, me }) => {
    if (choice(unemployed_status, [1, 2]) === 1) resumeOf(store, me).jobStatus = 4
    else startWork(store, me)
    return null
  },
  '/user/changingTheRoleState': ({ role_status }, { me }) => {
    const role = number(role_status)
    if (role !== BOSS && role !== WORKER) refuse('身份有误')
    me.role = role
    return null
  },
} satisfies Partial<Answers<Api>>
