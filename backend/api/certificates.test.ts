// @vitest-environment node
import type { TeamBasicInfo } from '@contract'
import { extractText, getDocumentProxy } from 'unpdf'
import { expect, test } from 'vitest'
import { settle } from '../certificates/review'
import { boss, startBackend, worker } from '../testing'

const team = {
  type: 2,
  name: '志强钢筋班组',
  people_num: '十来个人',
  work_id: '101,102',
  city_id: 0,
  content: '可以整班进场',
  imgs: ['/uploads/sites/1.png'],
} satisfies TeamBasicInfo
/**
 * The dates lack their leading zeros on purpose: they have to come back as 2023-03-01 and
 * 2024-01-15.
 */
const project = { start_time: '2023-3-1', end_time: '2024-1-15', content: '安置房主体钢筋' }

test('a team is filed step by step, waits for its review and hears of the outcome', async () => {
  const { ask, get, store } = await startBackend()
  // The filing needs a work type of kind 1, since other kinds are filtered out of it and an empty
  // rest is refused.
  const [work] = store.workTypes.filter(({ kind }) => kind === 1)
  const filing = { ...team, work_id: String(work!.id) }
  const progress = async () => (await get('/yzlw/get_progress', {}, worker)).progress

  // Neither a project before the first step nor a first step without work types may get through,
  // and the progress stays at 1.
  expect((await ask('/yzlw/add_yzlw_project', project, worker)).code).toBe(0)
  expect((await ask('/yzlw/add_basic_info', { ...filing, work_id: '' }, worker)).code).toBe(0)
  expect(await progress()).toBe(1)

  await get('/yzlw/add_basic_info', filing, worker)
  expect(await progress()).toBe(2)
  // A team without a project cannot be handed in.
  expect((await ask('/yzlw/yzlw_check', {}, worker)).code).toBe(0)
  await get('/yzlw/add_yzlw_project', project, worker)
  // The first answer got lost.
  for (const sent of [{}, {}]) await get('/yzlw/yzlw_check', sent, worker)
  expect(await progress()).toBe(3)

  expect(settle(store, 'team', worker, 3)).toBe(true)
  // The outcome 3 refuses and ends the wait, so a second decision finds nothing to settle and
  // reports false.
  expect(settle(store, 'team', worker, 1)).toBe(false)
  const [notice] = await get('/my/system_notice_list', { page: 1 }, worker)
  expect(notice).toMatchObject({
    title: '班组认证未通过',
    jump_info: { page_home: '/pagesUtils/authentication' },
  })

  // Whoever files again finds the projects as they were. What he has counts until he hands it in, a certificate longer.
  expect(await progress()).toBe(1)
  const state = async () => (await get('/tool/get_all_auth', {}, worker)).is_yzlw
  // Each row settles the waiting filing if it names an outcome, then files anew and compares the
  // state before and after handing in. After the refusal above, 3 stays until the new filing is in
  // and turns it to 2. Filing again while waiting keeps 2. Once a filing has passed, the state
  // stays 1, even when the next one is refused.
  for (const [outcome, begun, handedIn] of [
    [undefined, 3, 2],
    [undefined, 2, 2],
    [1, 1, 1],
    [3, 1, 1],
  ] as const) {
    if (outcome) expect(settle(store, 'team', worker, outcome)).toBe(true)
    await get('/yzlw/add_basic_info', filing, worker)
    expect([await state(), await progress()]).toEqual([begun, 2])
    // The projects survive each new first step, neither lost nor doubled.
    expect(await get('/yzlw/get_my_yzlw_project', {}, worker)).toEqual([
      { start_time: '2023-03-01', end_time: '2024-01-15', content: project.content },
    ])
    await get('/yzlw/yzlw_check', {}, worker)
    expect([await state(), await progress()]).toEqual([handedIn, 3])
  }
})

test('the state of an enterprise is told in the numbers of who asks', async () => {
  const { get, store } = await startBackend()
  // The two requests use different numbers for the same state: 1 and 2 change places, while 0 and
  // 3 agree.
  const numbers = async (id: number) => [
    (await get('/tool/get_all_auth', {}, id)).is_company,
    (await get('/user/get_userinfo', {}, id)).is_company,
  ]
  expect(await Promise.all([worker, boss, 3, 5].map(numbers))).toEqual([
    [0, 0],
    [1, 2],
    [2, 1],
    [3, 3],
  ])
  settle(store, 'company', 3, 1)
  const [notice] = await get('/my/system_notice_list', { page: 1 }, 3)
  // The company has just passed. The notice tells this as 2, in the numbers of the user info
  // rather than those of get_all_auth.
  expect(notice!.jump_info).toMatchObject({
    page_home: '/pagesMyCircle/qyRenZhengZhuangTai',
    is_company: 2,
  })
})

test('a company is certified by a filing that passes, and stays so when a later one is refused', async () => {
  const { ask, get, store } = await startBackend()
  const filing = {
    yyzh_img: '/uploads/certificates/1.png',
    name: '厦门鹭安建设有限公司',
    credit_code: '91350200MA31XK7R2P',
    fr_name: '陈建国',
    address: '软件园二期',
    position: '福建省厦门市思明区望海路',
    position_name: '软件园二期',
    lat: 24.4688,
    lng: 118.1571,
    ex_date: '2099-01-01',
  }
  // Each variant spoils one field of a valid filing: a short code, a licence that has run out, a
  // missing picture.
  for (const wrong of [{ credit_code: '9135' }, { ex_date: '2020-01-01' }, { yyzh_img: '' }])
    expect((await ask('/user/company_auth', { ...filing, ...wrong }, boss)).code).toBe(0)

  const mayCreate = async (user: number) => (await ask('/tool/check_company_auth', {}, user)).code === 200
  for (const user of [boss, worker]) await get('/user/company_auth', filing, user)
  // The boss was certified before and keeps that while his new filing waits; the worker has
  // nothing to fall back on yet.
  expect([await mayCreate(boss), await mayCreate(worker)]).toEqual([true, false])
  // The boss's filing is refused and the worker's passes, after which both may create.
  for (const user of [boss, worker]) expect(settle(store, 'company', user, user === boss ? 3 : 1)).toBe(true)
  expect([await mayCreate(boss), await mayCreate(worker)]).toEqual([true, true])
})

test('a resume is a file whose text can be searched, for users alone', async () => {
  const { get, server, store } = await startBackend()
  const viewer = await get('/user/login', { account: '13800000001', password: 'zentrovi1' })
  // The token goes in as a header and defaults to the viewer's, so a call can leave it empty to
  // ask as nobody.
  const load = (id: number | string, token = viewer.token) =>
    server.inject({ url: `/api/my/generateOnlineResumePdf?to_user_id=${id}`, headers: { token } })
  expect((await load(worker, '')).statusCode).toBe(401)
  store.users.get(9)!.left = true
  // An id that is no number and a user who has left get the same 404.
  for (const nobody of ['x', 9]) expect((await load(nobody)).statusCode).toBe(404)

  // Longer than a page, with rare letters, one that no font has, and a face that is no picture.
  store.resumes.get(worker)!.strengths = '会“翻样”，Φ12、≥200，跟郑䶮学的🙂。\n'.repeat(60)
  // The type promises a JPEG but the bytes are none, and the resume has to be made all the same.
  const face = { url: '/uploads/face.jpg', type: 'image/jpeg', content: Buffer.from('no picture') }
  store.users.get(worker)!.avatar = store.uploads.add({ ...face, userId: worker }).url
  const { statusCode, rawPayload } = await load(worker)
  expect(statusCode).toBe(200)
  const { text, totalPages } = await extractText(await getDocumentProxy(new Uint8Array(rawPayload)))
  expect(totalPages).toBe(3)
  // The expected text stops before the emoji, which the fonts lack; the rare character ahead of it
  // must be found.
  for (const words of [
    '林志强',
    '会“翻样”，Φ12、≥200，跟郑䶮学的',
    '求职期望',
    '300-400元/天',
    '高层住宅小区',
  ])
    expect(text.join()).toContain(words)
  // These digits begin the telephone numbers used here, so finding them would mean that the resume
  // gives a number away.
  expect(text.join()).not.toContain('1380000')
})

test('an identity card gives the profile its name, and what else the profile lacks', async () => {
  const { ask, get, store } = await startBackend()
  const fresh = { realName: '', birthday: '', sex: 0, isReal: 0 } as const
  Object.assign(store.users.get(worker)!, fresh)
  const card = { name: '马海龙', id_card_num: '35020319901225122x' }
  // This number has 13 as its month. It is refused, and the next line makes sure that the profile
  // was not touched.
  expect((await ask('/tool/sf_check', { ...card, id_card_num: '350203199013251225' }, worker)).code).toBe(0)
  expect(store.users.get(worker)).toMatchObject(fresh)

  for (const id of [worker, boss]) await get('/tool/sf_check', card, id)
  // The three digits behind the birthday are 122, an even number, which gives sex 2. The
  // lower-case x at the end is accepted.
  expect(store.users.get(worker)).toMatchObject({
    realName: '马海龙',
    birthday: '1990-12-25',
    sex: 2,
    isReal: 1,
  })
  // The boss had a birthday and a sex already and keeps them; the name from the card replaces his.
  expect(store.users.get(boss)).toMatchObject({ realName: '马海龙', birthday: '1979-03-12', sex: 1 })
})
