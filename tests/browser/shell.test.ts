/*
 * Checks what surrounds the single pages: consent at the first start, navigation and reloads, the
 * ways to sign in, an invitation, and the layout while a keyboard is open. Each test opens its own
 * phones, and a fresh one begins with the consent dialog. Where something must be absent, the
 * tests first wait for a visible sign that the page has settled.
 */
import { expect, test } from 'vitest'
import { button, open, phone, signIn } from './phone'

test('a first start asks for consent and location, and refusing twice leaves the app', async () => {
  const page = await phone({ fresh: true })
  await page.getByText('暂不同意').tap()
  await page.getByText('同意并继续').tap()
  await page.getByText('暂不授权').tap()
  await page.getByText('未授权位置权限，定位功能无法使用').waitFor()
  // The refused location must be remembered across a start, so the question may not come again.
  await page.reload()
  await page.getByText('首页').waitFor()
  // count() answers at once, which is why 首页 is awaited before it.
  expect(await page.getByText('开启你的位置').count()).toBe(0)

  const other = await phone({ fresh: true })
  await other.getByText('暂不同意').tap()
  await other.getByRole('button', { name: '退出应用' }).tap()
  await other.getByText('同意并接受').waitFor({ state: 'detached' })
  expect(await other.getByText('找工作').count()).toBe(0)
})

test('pages keep their texts, and the back button, a reload and a copied address work', async () => {
  const page = await phone()
  // Holds characters with a meaning of their own in an address: %, &, =, # and ?. URLSearchParams
  // escapes them, and the dialog has to show the title unchanged.
  const title = '50% & "A=B" #1?'
  const address = `/components/dialog/dialog?${new URLSearchParams({ type: 'confirm', title })}`
  await open(page, '/pagesXiuGai/forgetMiMa')
  await page.getByText('请输入新的登录密码').waitFor()
  await page.getByPlaceholder('输入手机号码').first().fill('13812345678')
  await open(page, address)
  await page.getByText(title, { exact: true }).waitFor()
  // The dialog is a page with an address, yet the page below it has to stay in view.
  expect(await page.getByText('请输入新的登录密码').isVisible()).toBe(true)

  await page.goBack()
  await page.getByText(title, { exact: true }).waitFor({ state: 'detached' })
  // Still filled in, so the lower page was kept and not built anew when the dialog closed.
  expect(await page.getByPlaceholder('输入手机号码').first().inputValue()).toBe('13812345678')

  await page.reload()
  await page.getByText('请输入新的登录密码').waitFor()
  await page.getByLabel('返回').locator('visible=true').tap()
  await page.locator('.tab-bar').waitFor()

  const copied = await phone()
  await copied.goto(`${copied.url().split('#')[0]}#/pagesXiuGai/forgetMiMa`)
  // A change after the # alone does not load the document again. The reload turns it into a real
  // start at the copied address.
  await copied.reload()
  await copied.getByText('请输入新的登录密码').waitFor()
  // There must be a way to the tab bar even from a page that the app was started on.
  await copied.goBack()
  await copied.locator('.tab-bar').waitFor()
})

test('signing in by one tap, by SMS code and elsewhere', async () => {
  const page = await phone()
  await page.getByText('我的').tap()
  await page.getByText('点击进行登录/注册').tap()
  await page.getByText('本机号码一键登录').waitFor()
  await page.getByText('其他手机号登录').tap()
  await signIn(page, '13800000002', '验证码')
  await page.getByText('林志强').first().waitFor()

  // Signing in with the same number on a second phone ends the session of the first, which is then
  // told so.
  const elsewhere = await phone({ mobile: '13800000002' })
  await page.getByText('账号退出提醒').waitFor()
  await page.getByText('去修改').tap()
  await page.getByText('请输入新的登录密码').waitFor()
  await elsewhere.getByText('我的').tap()
  await elsewhere.getByText('林志强').first().waitFor()
})

test('a newcomer who is invited to a circle gets there, and is welcomed on Home', async () => {
  const page = await phone()
  // A visitor may get an answer, too.
  await page.route('**/api/token/check', (route) =>
    route.request().headers().token
      ? route.continue()
      : route.fulfill({ json: { code: 0, msg: '请先登录', data: null } }),
  )
  await open(page, '/utils/tg?type=joinGyq&gyq_id=1')
  await page.getByText('更换本机号码').tap()
  await page.getByPlaceholder('本机号码').fill('13911112222')
  await page.getByText('确定').tap()
  await page.getByRole('checkbox').tap()
  // One locator serves both for the tap and for waiting until the sign-in page is gone.
  const oneClick = page.getByText('本机号码一键登录')
  await oneClick.tap()
  await oneClick.waitFor({ state: 'detached' })
  await page.getByText('全部圈友').waitFor()
  await page.getByText('请先完成实名认证').waitFor()
  await page.getByText('取消', { exact: true }).tap()
  await page.goBack()
  await page.getByText('欢迎使用Zentrovi').waitFor()
})

test('what is typed in stays above the keyboard and the buttons at the foot', async () => {
  const page = await phone({ mobile: '13800000002' })
  await open(page, '/pagesUtils/yiJianFanKui')
  const field = page.getByPlaceholder('手机号、邮箱或QQ号')
  await field.focus()
  // The lower viewport plays the part of the opened keyboard.
  await page.setViewportSize({ width: 390, height: 498 })
  // Space between the lower edge of the field and the upper edge of the button. With the field at
  // 300, 40 high, and the button at 350 it is 10; a negative result means that they overlap.
  const gap = async () => {
    const [box, foot] = await Promise.all([field.boundingBox(), button(page, '提交').boundingBox()])
    return foot!.y - box!.y - box!.height
  }
  // Polled because the layout may need a moment to follow the new height. Touching edges, a gap of
  // 0, are allowed.
  await expect.poll(gap).toBeGreaterThanOrEqual(0)
})
