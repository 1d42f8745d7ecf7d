/*
 * Takes jobs through the boss's forms and checks them from the worker's phone, the boss's own list
 * or the store. One job is published, changed, closed and reopened, and another gets the details
 * it lacked. The remaining tests disturb the phone's requests: an upload is held back, flags are
 * rewritten into texts, and the answer to a publication is lost. Requests sent with `ask` go past
 * the open page, which makes them stand for a second phone of the same user.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { nothing } from '../../backend/money'
import { addPictures, ask, backend, loseAnswer, open, phone, shown } from './phone'

test('a boss publishes a job that a worker finds, changes it, closes it and publishes it again', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const tap = (text: string) => shown(boss, text).tap()
  const choose = (row: string) => boss.getByLabel(row, { exact: true }).locator('visible=true').tap()
  // Confirms the sheet without moving its wheels, so the wages are those it proposes for the unit.
  // It waits until the sheet is hidden, or the next tap could land on it while it closes.
  async function setWages(unit: string) {
    await choose('薪资范围')
    await tap(unit)
    const sheet = boss.getByRole('dialog')
    await sheet.getByText('确定').tap()
    await sheet.waitFor({ state: 'hidden' })
  }

  await open(boss, '/pagesQ/faBuZhiWei')
  await choose('招聘职位')
  await tap('爬模工')
  await tap('铝模工')
  await tap('确定')
  await tap('去完善')
  await setWages('元/天')
  // Filled in with the wage of the other work type until it gets its own.
  await tap('铝模工')
  await boss.getByText('50-100元/天').waitFor()
  await setWages('元/平米')
  await tap('确定')
  await choose('职位详情')
  await boss.locator('textarea').fill('爬模架体安装👷')
  await tap('保存')
  await choose('工作地址')
  await tap('确定')
  await tap('发布')
  await boss.getByText('发布成功').waitFor()
  await tap('取消')

  const worker = await phone({ mobile: '13800000002' })
  const cards = worker.locator('.job-card', { hasText: '爬模架体安装👷' })
  await cards.first().waitFor()
  const headings = await cards.locator('header').allInnerTexts()
  // One form with two work types becomes two jobs, each with its own wage. The headings are sorted
  // because the order of the cards doesn't matter here.
  expect(headings.sort()).toEqual(['招爬模工\n50-100元/天', '招铝模工\n10-20元/平米'])
  await cards.first().tap()
  await worker.waitForURL('**/zhaoPingXiangQin?id=*')
  // The worker's page is reloaded each time, so it shows what the backend holds now and not what
  // it loaded earlier.
  const workerSees = async (text: string) => {
    await worker.reload()
    await worker.getByText(text).waitFor()
  }

  // An address that ends in `?id=57` gives the text '57', so it is turned into a number where a
  // request needs one.
  const id = worker.url().split('id=')[1]
  await open(boss, `/pagesZ/fbZhaoPingXiangQin?id=${id}`)
  await tap('修改')
  await choose('职位详情')
  await boss.locator('textarea').fill('包吃住，爬模架体安装')
  await tap('保存')
  await shown(boss, '保存职位').tap()
  await tap('关闭职位')
  await boss.getByText('关闭职位成功').waitFor()
  await workerSees('停止招聘')
  await tap('重新发布')
  await boss.getByText('职位发布成功').waitFor()
  await workerSees('包吃住，爬模架体安装')

  // Closed on another phone while its form is open, it stays closed.
  await tap('修改')
  await shown(boss, '保存职位').waitFor()
  // Closes the job behind the back of the open form, which still holds it as published. Saving the
  // form afterwards must not reopen it.
  await ask(boss, '/my/close_zp', { zp_id: Number(id), is_gyq_type: 0 })
  await tap('保存职位')
  await boss.getByText('修改成功').waitFor()
  await workerSees('停止招聘')
})

test('a job that was published without its details gets them later', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const { postings, rights } = backend.store
  // Takes an open job of user 1 that has no rights booked for it.
  const job = postings.find(
    ({ id, userId, state }) =>
      userId === 1 && state === 1 && !rights.find(({ postingId }) => postingId === id),
  )!
  // Changes the stored record itself, before the page loads it, so the form meets a job without
  // wages, people or period.
  Object.assign(job, {
    negotiable: false,
    wages: [nothing, nothing],
    people: [0, 0],
    period: [0, 0],
    settlement: [],
  })
  await open(boss, `/pagesQ/xiuGaiFaBuZhiWei?id=${job.id}`)
  await shown(boss, '去完善').tap()
  const sheet = boss.getByRole('dialog')
  for (const row of ['薪资范围', '工期']) {
    await boss.getByLabel(row, { exact: true }).locator('visible=true').tap()
    await sheet.getByText('确定').tap()
    await sheet.waitFor({ state: 'hidden' })
  }
  await shown(boss, '确定').tap()
  await shown(boss, '保存职位').tap()
  await boss.getByText('修改成功').waitFor()
  // The period was [0, 0] before, so [1, 2] can only come from confirming the sheet as it opened.
  expect(postings.get(job.id)).toMatchObject({ negotiable: false, wagesUnit: 1, period: [1, 2] })
})

test('who leaves the project page while its pictures upload keeps the form below', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pagesQ/faBuZhiWei')
  await boss.getByText('兼职/零工').tap()
  await boss.getByText('去补充').tap()

  // The promise resolves with the route of the first upload and nothing answers it yet, so the
  // picture stays on its way until the test fulfils it.
  const uploading = new Promise<Route>((held) => boss.route('**/common/upload', held))
  await addPictures(boss, 'site.png')
  const upload = await uploading
  await boss.locator('.footer-button:visible').tap()
  await boss.getByText('请稍后').waitFor()
  // The first step back ends only the waiting. The second leaves the page, which asks before it
  // lets go.
  await boss.goBack()
  await boss.getByText('请稍后').waitFor({ state: 'detached' })
  await boss.goBack()
  await shown(boss, '离开').tap()
  await upload.fulfill({ json: { code: 200, data: { url: '/1.png', fullurl: '/1.png' } } })
  // The late answer must change nothing, and there is no event for that, so the test gives it half
  // a second to do harm.
  await boss.waitForTimeout(500)
  expect(await boss.getByText('兼职/零工').isVisible()).toBe(true)
})

test('a posting reads the same when its flags arrive as texts', async () => {
  const worker = await phone({ mobile: '13800000002' })
  async function read() {
    await open(worker, '/pagesZ/zhaoPingXiangQin?id=22')
    // `open` does nothing when the address is already the current one, so the second reading would
    // show the old page without this reload.
    await worker.reload()
    await worker.getByText('联系TA').waitFor()
    return worker.locator('.posting-head, .publisher-row, .fee-terms, .chips').allInnerTexts()
  }
  const told = await read()
  // Rewrites the real answer on its way to the phone: `"order_state":1` becomes
  // `"order_state":"1"`. Everything else stays as the backend sent it.
  await worker.route('**/api/zp/detail', async (route) => {
    const answer = await route.fetch()
    const body = (await answer.text()).replace(
      /"(is_\w+|order_state|fee_type|fee_arrival_time)":(\d)/g,
      '"$1":"$2"',
    )
    await route.fulfill({ response: answer, body })
  })
  expect(await read()).toEqual(told)
})

test('a job whose answer got lost is published once, unless its boss wants it twice', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const content = '夜班抢修，三天结清'
  // Counts the jobs with these words in the boss's list at the backend, whatever the form
  // believes.
  const published = async () =>
    (await ask(boss, '/my/my_release_list', { status_type: 1, page: 1, type: 1 })).filter(
      (job) => job.content === content,
    ).length
  await open(boss, '/pagesQ/faBuZhiWei')
  const choose = (row: string) => boss.getByLabel(row, { exact: true }).locator('visible=true').tap()
  await choose('招聘职位')
  await shown(boss, '铝模工').tap()
  await shown(boss, '确定').tap()
  await choose('职位详情')
  await boss.locator('textarea').fill(content)
  await shown(boss, '保存').tap()
  await choose('工作地址')
  await shown(boss, '确定').tap()

  await loseAnswer(boss, '/zp/release')
  await shown(boss, '发布').tap()
  await boss.getByText('网络不稳定，可能已提交成功').waitFor()
  expect(await published()).toBe(1)
  // After a lost answer the button no longer publishes at once: it offers to look at the job or to
  // submit again.
  await shown(boss, '发布').tap()
  await shown(boss, '去查看').tap()
  // The form shows the words, too.
  await shown(boss, '发布新职位').waitFor()
  await shown(boss, content).first().waitFor()
  await boss.goBack()
  await shown(boss, '发布').tap()
  await shown(boss, '再次提交').tap()
  await boss.getByText('发布成功').waitFor()
  // Three taps on the button make two jobs: the one whose answer got lost, and the one he
  // confirmed with 再次提交.
  expect(await published()).toBe(2)
})
