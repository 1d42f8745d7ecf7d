/*
 * Follows one complaint about unpaid wages from the form to the payment, with the worker on a
 * phone and the platform's side played through operator calls. The form is filled with input that
 * needs checking or tidying, and the stored complaint is then compared with what should have
 * become of it. Two answers get lost on the way, to show that the app finds out what has happened
 * instead of repeating it or giving up.
 */
import { expect, test } from 'vitest'
import { addPictures, ask, button, front, loseAnswer, open, operator, phone, shown } from './phone'

test('a worker complains about unpaid wages, accepts what the platform has negotiated and gets paid', async () => {
  const worker = await phone({ mobile: '13800000004' })
  const fill = (label: string, text: string) => front(worker).getByLabel(label, { exact: true }).fill(text)
  const confirm = () => worker.locator('.bottom-sheet').getByText('确定').locator('visible=true').tap()
  await open(worker, '/wageArrears/index')
  // The letter at the end makes this name invalid, which is what brings up the message waited for
  // below.
  await fill('企业名称', '鹭岛建筑A')
  await button(worker, '包工头').tap()
  // What was refused about a company doesn't matter for him.
  await shown(worker, '企业名称只能输入中文').waitFor()
  await fill('姓名', '邱福海')
  // The prefix, spaces and hyphens must go: the stored number is expected as 13800000071.
  await fill('联系方式', '+86 138-0000-0071')
  await fill('项目名称', '集美新城二期')
  await front(worker).getByText('请选择工程地址').tap()
  await worker.getByRole('dialog', { name: '选择位置' }).getByText('确定').tap()
  await fill('欠薪金额', '3600.5')
  // Both sheets are confirmed as they open, so the dates are those they offer by themselves.
  for (const day of ['开始日期', '结束日期']) {
    await button(worker, day).tap()
    await confirm()
  }
  await addPictures(worker, 'attendance.png', 'chat.png')
  // Listening starts before the tap, as the chooser could otherwise open unnoticed.
  const chooser = worker.waitForEvent('filechooser')
  await button(worker, '上传文件').tap()
  // The ending in capitals must be accepted as well. The complaint later lists the file as 合同,
  // without it.
  const contract = { name: '合同.PDF', mimeType: 'application/pdf', buffer: Buffer.of(0) }
  await (await chooser).setFiles(contract)

  // The complaint arrives, though its answer doesn't: he finds it before he sends it again.
  await loseAnswer(worker, '/unpaid_salary/add')
  await button(worker, '确认提交').tap()
  await worker.getByText('可能已提交成功').waitFor()
  await button(worker, '确认提交').tap()
  await button(worker, '去查看').tap()
  // The second tap on the button must not have filed another complaint, so nothing may follow the
  // first entry.
  const [filed, ...others] = await ask(worker, '/unpaid_salary/list', { page: 1 })
  expect(others).toEqual([])
  expect(filed).toMatchObject({
    type: 2,
    name: '邱福海',
    be_contact_number: '13800000071',
    project_name: '集美新城二期',
    amount: '3600.5',
    pdf_json: [{ fileName: '合同' }],
  })
  expect(filed!.imgs).toHaveLength(2)

  await front(worker).getByText('邱福海').tap()
  // The open page follows what the platform does.
  for (const step of ['review', 'pass', 'scheme']) await operator(`complaint/${filed!.id}/${step}`)
  await loseAnswer(worker, '/unpaid_salary/confirm_scheme_nr_feedback')
  // The answer to this is lost too, yet the page must show that the proposal was accepted.
  await button(worker, '接受方案').tap()
  await front(worker).getByText('您已接受协商方案').waitFor()
  await operator(`complaint/${filed!.id}/paid`)
  await front(worker).getByText('恭喜，您的欠薪问题已解决').waitFor()

  await worker.goBack()
  await button(worker, '删除记录').tap()
  await front(worker).getByText('恭喜，您的欠薪问题已解决').waitFor()
})
