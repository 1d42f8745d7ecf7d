import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phone } from './phone'

/** A worker who stays and one who leaves. */
const staying = { mobile: '13800000040', name: '庄伟民' }
const leaving = { mobile: '13800000043', name: '兰胜利' }

const on = (page: Page) => ({
  text: (text: string) => page.getByText(text, { exact: true }).locator('visible=true'),
  tap: (text: string) => page.getByText(text, { exact: true }).locator('visible=true').first().tap(),
})

async function enterPassword(page: Page, mobile: string) {
  await page.getByRole('tab', { name: '密码登录' }).locator('visible=true').tap()
  await page.getByPlaceholder('手机号').locator('visible=true').fill(mobile)
  await page.getByPlaceholder('输入密码').locator('visible=true').fill('zentrovi1')
  await on(page).tap('登录')
  await on(page).tap('同意并登录')
}

async function signIn(page: Page, { mobile, name }: typeof staying) {
  await page.locator('.tab-bar').getByText('我的').tap()
  await on(page).tap('点击进行登录/注册')
  await on(page).tap('其他手机号登录')
  await enterPassword(page, mobile)
  await on(page).text(name).waitFor()
}

async function openSecurity(page: Page) {
  await page.locator('.tab-bar').getByText('我的').tap()
  await page.getByLabel('设置').locator('visible=true').tap()
  await on(page).tap('账号与安全')
}

async function changeTo(page: Page, { name }: typeof staying) {
  await openSecurity(page)
  await on(page).tap('账号切换')
  await on(page).tap(name)
}

/** How many posts a boss finds under a name. */
const found = (page: Page, keyword: string) =>
  page.evaluate(async (keyword) => {
    const reply = await fetch('/api/qz/get_list_v2', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ keyword, page: 1 }),
    })
    return ((await reply.json()) as { data: unknown[] }).data.length
  }, keyword)

test('two accounts share a phone, until one signs out and the other leaves for good', async () => {
  const page = await phone()
  const { text, tap } = on(page)
  await signIn(page, leaving)
  await openSecurity(page)
  await tap('账号切换')
  await page.getByRole('button', { name: '添加账号' }).tap()
  await enterPassword(page, staying.mobile)
  await page.locator('.tab-bar').waitFor()

  for (const account of [leaving, staying]) {
    await changeTo(page, account)
    await text('账号切换成功').waitFor()
    await page.locator('.tab-bar').getByText('我的').tap()
    await text(account.name).waitFor()
  }

  await page.getByLabel('设置').locator('visible=true').tap()
  await tap('退出登录')
  await text('点击进行登录/注册').waitFor()
  await signIn(page, leaving)
  await changeTo(page, staying)
  await text('该账号的登录已失效，请重新登录').waitFor()

  expect(await found(page, leaving.name)).toBeGreaterThan(0)
  await page.getByLabel('返回').locator('visible=true').tap()
  await tap('注销服务')
  await tap('确认注销')
  await text('账号已注销').waitFor()
  await text('点击进行登录/注册').waitFor()
  expect(await found(page, leaving.name)).toBe(0)
})

test('a switch that can’t be saved turns back and says so', async () => {
  const page = await phone({ mobile: staying.mobile })
  const { text } = on(page)
  await page.locator('.tab-bar').getByText('我的').tap()
  await page.getByLabel('设置').locator('visible=true').tap()
  await page.getByRole('button', { name: '系统权限管理' }).tap()
  await page.getByRole('button', { name: '位置信息' }).tap()
  const nearby = page.getByRole('switch', { name: '附近的人' })
  await nearby.tap()
  await text('设置成功').waitFor()
  expect(await nearby.getAttribute('aria-checked')).toBe('false')

  await page.route('**/set_user_setting', (route) => route.abort())
  await nearby.tap()
  await text('网络不给力，请稍后重试').waitFor()
  await expect.poll(() => nearby.getAttribute('aria-checked')).toBe('false')
})
