/*
 * Checks that a page ends up showing what the backend did, even though the answer to its request
 * got lost. The table runs the same steps for each endpoint: sign in, open the page, arrange the
 * loss, tap, and wait for a sign of the finished action. The second test sets a follow, which the
 * page shows by itself, against a reply, which stays in its field with a warning.
 */
import type { Api } from '@contract'
import { expect, test } from 'vitest'
import { backend, button, loseAnswer, open, phone, shown } from './phone'

const boss = '13800000001'
const worker = '13800000002'

test.each<[path: keyof Api, mobile: string, where: string, taps: string[], shows: string]>([
  ['/order/refuse_order', boss, '/pagesCommon/orderOngoing?order_people_id=1', ['拒绝'], '接单失败'],
  ['/my/close_zp', boss, '/pagesZ/fbZhaoPingXiangQin?id=73', ['关闭职位'], '重新发布'],
  ['/gyq/agree_join_personal_gyq', boss, '/pagesX/ruquanshenqing?conversationID=1', ['同意'], '已同意'],
  ['/gyq/agree_gyq_invite', worker, '/pagesX/gyqInvite', ['同意加入'], '已同意'],
  ['/my/deletion_notice', boss, '/pagesX/xiTongXiaoXi', ['更多', '删除'], '暂无系统消息'],
  ['/user/del_user_project', worker, '/pagesM/xiangMuJingYanXiuGai?id=1', ['删除', '确定'], '删除成功'],
  ['/tool/join_collection', worker, '/pagesZ/zhaoPingXiangQin?id=1', ['收藏'], '取消收藏'],
  ['/user/deactivate', '13800000043', '/pagesM/cancelOut', ['确认注销'], '账号已注销'],
  ['/user/changingTheRoleState', boss, '/pagesM/handoverBoss', ['切换为“牛人”身份'], '找工作'],
])('after a lost answer the page shows what %s has done', async (path, mobile, where, taps, shows) => {
  const page = await phone({ mobile })
  await open(page, where)
  // Arranged before the first tap, so that the request which the taps set off is the one that
  // loses its answer.
  await loseAnswer(page, path)
  for (const name of taps) await button(page, name).tap()
  // The sign may be visible text or a label, so either will do, and first() keeps waitFor from
  // failing when several elements match.
  await shown(page, shows).or(page.getByLabel(shows)).first().waitFor()
})

test('a follow whose answer got lost shows, and a reply waits for its writer to send it again', async () => {
  const page = await phone({ mobile: boss })
  await open(page, '/pagesX/xinZengGuanZhu')
  await loseAnswer(page, '/home/update_sub_user')
  await button(page, '关注').tap()
  await button(page, '已关注').waitFor()

  await open(page, '/pagesX/pingLunHe')
  await button(page, '回复').tap()
  await page.getByPlaceholder('请输入回复内容').fill('一起加油')
  await loseAnswer(page, '/gyq/comment_workers')
  await shown(page, '发送').tap()
  await shown(page, '网络不稳定，可能已提交成功').waitFor()
  expect(await page.getByPlaceholder('请输入回复内容').inputValue()).toBe('一起加油')
  // One stored comment shows that the request arrived and that the page didn't repeat it on its
  // own.
  expect(backend.store.comments.filter(({ content }) => content === '一起加油')).toHaveLength(1)
})
