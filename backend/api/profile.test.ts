// @vitest-environment node
import { publicResumeText, type PublicResume } from '@contract'
import type { ExpectationBody } from '@contract/paths/profile'
import { expect, test } from 'vitest'
import { memberRow } from '../circles/members'
import { boss, startBackend, worker } from '../testing'

/**
 * A valid expectation, in which job_id 0 stands for a new one. The refused cases below each change
 * a field or two of it.
 */
const expectation: ExpectationBody = {
  job_id: 0,
  type: 1,
  work_id: 110,
  wages: '6000-9000',
  is_interview: '0',
  wages_unit: 1,
  city_id: 0,
  job_tag_id: '',
  is_fee: 0,
  fee: '',
  fee_arrival_time: '1',
}

/**
 * A valid project, so that a refusal below comes from whose record it is and not from a wrong
 * field.
 */
const project = {
  title: '三期',
  job: 110,
  start_time: '2023-3-7',
  end_time: '2024-1-2',
  desc: '木工',
  files_url: [],
}

test('a partial change leaves the rest of the profile, the phone number and the faces on the maps', async () => {
  const { ask, get, store } = await startBackend()
  // This is the stored record itself, so later changes show in it without another lookup.
  const user = store.users.get(worker)!
  await get(
    '/user/userinfo_edit',
    { circle_avatar: '/uploads/large.jpg', mini_avatar: '/uploads/small.jpg' },
    worker,
  )
  // A copy, because the record changes in place and would otherwise be compared with itself.
  const before = { ...user }
  await get('/user/userinfo_edit', { birthday: '1990-3-7', mobile: '13900000000' }, worker)
  // The birthday is stored with zeros filled in, from 1990-3-7 to 1990-03-07. The mobile number
  // that was sent along is ignored, and seenAt is left out of the comparison because the requests
  // themselves may move it.
  expect(user).toEqual({ ...before, birthday: '1990-03-07', seenAt: user.seenAt })

  // Nothing changes when one field is wrong.
  const wrong = await ask('/user/userinfo_edit', { real_name: '新名', birthday: '1990-02-31' }, worker)
  // February has no 31st day. The name was valid, but it must not be stored when another field of
  // the same request is refused.
  expect([wrong.code, user.realName]).toEqual([0, before.realName])
})

test.each<[string, Partial<ExpectationBody>]>([
  ['without a work type', { work_id: undefined }],
  ['with a fee without an amount', { is_fee: 1 }],
  ['with wages upside down', { wages: '9000-6000' }],
  ['without wages', { wages: '' }],
  ['in no city', { city_id: 999_999_999 }],
  ['of somebody else', { job_id: 5 }],
])('an expectation %s is refused', async (_what, change) => {
  const { ask, store } = await startBackend()
  // A deep copy, so that even a change inside one of the expectations would show in the
  // comparison.
  const before = structuredClone(store.seekerPosts.all)
  expect((await ask('/user/add_job', { ...expectation, ...change }, worker)).code).toBe(0)
  expect(store.seekerPosts.all).toEqual(before)
})

test('nobody changes or deletes the records of others', async () => {
  const { ask, store } = await startBackend()
  // The project belongs to the worker, and the boss sends all three requests.
  const { id } = store.projects.find(({ userId }) => userId === worker)!
  const before = store.projects.get(id)
  expect((await ask('/user/add_user_project', { ...project, pj_id: id }, boss)).code).toBe(0)
  expect((await ask('/user/del_user_project', { pj_id: id }, boss)).code).toBe(0)
  expect((await ask('/user/del_job', { job_id: 1 }, boss)).code).toBe(0)
  // The project and the expectation are both still there, the latter under its owner.
  expect([store.projects.get(id), store.seekerPosts.get(1)?.userId]).toEqual([before, worker])
})

test('whether somebody is free reads alike everywhere, and a boss never is', async () => {
  const { get, store } = await startBackend()
  const user = store.users.get(worker)!
  const resume = store.resumes.get(worker)!
  // Collects the same fact from four places as five values, so one comparison shows whether they
  // agree. It is asked anew each time, because the status changes between the calls.
  const told = async () => {
    const [mate] = await get('/my/personnel_management', { job_state: 0, page: 1 }, boss)
    expect(mate!.user_id).toBe(worker)
    return [
      (await get('/user/get_userinfo', {}, worker)).user_info?.is_unemployed,
      (await get('/gyq/gy_info', { gy_id: worker }, boss)).job_status,
      mate!.job_status_views,
      memberRow(store, user).job_status,
      memberRow(store, user).job_status_view,
    ]
  }
  // The numbers do not share one scale. In the first two places 1 means free and 2 working, while
  // the member row has them the other way round. The words are the same everywhere.
  const free = [1, 1, '待业中', 2, '待业中']
  const working = [2, 2, '工作中', 1, '工作中']
  // Whether somebody is looking for work is a separate question from whether he is free, and is
  // read from the text of the public resume.
  const seeks = async () => {
    const resume = await get('/user/jianli_info', { userId: worker }, boss)
    return publicResumeText(resume as Required<PublicResume>).wishes[0]!.facts.includes('求职中')
  }
  const say = (unemployed_status: 1 | 2) =>
    get('/user/changingUnemployedState', { unemployed_status }, worker)

  await get('/user/userinfo_edit', { job_status: 3 }, worker)
  // Status 3 already counts as working, so saying so again keeps it, and with it the search for
  // work.
  await say(2)
  expect([resume.jobStatus, ...(await told())]).toEqual([3, ...working])
  expect(await seeks()).toBe(true)
  // Becoming free turns 3 into 4.
  await say(1)
  expect([resume.jobStatus, ...(await told())]).toEqual([4, ...free])
  // As a boss he reads as working everywhere, although the resume still says that he is free.
  user.role = 1
  expect(await told()).toEqual(working)
  user.role = 2
  // From 4 the way leads to 1 and not back to 3: he works again and no longer seeks.
  await say(2)
  expect([resume.jobStatus, ...(await told())]).toEqual([1, ...working])
  expect(await seeks()).toBe(false)
})

test('a chat goes on after the expectation that it was about is deleted', async () => {
  const { get, store } = await startBackend()
  const { id } = store.seekerPosts.find(({ userId }) => userId === worker)!
  // The boss gets the chat and opens it with the expectation, so that it is what the chat is about
  // before it is deleted.
  await get('/tool/get_chat', { list_id: id, list_type: 2, is_pay: 1 }, boss)
  await get('/chat/get_chat_init_job', { to_user_id: worker, list_id: id, list_type: 2 }, boss)
  await get('/user/del_job', { job_id: id }, worker)
  // Opened again with only the other person's id, the chat has to manage without the deleted
  // expectation.
  await get('/chat/get_chat_init_job', { to_user_id: worker }, boss)
})
