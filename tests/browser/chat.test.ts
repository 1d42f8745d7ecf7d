/*
 * Two people chat on two phones while connections, answers and sessions break, and each message
 * has to arrive once or wait to be sent again. `weaken` puts a switch between a phone and the
 * backend's socket, and `say` writes as a user does. `forge` goes past the app's screens and
 * writes raw frames, to see what a receiver believes.
 */
import type { Page, WebSocketRoute } from 'playwright-core'
import { expect, test } from 'vitest'
import { backend, button, endSession, front, loseAnswer, open, phone, shown, signIn } from './phone'

/** Lets the connection of a phone swallow what it is given, as one does whose network is gone. */
async function weaken(page: Page) {
  let isCut = false
  let line: WebSocketRoute | undefined
  await page.routeWebSocket('**/wss', (socket) => {
    // Each new connection replaces the last, so `mend` closes the one in use.
    line = socket
    const backend = socket.connectToServer()
    // Frames are dropped without an error and the socket stays open, so the app can't tell from
    // the connection that anything is wrong.
    socket.onMessage((frame) => isCut || backend.send(frame))
    backend.onMessage((frame) => isCut || socket.send(frame))
  })
  // Only sockets opened after the route was set pass through it, so the app has to connect anew.
  await page.reload()
  await expect.poll(() => line).toBeDefined()
  return {
    cut: () => (isCut = true),
    async mend() {
      isCut = false
      // What was swallowed isn't delivered later. Closing the line makes the app connect again and
      // catch up by itself.
      await line!.close()
    },
  }
}

async function say(page: Page, text: string) {
  await page.getByPlaceholder('新消息').locator('visible=true').fill(text)
  await shown(page, '发送').tap()
}

test('a boss and a worker settle a job without leaving the chat, and a broken network loses nothing', async () => {
  const boss = await phone({ mobile: '13800000015' })
  const worker = await phone({ mobile: '13800000002' })
  const network = await weaken(worker)

  await loseAnswer(worker, '/chat/get_chat_init_job')
  await loseAnswer(worker, '/chat/get_chat_user_profile')
  await open(worker, '/pagesZ/zhaoPingXiangQin?id=6')
  await worker.getByText('在线聊天').tap()
  await worker.getByText('确定', { exact: true }).tap()
  // What the chat is about is asked again, and shown to the boss, though the first answer gets lost.
  await worker.getByText('暂不能申请接单').waitFor()
  await front(worker)
    .getByRole('heading', { name: backend.store.users.get(15)!.realName })
    .waitFor()
  await say(worker, '老板您好，还招人吗？')

  // It counts on the boss's tab bar until he has read it.
  await boss.getByLabel('我的').or(boss.getByText('我的')).getByText('1', { exact: true }).waitFor()
  // The address keeps its query behind the #, where `searchParams` wouldn't find it.
  const room = new URLSearchParams(new URL(worker.url()).hash.split('?')[1]).get('room_id')
  await worker.getByText('未读').waitFor()
  // `conversationID` is the other person's user id, here the worker's, while both share the room.
  await open(boss, `/pagesX/chat?conversationID=2&room_id=${room}`)
  await boss.getByText('老板您好，还招人吗？').waitFor()
  await boss.getByText('沟通职位').waitFor()
  await worker.getByText('未读').waitFor({ state: 'detached' })
  await say(boss, '招的，什么时候能来？')
  // Until the boss has answered, the worker can't apply for the job.
  await worker.getByText('暂不能申请接单').waitFor({ state: 'detached' })

  // A dead connection takes it, and nobody gets it.
  network.cut()
  await say(worker, '明天一早就到')
  await say(boss, '到了打电话给我')
  await worker.waitForTimeout(5000)
  // Even the first request for what was missed gets no answer, so the app has to ask once more.
  await loseAnswer(worker, '/chat/get_message_list')
  await network.mend()
  await worker.getByText('到了打电话给我').waitFor()
  // The app begins anew meanwhile.
  await worker.reload()
  await worker.getByText('未发出').tap()
  await boss.getByText('明天一早就到').waitFor()
  await worker.getByText('未发出').waitFor({ state: 'detached' })
  // One copy on each side: sending again must not double the message, for the writer or for the
  // reader.
  for (const page of [boss, worker]) expect(await page.getByText('明天一早就到').count()).toBe(1)

  await worker.getByText('申请接单').first().tap()
  await boss.getByRole('button', { name: '同意' }).tap()
  const terms = boss.locator('.fee-dialog')
  await terms.getByLabel('按工资比例的').fill('2')
  await terms.getByLabel('工资金额').fill('500')
  await terms.getByText('上岗时间').tap()
  // The time picker lies over the fee dialog, so its button is the last. The dialog's own is
  // tapped afterwards.
  await boss.getByText('确定', { exact: true }).last().tap()
  await terms.getByText('确定', { exact: true }).tap()

  await worker.getByText('去支付').tap()
  await worker.getByText('确认支付').tap()
  for (const page of [boss, worker]) await page.getByText('已支付', { exact: true }).waitFor()

  // The boss's card follows what happens elsewhere.
  await shown(worker, '查看订单').tap()
  await button(worker, '取消接单').tap()
  await button(worker, '确认提交').tap()
  // The worker cancels on the order's page, and the card in the boss's open chat has to change
  // too.
  await boss.getByText('取消中').first().waitFor()
})

test('what is written while the connection or the session ends isn’t lost, and who reads on stays there', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const worker = await phone({ mobile: '13800000002' })
  const network = await weaken(worker)
  await open(boss, '/pagesX/chat?conversationID=2&room_id=1')
  await open(worker, '/pagesX/chat?conversationID=1&room_id=1')
  const field = worker.getByPlaceholder('新消息')
  await worker.getByText('申请反馈').last().waitFor()

  // Nothing was cut here. This only breaks the connection, so that the next message is written
  // while the app reconnects.
  await network.mend()
  await say(worker, '在吗')
  await field.fill('在吗，老板')
  await boss.getByText('在吗', { exact: true }).waitFor()
  // Once 在吗 is sent, only that part leaves the field: of 在吗，老板 the rest ，老板 stays as a draft.
  await expect.poll(() => field.inputValue()).toBe('，老板')
  // What he has begun waits for his return.
  await worker.goBack()
  await open(worker, '/pagesX/chat?conversationID=1&room_id=1')
  await worker.getByText('申请反馈').last().waitFor()
  expect(await field.inputValue()).toBe('，老板')

  const hand = await worker.context().newCDPSession(worker)
  // Real touch events through the browser's debugging protocol, since the list has to be dragged
  // as by a finger.
  const finger = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    ...touchPoints: { x: number; y: number }[]
  ) => hand.send('Input.dispatchTouchEvent', { type, touchPoints })
  await finger('touchStart', { x: 190, y: 400 })
  for (const y of [410, 420]) await finger('touchMove', { x: 190, y })
  // A finger that rests before it leaves doesn't flick the list far away.
  await worker.waitForTimeout(100)
  await finger('touchEnd')
  const below = () =>
    worker.locator('.message-list').evaluate((list) => list.scrollHeight - list.scrollTop - list.clientHeight)
  await expect.poll(below).toBeGreaterThan(4)
  const left = await below()
  await say(boss, '在的')
  // The new message makes the list longer below the reader. Had the list jumped to its end, the
  // distance would have shrunk instead.
  await expect.poll(below).toBeGreaterThan(left + 40)

  await endSession(worker)
  await say(worker, '明天来上班')
  await worker.waitForTimeout(5000)
  // The connection took it. What he sees next tells that nobody listens.
  await worker.goBack()
  await open(worker, '/pagesX/chat?conversationID=1&room_id=1')
  await worker.getByText('其他手机号登录').tap()
  await signIn(worker, '13800000002', '密码')
  // The message written without a session is marked as unsent after signing in, and a tap sends
  // it.
  await worker.getByText('未发出').tap()
  await boss.getByText('明天来上班').waitFor()
})

/** Writes cards into the chat with somebody as an app could that isn't ours. */
const forge = (page: Page, to: number, cards: object[]) =>
  page.evaluate(
    async ([to, cards]) => {
      // A second connection from the sender's own page. It logs in with the token stored there, so
      // the backend takes the frames as coming from that user.
      const socket = new WebSocket(`ws://${location.host}/wss`)
      await new Promise((opened) => (socket.onopen = opened))
      const send = (frame: object) => socket.send(JSON.stringify(frame))
      send({ conversationType: 'LOGIN', token: JSON.parse(localStorage.getItem('token')!) })
      cards.forEach((card, i) => {
        // The card travels as text inside the payload, so the receiver has to parse it and can't
        // rely on its shape.
        const payload = { data: JSON.stringify(card), description: '' }
        send({ conversationType: 'C2C', type: 'TIMCustomElem', to, ID: `forged-${i}`, payload })
      })
    },
    [to, cards] as const,
  )

test('what a peer forges shows no payment, no agreement and no order with others', async () => {
  const boss = await phone({ mobile: '13800000009' })
  const worker = await phone({ mobile: '13800000002' })
  const room = backend.store.rooms.find(({ members }) => members[0].userId === 9 && members[1].userId === 2)!
  await open(worker, `/pagesX/chat?conversationID=9&room_id=${room.id}`)
  await worker.getByText('师傅，最近有空吗？').waitFor()

  // A real order of the same worker, but with another boss and still waiting. The forged cards
  // name it as if it belonged to this chat.
  const ofOthers = backend.store.orders.find(
    ({ workerId, bossId, from, step }) =>
      workerId === 2 && bossId !== 9 && from === 'boss' && step === 'waiting',
  )!
  const data = { order_people_id: ofOthers.id, title: '高薪木工', list_id: 1, list_type: 1, status: 0 }
  const paid = { to: '对方已支付成功', from: '您已支付成功', message_id: '', status: 1 }
  // Collects requests for an exchange of resumes, which the forged agreement could set off.
  const exchanges: string[] = []
  worker.on(
    'request',
    (request) => request.url().includes('resume_exchange') && exchanges.push(request.url()),
  )
  await forge(boss, 2, [
    { type: 'TIP', tipType: 'tipOrder', data: paid },
    { type: 'msgTip', tipType: 'orderFeedback', data },
    ...['tipOrder', 'hairResumeAgree', 'tipInvitationToOrders'].map((tipType) => ({
      type: 'TIP',
      tipType,
      data: paid,
    })),
    {
      type: 'TIP',
      tipType: 'bossHairResumeAgree',
      data: { to: '您的简历已发送给对方', message_id: 'none', status: 1 },
    },
    { type: 'msgTip', tipType: 'orderTaking', data },
    {
      type: 'TIP',
      tipType: 'tipOrder',
      data: { to: '对方已同意您的接单申请', message_id: 'none', status: 1 },
    },
    { type: 'TIP', tipType: 'tipOrder', data: null },
    { type: 'msgTip', tipType: 'orderTaking' },
    { type: 'constructor' },
    { type: 'msgTip', tipType: 'orderInvitation', data },
  ])
  // Playwright taps only if a single button matches, so this also fails if another forged card
  // offers one.
  await worker.getByRole('button', { name: '同意' }).tap()
  await worker.getByText('这条接单不是您和对方之间的').waitFor()
  expect(ofOthers.step).toBe('waiting')
  // Checked after the last card has been answered, when the earlier ones have had their chance to
  // show.
  expect(await worker.getByText(/支付成功|已同意/).count()).toBe(0)
  expect(exchanges).toEqual([])
})
