/*
 * Checks chats, notices and the two assistants, first through tables of requests and forms, then
 * through tests that need more than one user or a message from outside. Those open a page as
 * somebody, take steps, and look at the other side, either by asking the backend for that person's
 * last message or by opening the chat as that person. Messages arrive with a delay, so
 * `expect.poll` and `see` wait for them, whereas `screen` reads what is there at that moment.
 */
import { expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'
import { postToCircle } from '../../backend/circles/chat'
import { boss, worker } from '../../backend/testing'
import { backend, lines, open, screen, see, sent, take, testForms, testRequests, type Step } from './app'

/**
 * The chat to tap first in the list, from which the worker's invitation can be answered.
 */
const invited = ['赖福生']

// Three different requests can follow a refusal: the boss's in the chat goes to
// `/chat/cancel_order_taking`, the worker's to `/order/refuse_order`. 未读 behind a sent text shows
// that it stands in the chat as a message and no longer just in the field.
testRequests([
  [
    'a resume from the assistant',
    worker,
    '/aiResume/index',
    [{ '': '我会模板，月薪8000' }, '发送'],
    '/ai_mo/get_resume_message_id',
    { message: '我会模板，月薪8000' },
    '一键填入简历',
  ],
  ['a call that was paid for', worker, '/pagesZ/zhaoPingXiangQin?id=4', ['联系TA', '确定'], '/tool/get_mobile', { list_id: 4, list_type: 'zp' }, '13800000031'],
  ['a call for a job that matches', worker, '/aiResume/jobMatch', ['联系TA', '确定'], '/tool/get_mobile', { list_type: 'zp' }],
  ['an application that is refused', boss, '/pagesX/index', ['叶志军', '拒绝'], '/chat/cancel_order_taking', { order_people_id: 1 }, '您已拒绝对方的接单申请'],
  [
    'a resume that is asked for',
    boss,
    '/pagesX/chat?conversationID=2',
    ['求简历'],
    '/chat/chat_resume_record_application',
    { to_user_id: '2' },
    '简历请求已发送',
  ],
  [
    'a first word',
    boss,
    '/pagesQ/quZhiRenXiangQing?id=5',
    ['在线聊天', { 新消息: '明天来吗' }, '发送'],
    '/tool/get_chat',
    { list_id: 5, list_type: 2 },
    '明天来吗 未读',
  ],
  [
    'an invitation',
    boss,
    '/pagesQ/quZhiRenXiangQing?id=5',
    ['在线聊天', '邀请接单', '小工', '邀请'],
    '/chat/order_taking',
    { list_id: 19, to_user_id: '4', initia_type: 1 },
  ],
  ['an application', worker, '/pagesZ/zhaoPingXiangQin?id=7', ['在线聊天', '申请接单'], '/chat/order_taking', { list_id: 7, to_user_id: '25' }],
  ['an invitation that is accepted', worker, '/pagesX/index', [...invited, '同意'], '/order/agree_order', { order_people_id: 34 }, '接单邀请 已同意'],
  ['an invitation that is refused', worker, '/pagesX/index', [...invited, '拒绝'], '/order/refuse_order', { order_people_id: 34 }, '您已拒绝接单邀请'],
  ['phrases of a worker', worker, '/pagesX/index', [...invited, '常用语', '发送'], '/chat/get_cyy', { type: 2 }, '骑车二十分钟能到。 未读'],
  ['notices of a service', boss, '/pagesX/fuWuXiaoXi', ['招聘'], '/my/service_notice_list', { type: 'zp_service' }],
  ['all notices that are read', boss, '/pagesX/information', ['清除未读通知', '确定'], '/my/set_read_by_type', { type: 'all' }, '已清除红点通知'],
  [
    'a question to the assistant',
    worker,
    '/aiChat/index',
    [{ 描述您的问题继续提问: '工资被拖欠怎么办' }, '发送'],
    '/ai_mo/get_message_id',
    { message: '工资被拖欠怎么办', room_id: '' },
    '12333',
  ],
  [
    'an earlier talk with it',
    worker,
    '/aiChat/history',
    ['日结和月结怎么选？', { 描述您的问题继续提问: '还有呢' }, '发送'],
    '/ai_mo/get_message_id',
    { room_id: 3 },
  ],
])

// Inner lists keep a tap and its confirmation together as one step, as with 一键填入简历 and 确认.
// `expect.objectContaining` looks at the changed `strengths` alone, since the rest of the resume
// is the assistant's.
testForms([
  [
    'the terms of an application',
    boss,
    '/pagesX/index',
    ['叶志军', '同意', { 请输入工资金额: '260' }, '请选择上岗时间', '确定', '确定'],
    '/chat/confirm_starting_time_and_fee',
    { order_people_id: 1, wages: '260' },
    '上岗时间已确认',
  ],
  [
    'a resume that the assistant fills in',
    worker,
    '/aiResume/index',
    [{ '': '我会模板，月薪8000' }, '发送', ['一键填入简历', '确认']],
    '/ai_mo/one_click_fill',
    {},
    '一键填入简历成功',
  ],
  [
    'a resume that the assistant wrote and its user changed',
    worker,
    '/aiResume/index',
    [{ '': '我会模板，月薪8000' }, '发送', '编辑', { 个人优势: '二十年模板' }, ['保存并填入简历', '确认']],
    '/ai_mo/edit_revise_resume',
    { projectData: expect.objectContaining({ strengths: '二十年模板' }) },
    '一键填入简历成功',
  ],
  ['a job that is reported', worker, '/pagesZ/juBao?id=1', [{ 请输入举报原因: '假招聘' }, '提交'], '/tool/report', { list_id: 1, desc: '假招聘' }, '举报成功'],
  [
    'a new phrase',
    boss,
    '/pagesX/guanLiChangYongYu',
    ['添加常用语', { '': '欢迎来工地看看' }, '保存'],
    '/chat/add_cyy',
    { text: '欢迎来工地看看', type: '1' },
    '欢迎来工地看看',
  ],
  [
    'a changed phrase',
    boss,
    '/pagesX/guanLiChangYongYu',
    ['编辑', { '': '新的说法' }, '保存'],
    '/chat/edit_cyy',
    { cyy_id: '1', text: '新的说法' },
    '新的说法 编辑',
  ],
  ['a notice that is deleted', boss, '/pagesX/xiTongXiaoXi', ['更多', '删除'], '/my/deletion_notice', {}, '暂无系统消息'],
  ['somebody followed back', boss, '/pagesX/hudong', ['关注'], '/home/update_sub_user', { sub_user_id: 10 }, '关注成功'],
  [
    'a reply to a comment',
    boss,
    '/pagesX/pingLunHe',
    ['回复', { 请输入回复内容: '谢谢' }, '发送'],
    '/gyq/comment_workers',
    { content: '谢谢', pid: 1 },
    '回复成功',
  ],
  ['somebody who may join a circle', boss, '/pagesX/ruquanshenqing', ['入圈申请', '同意'], '/gyq/agree_join_personal_gyq', { gyq_id: 1, user_id: 14 }],
  ['an invitation to a circle', worker, '/pagesX/gyqInvite', ['同意加入'], '/gyq/agree_gyq_invite', { invite_id: 1 }, '加入成功'],
])

test('many messages load the list of chats once, and none does under another page', async () => {
  await open('/pagesX/index', worker)
  // Set up after the page has opened, so its first load of the list isn't counted. The spy still
  // passes requests on to the real `fetch`.
  const asked = vi.spyOn(globalThis, 'fetch')
  // Plays five updates on every open line and returns how often the list was asked for since the
  // spy began, not just in this round.
  async function hear() {
    const data = JSON.stringify({ name: 'onConversationListUpdated', data: null })
    for (let n = 0; n < 5; n++) for (const line of lines) (line as EventTarget).dispatchEvent(new MessageEvent('message', { data }))
    // Gives requests that are put off time to go out. Counting at once could miss a late one and
    // let the test pass wrongly.
    await wait(700)
    return asked.mock.calls.filter(([address]) => String(address).includes('get_conversation_list')).length
  }
  expect(await hear()).toBe(1)
  await take('系统消息')
  // Still 1, because the count runs on: the five updates heard under the other page have added
  // nothing.
  expect(await hear()).toBe(1)
})

/** What somebody reads last in his chats. */
const lastWords = async (as: number) => (await backend.get('/chat/get_conversation_list', {}, as))[0]!.lastMessage.messageForShow

// Each row has one person act and names another, by id, who must find the given words as the last
// message. In the group chat these begin with the sender's name, in the others they don't.
test.each<[who: number, page: string, steps: Step[], other: number, words: string]>([
  [boss, '/pagesM/zpJieDanShenQing', ['委婉拒绝'], 16, '对方已拒绝您的接单申请'],
  [boss, '/pagesM/zpJieDanShenQing', ['邀请中', '取消接单', '岗位已招满', '确认提交'], 18, '对方已取消邀请'],
  [boss, '/pagesM/renYuanGuanLi', ['分享职位', '小工', '确认分享'], worker, '招聘职位数据'],
  [boss, '/pagesX/groupChat?conversationID=1', [{ 新消息: '大家好' }, '发送'], worker, '陈建国: 大家好'],
  [worker, '/pagesCommon/orderOngoing?order_people_id=34', ['拒绝'], 27, '对方已拒绝您的接单邀请'],
  [worker, '/pagesM/qzJieDanShenQing', ['申请中', '取消接单', '距离太远', '确认提交'], 31, '对方已取消申请'],
])('what %s does on %s with %s reaches the other side', async (who, page, steps, other, words) => {
  await open(page, who)
  await take(...steps)
  // The message is written only after the request that the last tap sends, so the other side is
  // asked again until the words are there.
  await expect.poll(() => lastWords(other)).toBe(words)
})

// Both answers go through the same steps and differ in the button, the `status` sent, 1 or 2, and
// what the boss then reads. The first entry serves the title alone.
test.each([
  ['hands his resume to', '同意', 1, '对方的简历已发送给您'],
  ['keeps his resume from', '拒绝', 2, '对方拒绝发送简历'],
] as const)('a worker %s the boss who asks for it', async (_, answer, status, words) => {
  // A chat between two people goes by the id of the other one: the boss opens it with the worker's
  // id, and further down the worker with the boss's.
  await open(`/pagesX/chat?conversationID=${worker}`, boss)
  await take('求简历')
  // The request must have arrived before the user changes; otherwise the worker's page could open
  // with nothing to answer.
  await expect.poll(() => lastWords(worker)).toBe('请求简历提醒')
  await open(`/pagesX/chat?conversationID=${boss}`, worker)
  await take(answer)
  await expect.poll(() => lastWords(boss)).toBe(words)
  expect(sent('/chat/chat_resume_record_operation')).toMatchObject({ status })
  // Opened anew as the boss, so that the words are proved to show in the chat itself and not just
  // in the list.
  await open(`/pagesX/chat?conversationID=${worker}`, boss)
  await see(words)
})

test('a circle’s chat shows what is said in it, and nothing of another one', async () => {
  await open('/pagesX/groupChat?conversationID=1', boss)
  // Writes straight into the backend's store as the worker, while the boss's page stays open. The
  // circle has to exist there, as the `!` skips that check.
  const say = (circle: number, text: string) =>
    postToCircle(backend.store, backend.store.circles.get(circle)!, worker, { type: 'TIMTextElem', payload: { text } })
  // The foreign message goes first. Once the later one is seen, this one has had its chance to
  // appear, which gives the check for its absence a meaning.
  say(27, '后天休息')
  say(1, '明天封顶')
  await see('明天封顶')
  expect(screen()).not.toContain('后天休息')
})

test('what is typed in a chat stays until it has left, and in no other', async () => {
  await open(`/pagesX/chat?conversationID=${worker}`, boss)
  // Without the token the message can't be sent in the boss's name, so the text has to stay. It is
  // removed after the page has opened, as opening it needs the user.
  storage.remove('token')
  await take({ 新消息: '明天来吗' }, '发送')
  expect(screen()).toContain('明天来吗')
  // Another person's chat, opened as the boss again: the unsent text belongs to the first chat and
  // must not turn up here.
  await open('/pagesX/chat?conversationID=16', boss)
  expect(screen()).not.toContain('明天来吗')
})
