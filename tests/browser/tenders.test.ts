/*
 * Covers the tenders: finding one, paying to read it, and the lists of enterprises behind them.
 * The tests act on the page but also reach into the backend's store, to arrange dates and texts
 * beforehand and to know what the page should show. Payments are checked by the balance before and
 * after, so a charge made twice or not at all comes to light. The last test looks at the requests
 * themselves instead of the page.
 */
import type { EnterpriseQuery } from '@contract/paths/tenders'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { inYuan } from '../../backend/money'
import { DAY } from '../../backend/time'
import { ask, backend, button, endSession, front, loseAnswer, open, phone, shown } from './phone'

const card = (page: Page, hasText: string) => front(page).locator('.list-card', { hasText })
const money = async (page: Page) => Number((await ask(page, '/my/get_my_money', {})).money)
/**
 * This cell is the sign that the notice can be read, which it is after payment.
 */
const text = (page: Page) => front(page).getByRole('cell', { name: '主体标段' })

/** Opens the payment of what a tender's notices cost. */
async function toPayment(page: Page) {
  await button(page, '解锁查看详情').tap()
  await shown(page, '确定').tap()
  await front(page).getByText('支付剩余时间').waitFor()
}

/**
 * Takes the first section of a project in 厦门 that has 宿舍 in its name. The ! assumes that the data
 * holds one.
 */
const findTender = () =>
  backend.store.tenders.find(({ section, projectName }) => section === 1 && /^厦门.*宿舍/.test(projectName))!

test('a boss finds a tender by place and dates, pays to read it, and learns who calls for it', async () => {
  const { store } = backend
  const tender = findTender()
  const { title, parties } = tender
  // It alone is of today.
  for (const each of store.tenders.all) each.at -= DAY
  tender.at = store.now()

  const boss = await phone({ mobile: '13800000001' })
  await shown(boss, '招标公告').tap()
  // A card from another province shows that the list is still unfiltered. Its disappearance below
  // tells that the choice of place has worked.
  await card(boss, '湖南省').first().waitFor()
  await button(boss, '全国').tap()
  await front(boss).getByText('厦门', { exact: true }).first().tap()
  await card(boss, '湖南省').first().waitFor({ state: 'detached' })
  await button(boss, '最新发布').tap()
  await button(boss, '时间区间').tap()
  // Each dialog is confirmed with the day it opens on, which has to be today for the tender to be
  // found.
  for (const end of ['选择开始日期', '选择结束日期']) {
    await button(boss, end).tap()
    await boss.getByRole('dialog').getByText('确定').tap()
    // The label gives way to the chosen date, so its absence means that the date was taken.
    await button(boss, end).waitFor({ state: 'detached' })
  }
  await button(boss, '确定').tap()
  await button(boss, '时间区间').waitFor()
  // Only at the end of the list can its cards be compared as a whole.
  await front(boss).getByText('没有更多内容了').waitFor()
  expect(await card(boss, '').allInnerTexts()).toEqual([expect.stringContaining(title)])

  await card(boss, title).tap()
  await toPayment(boss)
  const before = await money(boss)
  // The payment is made to look unanswered, yet the boss must reach the text and be charged a
  // single time. With a fee of 5 yuan the difference below is 5, not 10.
  await loseAnswer(boss, '/order/general_recharge')
  await button(boss, '确认支付').tap()
  await shown(boss, '完成').tap()
  await text(boss).waitFor()
  expect(before - (await money(boss))).toBe(inYuan(tender.fee))

  await boss.goBack()
  await shown(boss, '已解锁').tap()
  await front(boss).getByRole('heading', { name: '已解锁' }).waitFor()
  await card(boss, title).tap()
  await text(boss).waitFor()
  await open(boss, '/pagesIntegral/balanceMingXi')
  await front(boss).getByText('公告解锁费').first().tap()
  // The entry in the account's history leads back to the notice it paid for.
  await front(boss).getByText(title).tap()
  await text(boss).waitFor()

  await open(boss, '/pagesInformation/qiYeIndex')
  await front(boss).getByRole('tab', { name: '业主单位' }).tap()
  await card(boss, store.enterprises.get(parties.owner!.enterpriseId)!.name).tap()
  await card(boss, title).waitFor()
  await front(boss).getByRole('tab', { name: '联系人' }).tap()
  await card(boss, store.enterprisePeople.get(parties.owner!.personId)!.name).tap()
  await card(boss, title).waitFor()
})

test('what another phone has paid for meanwhile costs nothing more, and does the app no harm', async () => {
  const { id } = findTender()
  // The style would hide the page and the area would lead away from it. Waiting for the text after
  // each step shows that neither takes effect.
  for (const notice of backend.store.tenderNotices.all)
    notice.text += '<style>.page { display: none }</style><map><area href="#/utils/webview"></map>'
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, `/pagesInformation/zhaoCaiDetails?id=${id}`)
  await toPayment(boss)
  // Builds and pays a second order for the same tender while the payment page of the first is
  // open, as another phone would.
  const { order_id } = await ask(boss, '/order/general_build_order', { list_id: id, type: 12 })
  await ask(boss, '/order/general_recharge', { order_id, pay_type: 3, type: 12 })
  // Read after the other payment, so whatever the tap below took would show.
  const paid = await money(boss)
  await button(boss, '确认支付').tap()
  await shown(boss, '该信息已解锁').waitFor()
  await boss.goBack()
  await text(boss).waitFor()
  expect(await money(boss)).toBe(paid)

  // The map belongs to no picture and its area has no surface to tap, so the event is sent
  // directly.
  await front(boss).locator('area').dispatchEvent('click')
  // The link opens a page of its own. Listening begins before the tap, and the notice has to
  // remain where it was.
  const besides = boss.context().waitForEvent('page')
  await front(boss).getByRole('link', { name: '公共资源交易平台' }).tap()
  await besides
  await text(boss).waitFor()

  // Whose session has ended is offered the way back to what he has paid for.
  await endSession(boss)
  await front(boss).getByRole('tab', { name: '项目信息' }).tap()
  await button(boss, '解锁查看详情').waitFor()
})

test('a list of enterprises asks for what its filters say, on every tab', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const asked: Partial<EnterpriseQuery>[] = []
  // Collects the bodies of the list requests in the order in which they are sent.
  boss.on('request', (request) => {
    if (request.url().endsWith('/bidding_snail/company_list'))
      asked.push(request.postDataJSON() as EnterpriseQuery)
  })
  // Looks at the latest request and polls, since it may not have gone out yet. Fields that are not
  // named are ignored.
  const expectAsked = (query: Partial<EnterpriseQuery>) =>
    expect.poll(() => asked.at(-1)).toMatchObject({ page: 1, start_time: '', end_time: '', ...query })
  const tab = (name: string) => front(boss).getByRole('tab', { name }).tap()

  await open(boss, '/pagesInformation/qiYeIndex')
  await tab('业主单位')
  await button(boss, '智能排序').tap()
  await button(boss, '招采次数从高到低').tap()
  await expectAsked({ enterprise_role: 1, sort: 1 })
  await front(boss).getByPlaceholder('搜索企业名称').fill('厦门')
  await tab('中标单位')
  // The keyword goes along to the other tab, but the order does not: sort is 1 on the first tab
  // and 0 here.
  await expectAsked({ enterprise_role: 2, sort: 0, keyword: '厦门' })

  // Dates that were picked but not confirmed filter nothing.
  await button(boss, '中标时间').tap()
  await button(boss, '时间区间').tap()
  await button(boss, '选择开始日期').tap()
  await boss.getByRole('dialog').getByText('确定').tap()
  await button(boss, '选择开始日期').waitFor({ state: 'detached' })
  // Leaves the choice of dates with one picked and without the 确定 that would apply it.
  await boss.goBack()
  await button(boss, '选择结束日期').waitFor({ state: 'detached' })
  await tab('业主单位')
  // Returning to the first tab brings back its own order, sort 1.
  await expectAsked({ enterprise_role: 1, sort: 1 })
  await tab('中标单位')
  await expectAsked({ enterprise_role: 2, sort: 0 })
  // Still under its plain label, so the abandoned date has left no trace on the button either.
  await button(boss, '中标时间').waitFor()
})
