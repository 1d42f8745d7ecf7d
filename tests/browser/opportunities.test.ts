/*
 * Follows a business opportunity from its publisher to a worker who pays for it, and on to its
 * deletion. Helpers fill in the form row by row, each waiting until its page or sheet has closed.
 * Several answers are lost on the way, and the pages must neither publish twice nor lose a
 * payment. Another test rewrites the backend's answer, to see that the page itself opens a free
 * text and holds back a paid one.
 */
import type { ApiAnswer, BusinessOpportunityDetail } from '@contract'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { yuan } from '../../backend/money'
import { addPictures, ask, backend, button, front, loseAnswer, open, phone, shown } from './phone'

const row = (page: Page, label: string) => front(page).locator('.input-item', { hasText: label })
/**
 * The balance in yuan, made a number so that a fee of 30 can be added to it.
 */
const money = async (page: Page) => Number((await ask(page, '/my/get_my_money', {})).money)

/**
 * Edits a text on the page that its row opens. The text must then show in the row, which also
 * means that the form is back before the next step.
 */
async function write(page: Page, label: string, text: string) {
  await row(page, label).tap()
  await front(page).getByRole('heading', { name: label }).waitFor()
  await front(page).locator('textarea').fill(text)
  await button(page, '保存').tap()
  await row(page, label).getByText(text).waitFor()
}

/** Turns no wheel: takes what it stands on. */
async function takeFirst(page: Page, label: string) {
  await row(page, label).tap()
  await button(page, '确定').tap()
  // A sheet that is still closing could catch the tap meant for the next row.
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
}

/** Fills in a project with two pictures, a PDF and a fee. */
async function fillIn(page: Page) {
  await write(page, '商机名称', '同安人行天桥安装')
  await takeFirst(page, '商机类型')
  await takeFirst(page, '项目类型')
  await row(page, '项目预算').tap()
  // The unit multiplies the amount: 80 in 万元 is 80 × 10,000 = 800,000 yuan, which is what the
  // store must hold and why the worker's filter 50-100万元 finds it.
  await front(page).getByPlaceholder('请输入金额').fill('80')
  await button(page, '万元').tap()
  await button(page, '确定').tap()
  await takeFirst(page, '有效期')
  await write(page, '项目描述', '两座天桥，构件已到场。')
  await write(page, '工作内容', '吊装、焊接和探伤。')
  await row(page, '项目地址').tap()
  await page.getByRole('dialog', { name: '选择位置' }).getByText('确定').tap()
  await addPictures(page, 'day.png', 'night.png')
  // Waits for the chooser before the tap that opens it, since an event that has passed can't be
  // awaited any more.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '上传文件').tap()
  const buffer = Buffer.from('%PDF-1.4')
  // The store keeps the name without its ending, as 桥面图纸, yet the download has to be called
  // 桥面图纸.pdf again.
  await (await chooser).setFiles([{ name: '桥面图纸.pdf', mimeType: 'application/pdf', buffer }])
  await front(page).getByRole('switch').tap()
  await row(page, '设置商机解锁费').getByRole('textbox').fill('30')
}

async function pay(page: Page) {
  // Nobody pays an amount that he hasn't seen.
  await page.getByText('支付剩余时间').waitFor()
  await button(page, '确认支付').tap()
}

test('a project is published with a deposit, found, paid for, read and called about, and stays with who has paid', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pagesB/index')
  await button(boss, '发布').tap()
  await fillIn(boss)
  await button(boss, '立即发布').tap()
  await button(boss, '去支付').tap()
  await front(boss).getByText('余额支付').tap()
  await pay(boss)
  await button(boss, '完成').tap()
  // The opportunity arrives, though its answer doesn't: its publisher finds it before he sends it again.
  await loseAnswer(boss, '/bus_oppor/add')
  await button(boss, '立即发布').tap()
  await boss.getByText('可能已提交成功').waitFor()
  // This second tap is the point of the lost answer: the page must lead to what is already there.
  // The list is then searched by title and may hold the project once.
  await button(boss, '立即发布').tap()
  await button(boss, '去查看').tap()
  await front(boss).getByText('同安人行天桥安装').waitFor()
  const own = await ask(boss, '/bus_oppor/my_release', { page: 1, type: 0 })
  expect(own.filter(({ title }) => title === '同安人行天桥安装')).toHaveLength(1)
  expect(backend.store.opportunities.all.at(-1)).toMatchObject({
    budget: { amount: yuan(800_000), unit: '万元' },
    untaxed: false,
    content: '两座天桥，构件已到场。',
    workContent: '吊装、焊接和探伤。',
    pictures: [{}, {}],
    files: [{ file_name: '桥面图纸' }],
    mobile: '13800000001',
    fee: yuan(30),
  })
  // Taken after the deposit has been paid, so that the difference checked later is the unlocking
  // fee alone.
  const before = await money(boss)

  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/pagesB/index')
  await button(worker, '工程分包').tap()
  await front(worker).getByRole('heading', { name: '工程分包', exact: true }).waitFor()
  await front(worker).getByText('预算').tap()
  await button(worker, '50-100万元').tap()
  await front(worker).getByText('同安人行天桥安装').tap()
  // The number must appear although the first answer with it goes missing, which means that the
  // page has to recover by itself.
  await loseAnswer(worker, '/tool/get_bus_oppor_mobile')
  await button(worker, '查看联系方式').tap()
  await front(worker).getByText('13800000001').waitFor()
  await button(worker, '解锁商机').tap()
  await worker.getByText('需要支付中介费30元').waitFor()
  await button(worker, '确定').tap()
  await loseAnswer(worker, '/order/general_recharge')
  await pay(worker)
  // The page finds it paid.
  await button(worker, '完成').tap()
  // A browser without a viewer saves it.
  const saved = worker.waitForEvent('download')
  await front(worker).getByText('桥面图纸').tap()
  expect((await saved).suggestedFilename()).toBe('桥面图纸.pdf')
  await button(worker, '联系TA').tap()
  await worker.getByText('返回 Zentrovi').tap()

  expect(await money(boss)).toBe(before + 30)
  await open(boss, '/pagesIntegral/balanceMingXi')
  await front(boss).getByText('商机解锁收入').tap()
  // Takes the first entry of the publisher's list for the new project, so the list has to begin
  // with the latest.
  await open(boss, `/pagesB/businessDetail?id=${own[0]!.id}`)
  await front(boss).getByText('1人已解锁').tap()
  await front(boss).getByText('林志强').waitFor()
  await boss.goBack()
  await button(boss, '关闭商机').tap()
  await button(boss, '重新发布').waitFor()

  const other = await phone({ mobile: '13800000004' })
  // Somebody who hasn't paid learns only that it is closed. The worker opens it after the deletion
  // and still reads the work content, because he has paid.
  await open(other, `/pagesB/businessDetail?id=${own[0]!.id}`)
  await front(other).getByText('该商机已关闭').waitFor()
  await button(boss, '删除').tap()
  await button(boss, '确定').tap()
  await shown(boss, '删除成功').waitFor()
  await open(worker, '/pagesB/my/index?pageType=1')
  await front(worker).getByText('同安人行天桥安装').tap()
  await front(worker).getByText('吊装、焊接和探伤。').waitFor()
})

test('a locked text that is free opens with the contact, and the card of a paid one tells no more than a line', async () => {
  const worker = await phone({ mobile: '13800000002' })
  // Opportunity 4 serves as the free one and 2 as the paid one; the order of the ids decides which
  // is which.
  const [free, paid] = [4, 2].map((id) => backend.store.opportunities.get(id)!)
  // Another backend may lock both, and send their texts all the same.
  await worker.route('**/api/bus_oppor/detail', async (route) => {
    const answer = await route.fetch()
    const { data, ...rest } = (await answer.json()) as ApiAnswer<BusinessOpportunityDetail>
    const { content } = backend.store.opportunities.get(data.id)!
    await route.fulfill({ json: { ...rest, data: { ...data, content, unlock_oppo: data.is_show_mobile } } })
  })
  await open(worker, `/pagesB/businessDetail?id=${free!.id}`)
  // A single tap is enough here: no payment comes between it and the text.
  await front(worker).getByText('立即解锁查看更多商机详情').tap()
  await front(worker).getByText(free!.content).waitFor()

  await open(worker, `/pagesB/businessDetail?id=${paid!.id}`)
  await button(worker, '分享').tap()
  const card = front(worker).locator('.business-card')
  await card.getByText('解锁商机查看更多详情').waitFor()
  // The first 21 characters may show, and the rest must not. The text has to be longer than that,
  // because the slice would otherwise be empty, and every text contains the empty string.
  expect(await card.innerText()).not.toContain(paid!.content.slice(21))
})
