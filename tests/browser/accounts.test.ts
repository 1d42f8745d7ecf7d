/*
 * Drives the app in a browser through signing in, switching accounts, signing out and deleting an
 * account, then through lost and refused answers. The helpers begin at the tab bar, so a test has
 * to be on a page that shows it before it calls them. The first test deletes the account of
 * `leaving`; the others sign in as `staying`.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { ask, open, phone, shown, signIn } from './phone'

/** A worker who stays and one who leaves. */
const staying = { mobile: '13800000040', name: '庄伟民' }
const leaving = { mobile: '13800000043', name: '兰胜利' }

/**
 * Playwright refuses to tap when a locator matches several elements, hence the first.
 */
const tap = (page: Page, text: string) => shown(page, text).first().tap()

async function enter(page: Page, { mobile, name }: typeof staying) {
  await page.locator('.tab-bar').getByText('我的').tap()
  await tap(page, '点击进行登录/注册')
  await tap(page, '其他手机号登录')
  await signIn(page, mobile, '密码')
  await shown(page, name).waitFor()
}

async function openSecurity(page: Page) {
  await page.locator('.tab-bar').getByText('我的').tap()
  await page.getByLabel('设置').locator('visible=true').tap()
  await tap(page, '账号与安全')
}

/**
 * The account must already be on the phone's list, as it is picked there by name.
 */
async function changeTo(page: Page, { name }: typeof staying) {
  await openSecurity(page)
  await tap(page, '账号切换')
  await tap(page, name)
}

/** How many posts a boss finds under a name. */
const found = async (page: Page, keyword: string) =>
  (await ask(page, '/qz/get_list_v2', { keyword, page: 1 })).length

test('two accounts share a phone, until one signs out and the other leaves for good', async () => {
  const page = await phone()
  await enter(page, leaving)
  await openSecurity(page)
  await tap(page, '账号切换')
  await page.getByRole('button', { name: '添加账号' }).tap()
  await signIn(page, staying.mobile, '密码')
  await page.locator('.tab-bar').waitFor()

  // `staying` was added last and is the current account, so this order makes both rounds a real
  // switch.
  for (const account of [leaving, staying]) {
    await changeTo(page, account)
    await shown(page, '账号切换成功').waitFor()
    await page.locator('.tab-bar').getByText('我的').tap()
    await shown(page, account.name).waitFor()
  }

  await page.getByLabel('设置').locator('visible=true').tap()
  await tap(page, '退出登录')
  await shown(page, '点击进行登录/注册').waitFor()
  await enter(page, leaving)
  // Signing out ended the login of `staying`, but the phone still lists the account. The switch
  // fails, and `leaving` stays signed in for what follows.
  await changeTo(page, staying)
  await shown(page, '该账号的登录已失效，请重新登录').waitFor()

  // Without posts beforehand, finding none after the deletion would prove nothing.
  expect(await found(page, leaving.name)).toBeGreaterThan(0)
  await page.getByLabel('返回').locator('visible=true').tap()
  await tap(page, '注销服务')
  await tap(page, '确认注销')
  await shown(page, '账号已注销').waitFor()
  await shown(page, '点击进行登录/注册').waitFor()
  expect(await found(page, leaving.name)).toBe(0)
})

test('a switch shows what the backend holds, also when its answer got lost', async () => {
  const page = await phone({ mobile: staying.mobile })
  await page.locator('.tab-bar').getByText('我的').tap()
  await page.getByLabel('设置').locator('visible=true').tap()
  await page.getByRole('button', { name: '系统权限管理' }).tap()
  await page.getByRole('button', { name: '位置信息' }).tap()
  const nearby = page.getByRole('switch', { name: '附近的人' })
  const isOn = () => nearby.getAttribute('aria-checked')
  await nearby.tap()
  await shown(page, '设置成功').waitFor()
  expect(await isOn()).toBe('false')

  const saving = '**/set_user_setting'
  // Aborted before it is sent, so the backend keeps the old value and the check brings the switch
  // back to off.
  await page.route(saving, (route) => route.abort())
  await nearby.tap()
  await shown(page, '网络不稳定，正在核对结果').waitFor()
  await expect.poll(isOn).toBe('false')

  await page.unroute(saving)
  await page.route(saving, async (route) => {
    // The backend gets this request and saves it; only the answer is lost. Being offline keeps the
    // check from succeeding as well, so the switch shows off until the network returns.
    await route.fetch()
    await page.context().setOffline(true)
    await route.abort()
  })
  await nearby.tap()
  await expect.poll(isOn).toBe('false')
  await page.context().setOffline(false)
  await expect.poll(isOn).toBe('true')
})

test('whose session is refused everywhere is asked once to sign in', async () => {
  const page = await phone({ mobile: staying.mobile })
  await page.locator('.tab-bar').waitFor()
  let questions = 0
  // Set up after signing in, so the session works at first and is then refused by each call to the
  // API.
  await page.route('**/api/**', (route) => {
    if (route.request().url().endsWith('/get_login_auth')) questions++
    return route.fulfill({ status: 401, json: { code: 401, msg: '请先登录', data: null } })
  })
  await open(page, '/pagesUtils/shoucang')
  await shown(page, '本机号码一键登录').waitFor()
  // Leaves time for a second question, which the count would miss if it were read as soon as the
  // first appears.
  await page.waitForTimeout(500)
  expect(questions).toBe(1)
})
