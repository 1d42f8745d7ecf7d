/*
 * A fresh worker has his resume diagnosed, dictates his strengths to the assistant, lets its
 * answer fill the resume and is diagnosed again. Only the comparison of the two scores counts, not
 * their values.
 */
import { expect, test } from 'vitest'
import { backend, button, front, loseAnswer, open, phone, shown } from './phone'

test('a new worker says what he can do, fills it into his resume, and the diagnosis scores higher', async () => {
  const { users } = backend.store
  const mobile = '13900000001'
  // A copy of user 2 under a number of its own, so that the resume which changes here isn't the
  // one that user 2 has.
  users.add({ ...users.get(2)!, id: undefined, mobile })
  const worker = await phone({ mobile })

  async function diagnose() {
    await open(worker, '/aiResume/index')
    await button(worker, '简历诊断').tap()
    const score = front(worker).locator('strong', { hasText: /^\d+$/ })
    await shown(worker, '优化建议').waitFor()
    return Number(await score.textContent())
  }
  const before = await diagnose()
  await worker.goBack()

  await button(worker, '语音输入').tap()
  await button(worker, '按住说话').hover()
  await worker.mouse.down()
  await shown(worker, '取消').waitFor()
  // He speaks.
  await worker.waitForTimeout(1100)
  await worker.mouse.up()
  // It runs in letter by letter; the whole of it is sent.
  await front(worker)
    .getByPlaceholder('输入您的优势')
    .and(worker.locator(':not(:placeholder-shown)'))
    .waitFor()
  await loseAnswer(worker, '/ai_mo/get_resume_message_id')
  await button(worker, '发送').tap()
  await worker.getByText('网络不给力，请稍后重试').waitFor()
  // The text isn't dictated again: a failed sending has to leave it in the field.
  await button(worker, '发送').tap()
  // What can be done with the answer lies on the screen when it has ended.
  const notice = shown(worker, '以上内容是由AI生成，仅供参考！')
  const field = front(worker).getByPlaceholder('输入您的优势')
  // Positive when the notice lies above the field: with the field at 700 and the notice at 640 it
  // gives 60. It is polled because the answer grows while it arrives.
  const room = async () => (await field.boundingBox())!.y - (await notice.boundingBox())!.y
  await expect.poll(room, { timeout: 20_000 }).toBeGreaterThan(0)
  await button(worker, '一键填入简历').tap()
  await shown(worker, '确认').tap()
  await worker.getByText('一键填入简历成功').waitFor()

  expect(await diagnose()).toBeGreaterThan(before)
})
