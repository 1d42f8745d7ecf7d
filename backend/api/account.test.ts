// @vitest-environment node
import { successCode, type Api, type ApiAnswer } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { createServer } from '../server'

const newcomer = '13912345678'
/**
 * This number has a fixed code, so tests can use it without sending an SMS first.
 */
const known = { mobile: '13800000002', code: '123456', password: 'zentrovi1' }

let backend: Awaited<ReturnType<typeof createServer>>
let sms: string
beforeEach(async () => {
  // The backend writes each SMS to its log, so the spy reads the code there: a line with "码是
  // 042317" sets sms to "042317".
  vi.spyOn(console, 'log').mockImplementation((line) => (sms = /码是 (\d{6})/.exec(String(line))?.[1] ?? ''))
  backend = await createServer()
})

/**
 * Gives the HTTP status beside the body, because an ended session shows as status 401, while other
 * refusals come as a code in the body.
 */
async function inject(url: string, payload: object, token = '') {
  const reply = await backend.server.inject({ method: 'POST', url, headers: { token }, payload })
  return { status: reply.statusCode, body: reply.json() as unknown }
}

const ask = async <P extends keyof Api>(path: P, body: Api[P]['body'], token?: string) =>
  (await inject(`/api${path}`, body, token)).body as ApiAnswer<Api[P]['data']>

/** The data of an answer that must succeed. */
async function get<P extends keyof Api>(path: P, body: Api[P]['body'], token?: string) {
  const { code, msg, data } = await ask(path, body, token)
  // The expected code depends on the path. Comparing msg along with it makes a failing test show
  // the text of the refusal.
  expect({ code, msg }).toEqual({ code: successCode(path), msg: '' })
  return data
}

const outside = async (path: string, body: object) =>
  (await inject(`/outside${path}`, body)).body as Record<'access_token' | 'openid' | 'code', string>

const isRefused = async (token: string) => (await inject('/api/token/check', {}, token)).status === 401

test('the phone of a newcomer, checked by the carrier, opens an account once', async () => {
  const check = await outside('/carrier/verify', { mobile: newcomer })
  // A carrier check whose openid has been swapped is refused.
  expect((await ask('/user/login_auth', { ...check, openid: 'another' })).code).toBe(0)

  const { token } = await get('/user/login_auth', await outside('/carrier/verify', { mobile: newcomer }))
  // Looking the token up does not spend it; the sign-in on the next line still works with it.
  expect(await get('/user/get_login_auth', { token })).toEqual({ token })
  const user = await get('/user/mobileloginOneTouch', { token })
  expect(user).toMatchObject({ mobile: newcomer, is_users: 1, role_status: 2 })
  // The sign-in has spent the token, so a second one with it fails.
  expect((await ask('/user/mobileloginOneTouch', { token })).code).toBe(0)
  expect(await isRefused(user.token)).toBe(false)

  const again = await get('/user/login_auth', await outside('/carrier/verify', { mobile: newcomer }))
  // The same number leads to the same account, and is_users turns from 1 to 0 because nothing was
  // created this time.
  expect(await get('/user/mobileloginOneTouch', again)).toMatchObject({ id: user.id, is_users: 0 })
})

test('an SMS code works once, for its purpose, for five minutes and five tries', async () => {
  const signIn = (captcha: string) => ask('/user/mobilelogin', { mobile: newcomer, captcha, password: '' })
  const send = (event?: 'login') => get('/sms/send', { mobile: newcomer, event })

  await send()
  // This code was sent without the login event, so the sign-in does not accept it.
  expect((await signIn(sms)).code).toBe(0)

  await send('login')
  // A code is over as soon as its full lifetime has passed. The offset stays for the rest of the
  // test, and later codes count from the moved clock.
  backend.store.clockOffset = 5 * 60_000
  expect((await signIn(sms)).code).toBe(0)

  await send('login')
  // The fifth wrong try still answers that the code is wrong, but removes it, so the right code
  // then finds nothing to match.
  for (let tries = 0; tries < 5; tries++) expect((await signIn('wrong')).msg).toBe('验证码不正确')
  expect((await signIn(sms)).msg).toBe('验证码已失效，请重新获取')

  await send('login')
  expect((await signIn(sms)).code).toBe(200)
  // The first sign-in named no request, so the code was removed at once and cannot be repeated.
  expect((await signIn(sms)).code).toBe(0)
})

test('a WeChat account signs in once it has a phone number', async () => {
  const signIn = async (openid: string) =>
    ask('/index/app_wx_login', await outside('/wechat/authorize', { openid }))

  expect((await signIn('wechat-linzhiqiang')).data).toMatchObject({ mobile: known.mobile })

  const first = await signIn('wechat-aming')
  // Code 210 means that the WeChat account is recognised but has no phone number yet; the token in
  // the answer carries on to the binding.
  expect(first.code).toBe(210)
  const bind = (mobile: string, captcha: string) =>
    ask('/index/pre_login_mobile', { mobile, captcha, token: first.data.token })
  expect((await bind(known.mobile, known.code)).msg).toContain('已绑定其他微信')
  // A wrong code does not spend the token: the bindings below go on with the same one.
  expect((await bind('13800000001', 'wrong')).code).toBe(0)
  // The first answer got lost.
  await bind('13800000001', known.code)
  const bound = await bind('13800000001', known.code)
  // Repeating the binding for the same number is allowed, but the token cannot move on to another
  // number.
  expect((await bind('13800000003', known.code)).code).toBe(0)
  expect(bound.data).toMatchObject({ mobile: '13800000001', is_users: 0 })
  expect((await signIn('wechat-aming')).data).toMatchObject({ id: bound.data.id })
})

test('an account is signed in at one place, and the other one is told once', async () => {
  const signIn = (token?: string) =>
    get('/user/login', { account: known.mobile, password: known.password }, token)
  const { token: here } = await signIn()
  // Sending the old token along marks this as the same device, so the old session is not kicked
  // and there is no notice to show.
  const { token: renewed } = await signIn(here)
  const asked = { token: renewed, 'device-type': 'app' } as const
  expect(await get('/user/checkKickingInfo', asked)).toBeNull()

  // Without a token this counts as another device, which kicks the renewed session.
  const { token: elsewhere } = await signIn()
  expect(await isRefused(renewed)).toBe(true)
  expect(await isRefused(elsewhere)).toBe(false)
  // The kicked session is refused but its row remains to carry the notice, until kickingInfoRead
  // removes it.
  expect(await get('/user/checkKickingInfo', asked)).toMatchObject({ message: {} })
  await get('/user/kickingInfoRead', asked)
  expect(await get('/user/checkKickingInfo', asked)).toBeNull()

  await get('/user/logout', {}, elsewhere)
  expect(await isRefused(elsewhere)).toBe(true)
})

test('a new password ends the sessions that the old one may have opened', async () => {
  const { mobile, code: captcha } = known
  const { token } = await get('/user/mobilelogin', { mobile, captcha, password: '' })
  const change = (newpassword: string, of = mobile) =>
    ({ type: 'mobile', mobile: of, captcha, newpassword }) as const

  // Letters alone are one kind of character, and a password needs two.
  expect((await ask('/user/resetpwd', change('abcdef'), token)).msg).toContain('6-30位')
  // The number belongs to another account than the signed-in one.
  expect((await ask('/user/resetpwd', change('secret 1', '13800000001'), token)).code).toBe(0)
  // The answer got lost: until the device has the new token, the old one stays good.
  await get('/user/resetpwd', change('secret 1'), token)
  const renewed = await get('/user/resetpwd', change('secret 1'), token)
  // The order matters: the first request with the new token ends the old session, so the old token
  // has to be tried second.
  expect([await isRefused(renewed.token), await isRefused(token)]).toEqual([false, true])
  expect((await ask('/user/login', { account: mobile, password: known.password })).code).toBe(0)

  await get('/user/forgot_password', change('secret 2'))
  // forgot_password was asked without a token, so no session was spared.
  expect(await isRefused(renewed.token)).toBe(true)
  await get('/user/login', { account: mobile, password: 'secret 2' })
})

test('a phone number belongs to one account', async () => {
  const { token } = await get('/user/login', { account: known.mobile, password: known.password })
  expect((await ask('/user/bind_mobile', { mobile: '13800000001', code: known.code }, token)).code).toBe(0)
  // Binding a number takes a code that was sent without an event.
  await get('/sms/send', { mobile: newcomer })
  await get('/user/bind_mobile', { mobile: newcomer, code: sms }, token)
  expect((await get('/user/get_userinfo', {}, token)).user_info?.mobile).toBe(newcomer)
})

test.each([
  '/user/get_userinfo',
  '/my/applicationInformation',
  '/my/get_my_work_id',
  '/user/get_type_of_job_screening',
  '/home/search',
  '/gyq/my_release_list',
])('%s sends whose session has ended to the sign-in, but no visitor', async (path) => {
  // Only the status is compared: a visitor may still get a refusal in the body, but not the 401
  // that an unknown token gets.
  expect((await inject(`/api${path}`, {})).status).toBe(200)
  expect((await inject(`/api${path}`, {}, 'ended')).status).toBe(401)
})
