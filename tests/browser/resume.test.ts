/*
 * Takes a worker through identity verification, with one refusal on the way, and then lets a boss
 * download a resume as a PDF. The saved file is read back from disk and its text extracted, so a
 * PDF holding mere pictures of words would not pass.
 */
import { readFile } from 'node:fs/promises'
import { extractText, getDocumentProxy } from 'unpdf'
import { expect, test } from 'vitest'
import { open, phone, shown } from './phone'

test('a worker proves who he is, and a boss saves his resume as a file that can be searched', async () => {
  const worker = await phone({ mobile: '13800000006' })
  // Takes the last match, since a text such as 实名认证 can stand on the page more than once.
  const seen = (text: string) => shown(worker, text).last()
  await open(worker, '/pagesUtils/authentication')
  await seen('实名认证').tap()
  await worker.getByLabel('真实姓名').fill('刘海涛')
  const number = worker.getByLabel('身份证号')
  // Digits 11 and 12 of such a number are the month of birth: 13 here, which no calendar has, and
  // 12 in the number that is accepted below.
  await number.fill('350203198813251234')
  await seen('提交认证').tap()
  await seen('认证失败').waitFor()
  await seen('重新认证').tap()
  await number.fill('350203198812251234')
  await seen('提交认证').tap()
  await seen('您已通过实名认证').waitFor()
  await worker.goBack()
  await worker.locator('button', { hasText: '实名认证' }).getByText('已认证').waitFor()

  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pagesUtils/zaiXianJianLiDianZiBan?id=6')
  await boss.getByRole('heading', { name: '刘海涛' }).waitFor()
  // Waiting starts before the tap and is awaited after it, or a quick download could be missed.
  const download = boss.waitForEvent('download')
  await boss.getByText('下载', { exact: true }).tap()
  const file = await (await download).path()
  const { text } = await extractText(await getDocumentProxy(new Uint8Array(await readFile(file))))
  // The text comes as one string for each page, so the pages are joined before the search.
  for (const words of ['刘海涛', '求职期望', '项目经验']) expect(text.join()).toContain(words)
  await boss.getByText('点击打开预览').waitFor()
  await boss.getByText('取消', { exact: true }).tap()
  await boss.getByText(/文件保存到\/Documents\/731_qk\/download\/\d{13}\.pdf/).waitFor()
})
