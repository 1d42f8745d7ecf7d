/*
 * Runs the real contact functions against a mocked page stack, dialler and backend, and checks
 * which question, page or number comes out. The mocked `apiPost` looks its path up in `answers` at
 * the moment of the call, so a test sets up the backend by writing entries, and a path without one
 * fails like a lost request. `beforeEach` restores the points and the chat answers, but leaves the
 * dialler's calls, other storage entries and the contact module's set of unanswered calls as they
 * are.
 */
import type { EquityCheck } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { callOwner, getChat, getSameRoleChat } from './contact'

/**
 * `vi.mock` is lifted above the imports, so its factories can't use plain constants; `vi.hoisted`
 * lifts these along with it.
 */
const openPage = vi.hoisted(() => vi.fn(async () => true))
const topPage = vi.hoisted(() => vi.fn())
vi.mock('@/runtime/stack', () => ({ openPage, topPage }))

const openDialer = vi.hoisted(() => vi.fn())
vi.mock('@/phone/calls', () => ({ openDialer }))

const answers = vi.hoisted(() => ({}) as Record<string, object>)
vi.mock('@/request/api', () => ({
  async apiPost(path: string) {
    if (!answers[path]) throw new TypeError('no answer')
    return answers[path]
  },
}))

const rule = {
  call: 15,
  call_tip: '电话联系需15积分',
  call_tip_show_popup: 1,
  chat: 25,
  chat_tip: '将扣除25积分与TA沟通',
  chat_tip_show_popup: 1,
} as const
const silent = { ...rule, chat_tip_show_popup: 0 } as const
const points = { RECRUIT: rule, JOB_SEEK: rule, PRIVATE_CHAT: rule, EQUIPMENT: rule, REPAIR: rule }

beforeEach(() => {
  openPage.mockClear()
  // Emptied in place, as the `apiPost` mock reads this very object.
  for (const path of Object.keys(answers)) delete answers[path]
  storage.set('points', points)
  answers['/tool/get_chat'] = { code: 210 }
  answers['/tool/get_same_role_chat'] = { code: 210, data: { room_id: 7 } }
})

test.each<[EquityCheck['is_equity'], call: (string | undefined)[], chat: (string | undefined)[]]>([
  [0, ['将扣除15积分与TA联系'], ['将扣除25积分与TA沟通']],
  [
    1,
    ['将扣除已购权益“畅聊卡”1次', '（当前可用3人次）'],
    ['将扣除已购权益“畅聊卡”1次', '（当前今日可用3次）'],
  ],
  [2, ['您的“畅聊卡”已用完，是否扣除15积分电话联系TA'], ['您的“畅聊卡”次数已用完，是否扣除25积分与TA沟通']],
  [
    3,
    ['您的“畅聊卡”已用完，是否扣除15积分电话联系TA'],
    ['您的“畅聊卡”今日次数已用完，是否扣除25积分与TA沟通'],
  ],
])('the question names what a contact takes when the right is in state %i', async (is_equity, call, chat) => {
  answers['/market_con/check_permission_usage'] = {
    code: 200,
    data: { is_equity, title: '畅聊卡', not_in_use: 3 },
  }
  await callOwner({ id: 1, user_id: 2, is_show_mobile: 0 }, 'zp')
  await getChat(1)
  const asked = (openPage.mock.calls as unknown as [string, { content: string; contentTips?: string }][]).map(
    ([, { content, contentTips }]) => [content, contentTips],
  )
  // `toEqual` compares the lengths of arrays, so a row without tips is widened to `[content,
  // undefined]` first.
  expect(asked).toEqual([call, chat].map(([content, tips]) => [content, tips]))
})

test('a chat opens without a question when the rules want none', async () => {
  // The first request is answered with 210 but already carries room 7. With the popup off,
  // `reachChat` opens the chat from that answer and sends no second request with `is_pay`.
  storage.set('points', { ...points, PRIVATE_CHAT: silent })
  await getSameRoleChat(5)
  expect(openPage).toHaveBeenCalledExactlyOnceWith('/pagesX/privateChat', { conversationID: 5, room_id: 7 })
})

test.each([
  ['13800000009', '13800000009'],
  ['0592-5551234', '0592-5551234'],
  ['+8613900001111', '+8613900001111'],
  ['138****0009', '13800000009'],
  [13800000009 as unknown as string, 13800000009],
])('a number that is paid for and reads %s is dialled as %s', async (mobile, dialled) => {
  storage.set('hasAgreedPhone', true)
  // With `is_show_mobile` 1 `callOwner` returns before it looks at rules or rights, so a refused
  // check can't hinder the call. Only the number with stars is fetched anew.
  answers['/market_con/check_permission_usage'] = { code: 500, msg: '服务器开小差了' }
  answers['/tool/get_mobile'] = { code: 200, data: { mobile: '13800000009' } }
  await callOwner({ id: 1, user_id: 2, is_show_mobile: 1, mobile }, 'zp')
  expect(openDialer).toHaveBeenLastCalledWith(dialled)
})

const price = { title: '是否扣除15积分查看联系人完整电话号码？' }
test.each<[EquityCheck['is_equity'] | 'refused' | 'lost', question: object]>([
  [0, price],
  [1, { content: '将扣除已购权益“畅聊卡”1次' }],
  [2, price],
  ['refused', price],
  ['lost', price],
])(
  'the plain question names the price that is set, or the right in state %s',
  async (is_equity, question) => {
    const code = is_equity === 'refused' ? 500 : 200
    const data = { is_equity, title: '畅聊卡', not_in_use: 3 }
    // Without an entry the request throws, while "refused" gets an answer with code 500.
    // `checkQuietly` turns both into no right, so the price of 15 points is asked.
    if (is_equity !== 'lost') answers['/market_con/check_permission_usage'] = { code, data }
    await callOwner({ id: 1, user_id: 2, is_show_mobile: 0 }, 'zp', undefined, 'toSee')
    expect(openPage).toHaveBeenCalledExactlyOnceWith(expect.any(String), expect.objectContaining(question))
  },
)

// None of these types maps to a job rule, so no right is checked and the question is the rule's
// own `call_tip`.
test.each(['sb', 'wxh', 'trade', 'gy'] as const)('a call about "%s" asks for points alone', async (type) => {
  await callOwner({ id: 1, user_id: 2, is_show_mobile: 0 }, type, undefined, 'always')
  expect(openPage).toHaveBeenCalledExactlyOnceWith(
    '/components/dialog/dialog',
    expect.objectContaining({ title: '', content: rule.call_tip }),
  )
})

test('whoever agreed to the price of a call whose answer got lost is not asked again, another user is', async () => {
  storage.set('points', { ...points, JOB_SEEK: { ...rule, call_tip_show_popup: 0 } })
  const owner = { id: 1, user_id: 9, is_show_mobile: 0 } as const
  await callOwner(owner, 'zp')
  storage.set('token', 'of another user')
  // The token is part of the key, so the first user's consent doesn't count here. `toSee` asks
  // even though the popup is off, which makes this the one page opened.
  await callOwner(owner, 'zp', undefined, 'toSee')
  expect(openPage).toHaveBeenCalledOnce()
  openPage.mockClear()
  storage.remove('token')
  answers['/tool/get_mobile'] = { code: 200, data: { mobile: '13800000008' } }
  await callOwner(owner, 'zp', undefined, 'always')
  expect(openPage).not.toHaveBeenCalled()
  expect(openDialer).toHaveBeenLastCalledWith('13800000008')
})

test.each([
  ['a call', () => callOwner({ id: 1, user_id: 2, is_show_mobile: 0 }, 'sb')],
  ['a chat', () => getSameRoleChat(5)],
])('%s is neither asked about nor paid for on another page', async (_what, reach) => {
  storage.remove('points')
  answers['/my/get_rule'] = {
    code: 200,
    data: { points: { ...points, EQUIPMENT: { ...rule, call_tip_show_popup: 0 } } },
  }
  answers['/tool/get_mobile'] = { code: 200, data: { mobile: '13800000009' } }
  openDialer.mockClear()
  // The first value is the page where the contact began, the second what later looks find. The
  // rule for machines has its popup off, so without that comparison the call would be paid for and
  // dialled at once.
  topPage.mockReturnValueOnce('job').mockReturnValue('another job')
  await reach()
  expect(openPage).not.toHaveBeenCalled()
  expect(openDialer).not.toHaveBeenCalled()
})
