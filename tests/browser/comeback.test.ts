/*
 * Checks what a user finds again after the phone has ended the app in the background, and what
 * must not be kept meanwhile. Each end goes through one helper, which sends the app away until
 * local storage holds a last visit, loads the start address afresh and hands back the stored text.
 * What appears after that can't come from the memory of the old page. The tests therefore fill in
 * a form, end the app at an awkward moment and go on where the user would, or search the stored
 * text for words that shouldn't be in it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { leaveApp, openOnPhone, type Answers } from './bridge'
import { backend, button, endSession, front, open, phone, shown, signIn } from './phone'

const worker = '13800000002'

/**
 * The answers stand in for calls to the phone's plugins, keyed by plugin and method as in
 * 'Camera.pickImages'. A page must be in front before a test goes on.
 */
async function smallPhone(mobile: string, answers: Answers = {}) {
  const page = await phone({ mobile })
  await openOnPhone(page, 'android', answers)
  await front(page).waitFor()
  return page
}

/** The phone needs the memory of an app that nobody sees. Gives what the app keeps meanwhile. */
async function end(page: Page) {
  let kept: string | undefined
  // One that has just started doesn't follow yet.
  await expect
    .poll(async () => {
      // Leaving is repeated in each round of the poll, since an app that doesn't listen yet would
      // miss a single signal.
      await leaveApp(page, true)
      return (kept = await page.evaluate(() => localStorage.lastVisit as string | undefined))
    })
    .toBeTruthy()
  // A full load throws away all that the scripts held in memory, while local storage stays.
  await page.goto('https://localhost/')
  return kept
}

const back = (page: Page) => button(page, '返回').tap()

test('a job comes back whole, also from the page of one of its parts, until it is left for good', async () => {
  const boss = await smallPhone('13800000001')
  const tap = (text: string) => shown(boss, text).tap()
  const row = (name: string) => boss.getByLabel(name, { exact: true }).locator('visible=true')
  // innerText fails if more than one button is pressed, so this also checks that a single choice
  // is on.
  const chosen = () => front(boss).locator('[aria-pressed=true]').innerText()

  await open(boss, '/pagesQ/faBuZhiWei')
  await tap('兼职/零工')
  await row('招聘职位').tap()
  await tap('爬模工')
  // The first type is chosen but not confirmed when the app ends. The second is then added to it,
  // and both names must be in the form later.
  await end(boss)
  await tap('铝模工')
  await tap('确定')
  await row('职位详情').tap()
  await boss.locator('textarea').fill('爬模架体安装')
  // Here the text is typed but not saved yet, and the app ends on the page of that part.
  await end(boss)
  await tap('保存')
  await front(boss).getByText('爬模架体安装').waitFor()
  await end(boss)
  await front(boss).getByText('爬模工、铝模工').waitFor()
  await front(boss).getByText('爬模架体安装').waitFor()
  expect(await chosen()).toBe('兼职/零工')

  await back(boss)
  await tap('离开')
  await shown(boss, '发招聘').waitFor()
  // After he has left for good, a new form must open with its default, not with the choice he had
  // made before.
  await open(boss, '/pagesQ/faBuZhiWei')
  expect(await chosen()).toBe('全职')
})

/**
 * Four letters are one whole group of base64, so 'A' gives '/9j/AAAA', which stays well formed and
 * differs from the photo of 'B'.
 */
const photo = (letter: string) => ({ webPath: `data:image/jpeg;base64,/9j/${letter.repeat(4)}` })

test('a photo comes to the pictures before it, and what was on its way asks before it goes out again', async () => {
  const taken: object[] = []
  // The camera never answers, as when the app ends while it is open. Its picture comes through the
  // listener for restored results instead: pop() hands a result out once, and nothing while the
  // list is empty.
  const page = await smallPhone(worker, {
    'Camera.pickImages': () => ({ photos: [photo('A'), photo('B')] }),
    'Camera.getPhoto': () => new Promise(() => {}),
    'App.addListener': ({ eventName }) => eventName === 'appRestoredResult' && taken.pop(),
  })
  const pictures = () => front(page).locator('figure:not(:has(figcaption))').count()
  await open(page, '/pagesUtils/yiJianFanKui')
  await front(page).getByPlaceholder('请描述').fill('地图上找不到我的工地')
  await front(page).getByLabel('联系方式').fill(worker)
  await button(page, '添加图片').tap()
  await shown(page, '从相册选择').tap()
  await expect.poll(pictures).toBe(2)
  await button(page, '添加图片').tap()
  await shown(page, '拍照').tap()
  // This has to be in the list before the app ends, because the next start asks for it as soon as
  // it adds its listener.
  taken.push({ pluginId: 'Camera', methodName: 'getPhoto', success: true, data: photo('C') })
  await end(page)
  // Two from the album and the restored one make three. Fewer would mean that the late photo had
  // replaced the others.
  await expect.poll(pictures).toBe(3)

  // The promise's own resolve function serves as the handler, so the promise is fulfilled when the
  // request comes in, and the request itself hangs. With times: 1 the second attempt gets through.
  const sending = new Promise((held) => page.route('**/api/my/feedback', held, { times: 1 }))
  await button(page, '提交').tap()
  await sending
  await end(page)
  // The app can't know whether the first attempt arrived, so it asks before it sends again.
  await button(page, '提交').tap()
  await shown(page, '再次提交').tap()
  await page.getByText('提交成功').waitFor()
  await front(page).getByText('意见反馈').waitFor({ state: 'hidden' })
  // The word is part of the description typed above, so finding it would mean that the form is
  // still kept after it was sent.
  expect(await end(page)).not.toContain('工地')
})

test('a draft comes back with the picture and the place that were added to it', async () => {
  const page = await smallPhone(worker, { 'Camera.pickImages': () => ({ photos: [photo('A')] }) })
  const text = () => front(page).getByPlaceholder('此刻想和大家分享什么')
  await open(page, '/gyq/fabu/index')
  await text().fill('封顶了')
  await shown(page, '存草稿').tap()
  await page.getByText('添加草稿成功').waitFor()
  await open(page, '/pagesEquipment/caoGaoXiang')
  await front(page).getByText('封顶了').tap()
  await shown(page, '动态').waitFor()
  await button(page, '添加图片').tap()
  await shown(page, '从相册选择').tap()
  // A locator searches anew at each use, so the same one also serves for the page loaded after the
  // end.
  const picture = front(page).locator('figure:not(:has(figcaption))')
  await picture.waitFor()
  await shown(page, '添加位置').tap()
  await page.getByText('厦大西村片区').tap()
  await page.getByRole('dialog').getByText('确定').tap()
  await end(page)
  await expect.poll(() => text().inputValue()).toBe('封顶了')
  await picture.waitFor()
  await front(page).getByText('厦大西村片区').waitFor()
})

test.each([
  ['the same user finds it', worker, '地图上找不到我的工地'],
  ['another reads nothing of it', '13800000003', ''],
])('a form whose session had ended before the app did: %s', async (_, mobile, text) => {
  const page = await smallPhone(worker)
  const description = () => front(page).getByPlaceholder('请描述')
  await open(page, '/pagesUtils/yiJianFanKui')
  await description().fill('地图上找不到我的工地')
  await front(page).getByLabel('联系方式').fill(worker)
  // The session ends before the form is sent, so the tap leads to the login page, and the app is
  // ended there.
  await endSession(page)
  await button(page, '提交').tap()
  await shown(page, '密码登录').waitFor()
  await end(page)
  await signIn(page, mobile, '密码')
  await shown(page, '密码登录').waitFor({ state: 'hidden' })
  // The other user isn't brought back to the form and has to open it himself. The first one should
  // land on it by signing in.
  if (!text) await open(page, '/pagesUtils/yiJianFanKui')
  await expect.poll(() => description().inputValue()).toBe(text)
})

test('a text comes back before its record does, and still asks before it is lost', async () => {
  const page = await smallPhone(worker)
  await open(page, '/pagesM/geRenYouShi')
  await front(page).getByPlaceholder('丰富的个人优势').fill('会看图纸')
  await end(page)
  // The four characters typed above show in the counter, which proves that the text itself is
  // back.
  await front(page).getByText('4/1500').waitFor()
  await back(page)
  await shown(page, '还没有保存').waitFor()
})

test('a form whose record is gone meanwhile closes once its user is back from the page of a part', async () => {
  const page = await smallPhone(worker)
  const { opportunities } = backend.store
  const { id } = opportunities.find(({ userId }) => userId === 2)!
  await open(page, `/pagesB/fbBusinessOpt?id=${id}`)
  await front(page).getByText('商机名称').first().tap()
  await front(page).getByPlaceholder('请填写商机名称').fill('木工班组')
  // Removed in the store behind the app's back, while the user is still on the page of the name.
  opportunities.remove(id)
  await end(page)
  await page.getByText('该商机已被删除').waitFor()
  await shown(page, '保存').tap()
  await front(page).getByText('找工作').first().waitFor()
})

test('the app starts also when the phone has no room left', async () => {
  const page = await phone({ mobile: worker })
  await shown(page, '首页').waitFor()
  await page.evaluate(() => {
    localStorage.removeItem('lastUser')
    // Starts with 4194304 characters and halves down to 1, so that even small gaps get filled.
    // Each size is a key of its own, and no entry replaces another.
    for (let size = 1 << 22; size; size >>= 1)
      try {
        localStorage.setItem(`${size}`, ' '.repeat(size))
      } catch {
        // The next one is half as large.
      }
  })
  await page.reload()
  await shown(page, '首页').waitFor()
})

test('no secret is kept while the app is away', async () => {
  const page = await smallPhone(worker)
  const secrets: [path: string, field: string, typed: string][] = [
    ['/pagesIntegral/addBankCard', '卡号', '6222020200112233445'],
    ['/pagesUtils/shiMingRenZheng', '身份证号', '110101199003077774'],
    ['/pagesMaintenance/addCertificates', '证书编号', 'T110101199003077774'],
    ['/pagesXiuGai/forgetMiMa', '输入新的密码', 'zentrovi2'],
    ['/pagesXiuGai/forgetMiMa', '验证码', '654321'],
  ]
  for (const [path, field, typed] of secrets) {
    await open(page, path)
    // Some of these fields have a label and others just a placeholder. Should both match, first()
    // settles it.
    const input = front(page).getByLabel(field, { exact: true }).or(front(page).getByPlaceholder(field))
    await input.first().fill(typed)
    // The helper returns once something has been stored, so a missing secret can't be due to an
    // empty memory.
    expect(await end(page)).not.toContain(typed)
  }
})
