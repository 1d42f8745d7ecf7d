// @vitest-environment node
import type { AddressInfo } from 'node:net'
import type { Api, ChatMessage, WsFrame } from '@contract'
import { afterAll, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { createServer } from '../server'

/**
 * One server and store serve all tests here, so what a test changes is still there for the next.
 * Keep that in mind when reordering them or reusing an account.
 */
const { server, store } = await createServer()
// Port 0 takes any free port. A real one is needed for the WebSocket connections, while `inject`
// works without it.
await server.listen({ port: 0 })
afterAll(() => server.close())

const post = async (path: string, payload: object, token = '') =>
  (await server.inject({ method: 'POST', url: `/api${path}`, payload, headers: { token } })).json()

/** A signed-in phone with its open connection. */
async function phone(mobile: string) {
  const { data } = await post('/user/login', { account: mobile, password: 'zentrovi1' })
  const token: string = data.token
  const frames: WsFrame[] = []
  const socket = new WebSocket(`ws://127.0.0.1:${(server.server.address() as AddressInfo).port}/wss`)
  await new Promise((done) => socket.once('open', done))
  // Listening starts before LOGIN is sent, so frames that the sign-in itself sets off are
  // collected as well.
  socket.on('message', (message) => frames.push(JSON.parse(String(message))))
  const send = (frame: object) => socket.send(JSON.stringify(frame))
  send({ conversationType: 'LOGIN', token })
  // The backend has read it then.
  socket.ping()
  // Frames on one connection keep their order, so the pong can't come before LOGIN has arrived.
  await new Promise((done) => socket.once('pong', done))
  return {
    frames,
    id: data.user_id as number,
    // This gives the data alone and hides a refusal. Tests that expect one use `code` instead.
    ask: async <P extends keyof Api>(path: P, body: object = {}): Promise<Api[P]['data']> =>
      (await post(path, body, token)).data,
    code: async (path: keyof Api, body: object = {}): Promise<number> => (await post(path, body, token)).code,
    send,
    /** The newest frame of a name, once there is one that fits. */
    heard: <Name extends WsFrame['name']>(name: Name, fits: (data: never) => boolean = () => true) =>
      expect.poll(() => frames.some((frame) => frame.name === name && fits(frame.data as never))).toBe(true),
    // `more` is spread last, so a test can replace the conversation type or add fields that a
    // phone has no say in.
    say: (to: number, text: string, ID: string, more = {}) =>
      send({ conversationType: 'C2C', type: 'TIMTextElem', to, ID, payload: { text }, ...more }),
  }
}

/**
 * Other messages appear by their type, so an unexpected card shows up in a comparison instead of
 * vanishing.
 */
const textsOf = (messages: ChatMessage[]) =>
  messages.map((message) => (message.type === 'TIMTextElem' ? message.payload.text : message.type))

test('a message goes to the other side in its sender’s own name, and only between those who may talk', async () => {
  // `Promise.all` keeps the order of the numbers, whichever phone signs in first.
  const [boss, worker, stranger] = await Promise.all(['13800000005', '13800000006', '13800000008'].map(phone))
  const posting = store.postings.find(({ userId, state }) => userId === boss!.id && state === 1)!

  // Sent before the chat is paid for. It must be missing from the history that is read below.
  worker!.say(boss!.id, '没付钱', 'early')
  // Code 210 asks for payment; the same request with `is_pay` opens the chat.
  expect(await worker!.code('/tool/get_chat', { list_id: posting.id, list_type: 1 })).toBe(210)
  expect(await worker!.code('/tool/get_chat', { list_id: posting.id, list_type: 1, is_pay: 1 })).toBe(200)

  // Sender, role and time are made up here. The history has to show the worker's own id, role 2
  // and a present time instead.
  worker!.say(boss!.id, '您好', 'one', { from: stranger!.id, role_status: 1, time: 1 })
  stranger!.say(boss!.id, '我也来', 'two')
  await boss!.heard('onMessageReceived')
  await boss!.heard(
    'onTotalUnreadMessageCountUpdated',
    (counts: { chat_data: number }) => counts.chat_data > 0,
  )

  const { messageList } = await boss!.ask('/chat/get_message_list', {
    conversationID: `C2C${worker!.id}`,
    page: 15,
  })
  expect(textsOf(messageList)).toEqual(['您好'])
  expect(messageList[0]).toMatchObject({ from: worker!.id, role_status: 2, flow: 'in', isPeerRead: false })
  // The time is in seconds: anything above 1e9 is a clock time, while the 1 that was sent would
  // fail.
  expect(Number(messageList[0]!.time)).toBeGreaterThan(1e9)
  // A conversation can be named by the bare user id as well as with its `C2C` prefix.
  const asStranger = await stranger!.ask('/chat/get_message_list', { conversationID: boss!.id, page: 15 })
  expect(asStranger.messageList).toEqual([])

  // However long it is.
  worker!.say(boss!.id, '我会木工'.repeat(2000), 'long')
  await boss!.heard('onMessageReceived', ([message]: [ChatMessage]) => message.ID === 'long')

  // Reading and answering reach the other side. The one who answers pays nothing.
  boss!.send({ conversationType: 'MESSAGE_READ', readType: 'C2C', to: worker!.id })
  await worker!.heard('onReadAlready')
  boss!.say(worker!.id, '来吧', 'three')
  // `but_type` is an index into the button names, so 2 means `is_apply`, which the worker then
  // hears as 1.
  const opened = { to_user_id: worker!.id, but_type: 2, but_status: 1, is_reset: 0 }
  expect(await boss!.code('/chat/editJobChatButStatus', opened)).toBe(200)
  await worker!.heard(
    'onMessageReceivedButStatus',
    ({ data }: { data: { is_apply: number } }) => data.is_apply === 1,
  )
  const post_ = store.seekerPosts.find(({ userId }) => userId === worker!.id)!
  // No `is_pay` is sent, and yet the code is 200 rather than 210, because the worker has already
  // opened this chat.
  expect(await boss!.code('/tool/get_chat', { list_id: post_.id, list_type: 2 })).toBe(200)
})

test('a boss and a worker who greet each other talk privately, each in his own role', async () => {
  const [boss, worker] = await Promise.all(['13800000007', '13800000008'].map(phone))
  // The text doubles as the message ID, so a wait can look for a message by its words. Texts
  // within this test have to differ.
  const say = (who: typeof boss, to: number, text: string) =>
    who!.say(to, text, text, { conversationType: 'PRIVATE_C2C' })
  await worker!.ask('/tool/get_same_role_chat', { to_user_id: boss!.id, is_pay: 1 })
  say(worker, boss!.id, '老板好')
  await boss!.heard('onMessageSameRoleReceived')
  const [chat] = await boss!.ask('/chat/get_conversation_list')
  // For the boss the conversation bears the worker's id: each side sees it under the other's.
  expect(chat).toMatchObject({ type: 'PRIVATE_C2C', conversationID: `PRIVATE_C2C${worker!.id}` })

  say(boss, worker!.id, '你好')
  await worker!.heard('onMessageSameRoleReceived', ([{ ID }]: [ChatMessage]) => ID === '你好')
  // It stays the same talk when one of them looks for work, too.
  await boss!.ask('/user/changingTheRoleState', { role_status: 2 })
  // Asked again without `is_pay`: had the change of role started a new talk, it would have to be
  // paid for.
  expect(await worker!.code('/tool/get_same_role_chat', { to_user_id: boss!.id })).toBe(200)
  const { messageList } = await boss!.ask('/chat/get_same_role_message_list', {
    conversationID: worker!.id,
    page: 15,
  })
  // The history comes newest first.
  expect(textsOf(messageList)).toEqual(['你好', '老板好'])
  expect((await boss!.ask('/chat/get_conversation_list'))[0]).toMatchObject({ type: 'PRIVATE_C2C' })
})

test('who has left is named as such, and takes no more messages', async () => {
  const [boss, worker] = await Promise.all(['13800000001', '13800000012'].map(phone))
  // The account stays closed in the shared store, so later tests can't use this number.
  expect(await worker!.code('/user/deactivate')).toBe(200)
  expect(await boss!.code('/chat/get_chat_user_profile', { to_user_id: worker!.id })).not.toBe(200)
  boss!.say(worker!.id, '还在吗', 'late')
  const open = store.postings.find(({ userId, state }) => userId === boss!.id && state === 1)!
  const invitation = { list_id: open.id, list_type: 1, initia_type: 1, to_user_id: worker!.id }
  expect(await boss!.code('/chat/order_taking', invitation)).not.toBe(200)
  const { messageList } = await boss!.ask('/chat/get_message_list', { conversationID: worker!.id, page: 15 })
  // The one message left was in the store before this test. Neither the late text nor a card from
  // the refused invitation may join it.
  expect(textsOf(messageList)).toEqual(['老板，工资是日结吗？'])
})

test('a card goes on as it came, twice if it came twice, and not back to its sender', async () => {
  const [boss, worker] = await Promise.all(['13800000001', '13800000002'].map(phone))
  // A card that looks like the platform's own notice of a payment. It travels as a JSON string
  // inside the payload, and the history returns it parsed.
  const forged = { type: 'TIP', tipType: 'tipOrder', data: { to: '对方已支付成功', from: '', status: 1 } }
  const payload = { data: JSON.stringify(forged), description: '订单消息提醒' }
  for (let times = 0; times < 2; times++)
    worker!.send({ conversationType: 'C2C', type: 'TIMCustomElem', to: boss!.id, ID: 'forged', payload })
  // A marker on the same connection: once the boss hears it, both cards before it have been
  // handled, and the history can be read without a further wait.
  worker!.say(boss!.id, '之后', 'after')
  await boss!.heard('onMessageReceived', ([message]: [ChatMessage]) => message.ID === 'after')
  const { messageList } = await boss!.ask('/chat/get_message_list', { conversationID: worker!.id, page: 3 })
  expect(messageList.map(({ ID }) => ID)).toEqual(['after', 'forged', 'forged'])
  expect(messageList[1]!.payload).toMatchObject({ data: forged })
  // This looks at everything the worker has heard since signing in, so the boss must not write to
  // him in this test.
  expect(worker!.frames.filter(({ name }) => name === 'onMessageReceived')).toEqual([])
})

test('a resume is handed over only with its owner’s will', async () => {
  const [boss, worker] = await Promise.all(['13800000001', '13800000002'].map(phone))
  const { resume_id } = await boss!.ask('/chat/chat_resume_record_application', { to_user_id: worker!.id })
  // A function, because the same request is made twice: refused before the owner agrees, and
  // accepted after.
  const handOver = () =>
    worker!.code('/my/resume_exchange', { to_user_id: boss!.id, list_id: 1, list_type: 1 })
  // The boss asked for the resume, so he can't agree to it in the owner's place.
  expect(await boss!.code('/chat/chat_resume_record_operation', { resume_id, status: 1 })).not.toBe(200)
  expect(await handOver()).not.toBe(200)
  expect(await worker!.code('/chat/chat_resume_record_operation', { resume_id, status: 1 })).toBe(200)
  expect(await handOver()).toBe(200)
  expect(await boss!.ask('/chat/get_resume_application_by_resume_id', { resume_id })).toEqual({ status: 1 })
})

test('a new subject asks whoever chose it for its card, until that stands in the chat', async () => {
  const [boss, worker] = await Promise.all(['13800000001', '13800000002'].map(phone))
  // The last of the boss's open postings, which leaves his others free to become the new subject
  // further down.
  const [posting] = store.postings.filter(({ userId, state }) => userId === boss!.id && state === 1).slice(-1)
  const subject = { list_id: posting!.id, list_type: 1 }
  const asked = async (who: typeof boss, to_user_id: number, more = {}) =>
    (await who!.ask('/chat/get_chat_init_job', { to_user_id, ...more })).is_send_job
  expect(await asked(worker, boss!.id, subject)).toBe(1)
  // Without a subject in the request the one chosen before still counts, and its card is still
  // wanted. The boss, who didn't choose it, isn't asked.
  expect(await asked(worker, boss!.id)).toBe(1)
  expect(await asked(boss, worker!.id)).toBe(0)

  const payload = { data: JSON.stringify({ type: 'TIP', tipType: 'ZpData', data: subject }) }
  worker!.send({ conversationType: 'C2C', type: 'TIMCustomElem', to: boss!.id, ID: 'card', payload })
  worker!.say(boss!.id, '您好', 'after the card')
  await boss!.heard('onMessageReceived', ([message]: [ChatMessage]) => message.ID === 'after the card')
  const { messageList } = await boss!.ask('/chat/get_message_list', { conversationID: worker!.id, page: 3 })
  // The third message is whatever stood in the chat before, so its ID doesn't matter. The card
  // must appear once, directly before the text.
  expect(messageList.map(({ ID }) => ID)).toEqual(['after the card', 'card', expect.any(String)])
  expect(await asked(worker, boss!.id)).toBe(0)

  // A posting that its boss shows is the new subject. Nobody else's is, and a worker's card changes nothing.
  const [own, foreign] = [true, false].map(
    (isOwn) =>
      store.postings.find(
        ({ id, userId, state }) => (userId === boss!.id) === isOwn && id !== posting!.id && state === 1,
      )!.id,
  )
  // The order matters: the first card makes `own` the subject, and the two after it must leave it
  // so. That is why each round expects `own`.
  for (const [sender, to, list_id] of [
    [boss, worker!.id, own],
    [boss, worker!.id, foreign],
    [worker, boss!.id, posting!.id],
  ] as const) {
    const data = JSON.stringify({ type: 'TIP', tipType: 'ZpData', data: { list_id, list_type: 1 } })
    // Receiver and posting together make the ID unique for each round, so a wait can't be met by
    // an earlier card.
    const ID = `${to} ${list_id}`
    sender!.send({ conversationType: 'C2C', type: 'TIMCustomElem', to, ID, payload: { data } })
    const receiver = sender === boss ? worker : boss
    await receiver!.heard('onMessageReceived', ([message]: [ChatMessage]) => message.ID === ID)
    const context = await receiver!.ask('/chat/get_chat_init_job', { to_user_id: sender!.id })
    expect(context.list_id).toBe(own)
  }
})

test('a chat opens on the job of the order that the two are busy with', async () => {
  const worker = await phone('13800000002')
  const orders = store.orders.filter(({ workerId, step }) => workerId === worker.id && step === 'feeDue')
  // Makes sure that the loop has something to check; with no orders it would pass without testing
  // anything.
  expect(orders).toHaveLength(2)
  for (const { id, bossId, postingId } of orders)
    expect(await worker.ask('/chat/get_chat_init_job', { to_user_id: bossId })).toMatchObject({
      list_id: postingId,
      order_people_id: id,
    })
})

test('a circle’s members alone talk and listen there, and only its owner gets the applications for its jobs', async () => {
  const [owner, worker] = await Promise.all(['13800000001', '13800000002'].map(phone))
  const groupID = 1
  const say = (who: typeof owner, text: string, more = {}) =>
    who!.send({
      conversationType: 'GROUP',
      groupId: groupID,
      type: 'TIMTextElem',
      ID: text,
      payload: { text },
      ...more,
    })
  // Searches the whole message as JSON, so the same helper finds a text and the type of a card,
  // wherever they stand.
  const hears = (who: typeof owner, wanted: string) =>
    who!.heard('onGroupMessageReceived', (message: object) => JSON.stringify(message).includes(wanted))
  const history = async (who: typeof owner) =>
    JSON.stringify(await who!.ask('/chat/get_group_message_list', { groupID, page: 8 }))

  say(worker, '有人在吗')
  await hears(owner, '有人在吗')
  expect(await history(owner)).toContain('有人在吗')

  const job = store.postings.find(({ circleId, state }) => circleId === groupID && state === 1)!
  await worker!.ask('/chat/order_taking', { list_id: job.id, list_type: 5, to_user_id: owner!.id })
  await hears(owner, 'ApplyOrderData')
  expect(await history(owner)).toContain('ApplyOrderData')
  // Even the worker who applied doesn't see the application in the circle's history.
  expect(await history(worker)).not.toContain('ApplyOrderData')

  // Who has left neither hears nor is heard.
  expect(await worker!.code('/gyq/exit_gyq', { gyq_id: groupID })).toBe(200)
  // The connection stays open after leaving, so the backend has to check membership with each
  // message, not just at sign-in.
  say(worker, '我走了')
  expect(await worker!.code('/chat/get_group_message_list', { groupID, page: 8 })).not.toBe(200)
  expect(await worker!.code('/chatgroup/group_works_info', { group_chat: groupID })).not.toBe(200)
  expect(await history(owner)).not.toContain('我走了')
})
