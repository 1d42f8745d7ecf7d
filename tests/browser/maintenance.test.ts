/*
 * Plays a repair service from both sides, with provider and customer in browsers of their own and
 * the backend's store at hand for checks. The long test depends on its order: the approved
 * certificate supplies the skill that the service names, the home page supplies its hours, and
 * only a published service can be invited, finished and rated. The shorter tests feed the pages
 * refused, empty or ambiguous answers through routes, and check what the form keeps, how often an
 * order is made and who gets called.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { invite } from '../../backend/maintenance/repairs'
import { yuan } from '../../backend/money'
import { addPictures, backend, button, front, loseAnswer, open, operator, phone, shown } from './phone'

/**
 * Several cards may carry the same text, and the first of them counts, so the text should single
 * out the person or the service meant.
 */
const card = (page: Page, hasText: string) => front(page).locator('.list-card', { hasText }).first()

const row = (page: Page, label: string) => front(page).locator('.input-item', { hasText: label }).first()
const write = (page: Page, label: string, text: string) => row(page, label).getByRole('textbox').fill(text)

/** Taps a row of a form, and what the sheet or the page that it opens has to offer. */
async function choose(page: Page, label: string, ...names: string[]) {
  // The names are tapped in the order given, each with last(), because the same words may also
  // stand earlier in the document, outside what the row has opened.
  await row(page, label).tap()
  for (const name of names) await shown(page, name).last().tap()
  // The placeholder goes once the row has a value. Waiting for that keeps the next step from
  // starting while this one is still being applied.
  await row(page, label).getByText('请选择').waitFor({ state: 'detached' })
}

/**
 * Sends in a certificate and has the operator pass it. offer() later picks the skill by the name
 * typed here, 挖掘机维修工, so the two texts must stay the same.
 */
async function proveSkill(page: Page) {
  await open(page, '/pagesMaintenance/addCertificates')
  await addPictures(page, 'certificate.png')
  await write(page, '证书名称', '挖掘机维修工')
  await choose(page, '证书等级', '技师（二级）')
  await write(page, '证书编号', '3502199001010001')
  await choose(page, '有效期至', '确定')
  await choose(page, '服务类型', '挖掘机', '确定')
  await button(page, '提交验证').tap()
  await page.getByText('提交成功，请等待审核').waitFor()
  // Read only after the success message: until then the last certificate in the store would be
  // somebody else's.
  const certificate = backend.store.certificates.all.at(-1)!
  expect(certificate).toMatchObject({ name: '挖掘机维修工', grade: 4, number: '3502199001010001' })
  await operator(`review/certificate/${certificate.id}/pass`)
}

/**
 * Leaves the working hours that offer() expects in the service: 周一 to 周六 becomes days [1, 6], and
 * the time sheet, confirmed as it stands, gives 08:00 to 18:00.
 */
async function writeHomePage(page: Page) {
  await open(page, '/pagesMaintenance/weixiuHomeMsg')
  await front(page).getByLabel('专业擅长').fill('专修小挖液压十二年。')
  await row(page, '位置信息').tap()
  await page.getByRole('dialog', { name: '选择位置' }).getByText('确定').tap()
  await choose(page, '服务区域', '厦门', '全部', '确定')
  await choose(page, '营业时间', '周一', '周六', '确定')
  await choose(page, '服务时段', '确定')
  await button(page, '保存').tap()
  await page.getByText('保存成功').waitFor()
}

/** Publishes a service, which takes a deposit first. */
async function offer(page: Page) {
  const { entries } = backend.store
  // Credits user 16 in the store, so that the deposit can be paid from the balance without a
  // top-up first. The id is fixed, so this helper suits only the provider who signs in with
  // 13800000016.
  entries.add({ userId: 16, purse: 'money', amount: 20_000, cause: 'topUp', title: '', at: 0 })
  await open(page, '/pagesMaintenance/fbMaintenanceService')
  await write(page, '服务标题', '小挖液压检修')
  await front(page).getByLabel('维修业务介绍').fill('带仪器上门，先查后修。')
  await addPictures(page, 'pump.png')
  await choose(page, '设备类型', '挖掘机维修工', '挖掘机', '保存')
  // A price in whole yuan: what follows the point must not make it a hundred times as much.
  const price = row(page, '服务价格').getByRole('textbox')
  // Typed key by key, because fill() would set the whole text at once and skip the moment when the
  // point arrives after 180.
  await price.pressSequentially('180.50')
  expect(await price.inputValue()).toBe('180')
  // The first tap leads to the deposit instead of publishing. After the payment the same button is
  // tapped again, and nothing is typed anew, so the form has to outlast the payment.
  await button(page, '立即发布').tap()
  await button(page, '去支付').tap()
  await page.getByText('支付剩余时间').waitFor()
  await button(page, '确认支付').tap()
  await shown(page, '完成').tap()
  await button(page, '立即发布').tap()
  await page.getByText('发布成功').waitFor()
  // When and where he works his home page has told.
  expect(backend.store.services.all.at(-1)).toMatchObject({
    name: '小挖液压检修',
    desc: '带仪器上门，先查后修。',
    price: yuan(180),
    days: [1, 6],
    opens: '08:00',
    closes: '18:00',
    districtIds: [],
    state: 'offered',
  })
}

test('a provider is certified, publishes, is found by the machine, invited, calls back, and is rated in the end', async () => {
  const provider = await phone({ mobile: '13800000016' })
  await proveSkill(provider)
  await writeHomePage(provider)
  await offer(provider)

  const boss = await phone({ mobile: '13800000001' })
  await front(boss).getByText('维修', { exact: true }).first().tap()
  await button(boss, '设备类型').tap()
  await front(boss).getByText('选择设备类型').waitFor()
  await button(boss, '挖掘机').tap()
  await front(boss).getByRole('tab', { name: '附近' }).tap()
  // The card says 暂无 before the first rating. The end of the test waits for that to vanish, which
  // would prove nothing had it not been there.
  await card(boss, '叶志军').getByText('暂无').waitFor()
  await card(boss, '叶志军').tap()
  // The invitation arrives, though its answer doesn't: the page finds out.
  await loseAnswer(boss, '/weixiu/invitation_order')
  await button(boss, '邀请接单').tap()
  await button(boss, '已邀请').waitFor()
  // Who comes back later finds out, too.
  const invitations = backend.store.repairs.all.length
  await boss.goBack()
  await card(boss, '叶志军').tap()
  await button(boss, '邀请接单').tap()
  await button(boss, '已邀请').waitFor()
  // Counted after the first invitation, so an equal length means that the second tap found the
  // earlier order and added none.
  expect(backend.store.repairs.all).toHaveLength(invitations)

  await open(provider, '/pagesX/fuWuXiaoXi')
  await front(provider).getByText('新的维修邀请').tap()
  await card(provider, '陈建国').getByText('同意接单').tap()
  await front(provider).getByRole('tab', { name: '进行中' }).tap()
  // Somebody else asks for the same service meanwhile.
  const { service } = backend.store.repairs.all.at(-1)!
  // Puts a newer order for the same service into the store, so the provider's pages must keep to
  // the order of 陈建国 and can't simply take the latest one for that service. The service is read
  // from the last repair, which is still the boss's at that point.
  invite(backend.store, backend.store.users.get(3)!, service.id)
  await card(provider, '陈建国').getByText('联系TA').tap()
  await provider.getByText('13800000001').waitFor()
  await provider.goBack()
  await card(provider, '陈建国').tap()
  await front(provider).getByText('客户信息').waitFor()
  // After a lost answer the page finds out how the order stands.
  await loseAnswer(provider, '/weixiu/service_completion_operation')
  await button(provider, '完成服务').tap()
  await front(provider).getByText('维修服务已完成').waitFor()

  await open(boss, '/pagesMaintenance/weixiuRecording?index=3')
  await card(boss, '小挖液压检修').getByText('去评价').tap()
  // The rating follows from where the slider is tapped, here 60 pixels from its left edge. The
  // number that comes of it isn't checked.
  await front(boss)
    .getByRole('slider')
    .first()
    .tap({ position: { x: 60, y: 20 } })
  await front(boss).getByPlaceholder('点击这里输入您的评分描述').fill('一次就修好了。')
  await button(boss, '发布').tap()
  await card(boss, '小挖液压检修').getByText('已评价').waitFor()

  // The list below has heard of it.
  await boss.goBack()
  await boss.goBack()
  await card(boss, '叶志军').getByText('接单量 1').waitFor()
  await card(boss, '叶志军').getByText('暂无').waitFor({ state: 'detached' })
})

// A refusal says nothing about the certificates, so the chosen works stay. A successful but empty
// answer says that there are none, so the row falls back to its placeholder. The typed title must
// survive both.
test.each([
  ['is refused', { code: 0, msg: '操作频繁', data: null }, '叉车,剪叉车,曲臂车'],
  ['finds them gone', { code: 200, msg: '', data: [] }, '请选择设备类型'],
])(
  'a service keeps what was typed when a later reading of the certificates %s',
  async (_what, json, works) => {
    const provider = await phone({ mobile: '13800000002' })
    await open(provider, '/pagesMaintenance/fbMaintenanceService')
    await write(provider, '服务标题', '叉车检修')
    await row(provider, '设备类型').tap()
    await provider.locator('summary').tap()
    await shown(provider, '全选该证书技能').tap()
    // Put in place only after the first reading has filled the sheet, so that just the later
    // readings get the prepared answer.
    await provider.route('**/api/weixiu/weixiu_success_auth_list', (route) => route.fulfill({ json }))
    await shown(provider, '新增服务分类').tap()
    await front(provider).getByText('证书编号').waitFor()
    // The wait starts before going back, because the return sets off the reading and its response
    // could otherwise pass unnoticed.
    const read = provider.waitForResponse('**/api/weixiu/weixiu_success_auth_list')
    await provider.goBack()
    await read
    await shown(provider, '保存').tap()
    await row(provider, '设备类型').getByText(works).waitFor()
    expect(await row(provider, '服务标题').getByRole('textbox').inputValue()).toBe('叉车检修')
  },
)

test('a repairer reads his own page after one refusal, and after two why the form is empty', async () => {
  const provider = await phone({ mobile: '13800000002' })
  // The route steps aside after the given number of requests, and the next one reaches the
  // backend. With 1, a second attempt fills the form; with 2, that attempt is refused as well and
  // the page shows the message.
  const refuse = (times: number) =>
    provider.route(
      '**/api/weixiu/get_home_page_info',
      (route) => route.fulfill({ json: { code: 0, msg: '操作频繁', data: null } }),
      { times },
    )
  const words = () => front(provider).getByLabel('专业擅长').inputValue()
  await refuse(1)
  await open(provider, '/pagesMaintenance/weixiuHomeMsg')
  expect(await words()).not.toBe('')
  await provider.goBack()
  await refuse(2)
  await open(provider, '/pagesMaintenance/weixiuHomeMsg')
  await shown(provider, '操作频繁').waitFor()
  // Checked after the message has appeared, so that the empty field belongs to a reading that
  // failed and not to one still under way.
  expect(await words()).toBe('')
})

test('a repairer on the map is asked for his only service, and again only on purpose', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const { repairs } = backend.store
  const before = repairs.all.length
  // Hides the imported invite within this test: that one writes an order into the store, while
  // this one taps through the page as the boss would.
  const invite = async (name: string) => {
    await card(boss, name).tap()
    await button(boss, '邀请接单').tap()
  }
  await open(boss, '/pagesMaintenance/fjMap?latitude=24.4798&longitude=118.0894')
  await loseAnswer(boss, '/weixiu/invitation_order')
  await invite('钟国强')
  await shown(boss, '已邀请接单').waitFor()
  // On a later visit, too.
  await boss.reload()
  await invite('钟国强')
  await boss.getByText('您已邀请过该师傅，是否再次邀请？').waitFor()
  await shown(boss, '取消').tap()
  // toMatchObject compares the length of arrays too, so this demands exactly one new order. The
  // slice leaves out the repairs that were in the store before.
  expect(repairs.all.slice(before)).toMatchObject([{ customerId: 1, service: { name: '叉车小修小补' } }])

  await boss.goBack()
  await invite('王姐液压')
  // The same two taps make no order here. The boss gets to see 现场压油管 instead, and the count stays
  // at the one order for 钟国强.
  await front(boss).getByText('现场压油管').waitFor()
  expect(repairs.all).toHaveLength(before + 1)
})

// The saved id can belong to a repairer or to a service, and user_id tells whether the one found
// is the right person. Id 8 with user 30 is asked for as wxh and 1012 as wx, but 8 with user 14
// fits nobody, so no number may be requested.
test.each([
  ['his own id', { id: 8, user_id: 30 }, [{ list_id: 8, list_type: 'wxh' }]],
  ['the id of a service', { id: 1012, user_id: 30 }, [{ list_id: 1012, list_type: 'wx' }]],
  ['an id that is somebody else’s, too', { id: 8, user_id: 14 }, []],
])('a repairer who was saved under %s is called, and nobody else', async (_kind, row, calls) => {
  const boss = await phone({ mobile: '13800000001' })
  await boss.route('**/my/my_collection', (route) =>
    route.fulfill({ json: { code: 200, data: [{ ...row, real_name: '钟国强', is_show_mobile: 1 }] } }),
  )
  // Collects the body of each request for a number. The listener is in place before the page
  // opens, so none slips by.
  const asked: unknown[] = []
  boss.on('request', (request) => {
    if (request.url().endsWith('/get_mobile')) asked.push(request.postDataJSON())
  })
  await open(boss, '/pagesUtils/shoucang')
  await front(boss).getByRole('tab', { name: '维修' }).tap()
  await card(boss, '钟国强').getByText('联系TA').tap()
  await boss.getByText(calls.length ? '13800000030' : '暂时无法联系TA，请稍后重试').waitFor()
  // The lengths must agree as well: one call too many fails, and an empty list means that nobody
  // was asked for.
  expect(asked).toMatchObject(calls)
})
