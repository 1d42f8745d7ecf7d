// @vitest-environment node
import type { Id } from '@contract'
import { expect, test } from 'vitest'
import { startBackend, boss, worker } from '../testing'

/**
 * Holds a trade, a skill, a place, a wage and one project with its months and duties, so a single
 * message fills the whole resume.
 */
const said =
  '我做了八年钢筋工，会看图纸，想在厦门找活，一天400元，2021年3月到2023年6月在泉州滨江花园二期项目做钢筋绑扎，负责标准层。'

test('the resume assistant takes what was said, fills it in once, and the diagnosis finds less to mend', async () => {
  const { ask, get, store } = await startBackend()
  // Somebody who has told nothing yet.
  const { id: me } = store.users.add({
    ...store.users.get(worker)!,
    id: undefined as never,
    mobile: '13900000001',
  })
  // Taken before anything is filled in, to compare with the diagnosis at the end.
  const before = await get('/ai_mo/resume_diagnosis', {}, me)

  // Talk about the weather has nothing for a resume and is refused.
  expect((await ask('/ai_mo/get_resume_message_id', { message: '今天天气怎么样' }, me)).code).toBe(0)
  const { message_id } = await get('/ai_mo/get_resume_message_id', { message: said }, me)
  const answer = await get('/ai_mo/ai_resume', { user_message_id: message_id }, me)

  // From here on the requests name the assistant's answer, although the field is called
  // user_message_id.
  const user_message_id = answer.message_id
  const { json } = await get('/ai_mo/resume_evision', { user_message_id }, me)
  const [project] = json.projects!
  expect(json).toMatchObject({
    strengths: '做了八年钢筋工，会看图纸，想在厦门找活，一天400元。',
    workName: '钢筋工',
  })
  // Months become whole dates: a start in March 2021 is its first day, an end in June 2023 its
  // last, the 30th.
  expect(project).toMatchObject({
    title: '泉州滨江花园二期项目',
    start_time: '2021-03-01',
    end_time: '2023-06-30',
    desc: '做钢筋绑扎，负责标准层',
  })

  // Each edit starts from the original json, so edit({}) undoes the previous change.
  const edit = (change: object) =>
    get('/ai_mo/edit_revise_resume', { user_message_id, projectData: { ...json, ...change } }, me)
  await edit({ projects: [{ ...project!, desc: '' }] })
  // A project without a description stops the filling, and the strengths are not written either.
  expect((await ask('/ai_mo/one_click_fill', { user_message_id }, me)).code).toBe(0)
  expect(store.resumes.get(me)?.strengths).toBe('')
  await edit({})
  await get('/ai_mo/one_click_fill', { user_message_id }, me)
  // Filling in a second time with the strengths blanked neither adds the project again nor wipes
  // the strengths saved before.
  await edit({ strengths: '' })
  await get('/ai_mo/one_click_fill', { user_message_id }, me)
  expect(store.projects.filter(({ userId }) => userId === me)).toHaveLength(1)
  expect(store.resumes.get(me)?.strengths).toBe(json.strengths)

  const after = await get('/ai_mo/resume_diagnosis', {}, me)
  expect(Number(after.resume_score)).toBeGreaterThan(Number(before.resume_score))
  // Two of the problems found at first are gone.
  expect(after.problem_analysis).toHaveLength(before.problem_analysis!.length - 2)
  expect((await get('/ai_mo/resume_score', {}, me)).score).toBe(after.resume_score)
  // Working on the resume leaves no entry in the list of conversations.
  expect(await get('/ai_mo/conversation_list', { page: 1 }, me)).toEqual([])
  expect((await ask('/ai_mo/one_click_fill', { user_message_id }, boss)).code).toBe(0)
})

test('what the resume assistant asks for completes its answer, whose projects stay the same ones', async () => {
  const { get, store } = await startBackend()
  // generatedId tells the projects filled in by the assistant from those the worker had already.
  const mine = () => store.projects.filter(({ userId, generatedId }) => userId === worker && !!generatedId)
  let answered: Id = ''
  // Without the id of an earlier answer, the next message starts afresh.
  const beginAnew = () => (answered = '')
  // Sends a message, has it answered and remembers that answer, so the next message adds to it.
  // Gives the stored text.
  async function tell(message: string) {
    const { message_id } = await get(
      '/ai_mo/get_resume_message_id',
      { message, ai_message_id: answered },
      worker,
    )
    const answer = await get('/ai_mo/ai_resume', { user_message_id: message_id }, worker)
    answered = answer.message_id
    return store.aiAnswers.get(Number(answered))!.text
  }
  const fill = () => get('/ai_mo/one_click_fill', { user_message_id: answered }, worker)

  expect(await tell('我会看图纸。在杏林湾花园二期项目负责标准层')).toContain('职位、项目时间')
  // The months settle the project's time, so only the position is still asked for.
  expect(await tell('2020年1月到2021年6月')).toContain('还没有说到职位，')
  expect(await tell('钢筋工')).not.toContain('还没有说到')
  await fill()
  // The regenerated answer has an id of its own, yet filling it in below must not add the first
  // project again.
  const again = await get('/ai_mo/resume_regenerate_message', { ai_message_id: answered }, worker)
  answered = again.message_id
  await tell('2021年8月到2022年3月在集美中学项目支模板')
  await fill()
  expect(mine()).toMatchObject([
    { title: '杏林湾花园二期项目', start: '2020-01-01', end: '2021-06-30', desc: '负责标准层' },
    { title: '集美中学项目', start: '2021-08-01', desc: '支模板' },
  ])
  expect(store.resumes.get(worker)?.strengths).toBe('会看图纸。')
  beginAnew()
  expect(await tell('我会砌墙，做过很多项目')).toContain('还没有说到做过的项目')
  // The time is kept although the project has no name yet; the next message supplies it. The end
  // month has no year and takes 2022 from the start.
  expect(await tell('2022年5月到9月')).toContain('项目名称')
  expect(await tell('翔安机场项目')).toContain('**翔安机场项目**\n- 时间：2022-05-01 至 2022-09-30')
  beginAnew()
  expect(await tell('我做过翔安机场项目')).toContain('**翔安机场项目**')
  // The duties before and after the months are joined, with the time left out.
  expect(await tell('做砌墙，2022年5月到9月，负责标准层')).toContain('内容：做砌墙，负责标准层')
})

test('a conversation is read backwards, whatever comes meanwhile, by its owner alone', async () => {
  const { ask, get } = await startBackend()
  const [latest] = await get('/ai_mo/conversation_list', { page: 1 }, worker)
  const room_id = latest!.id
  const read = (nextReqMessageID: number | string) =>
    get('/ai_mo/history_messages', { room_id, nextReqMessageID }, worker)
  const newest = await read('')
  expect([newest.messageList!.length, newest.isCompleted]).toEqual([10, false])
  // A message that arrives between two reads must not shift the older part: the cursor still gives
  // the 2 left of 12.
  await get('/ai_mo/get_message_id', { message: '还有呢', room_id }, worker)
  const older = await read(newest.nextReqMessageID)
  expect([older.messageList!.length, older.isCompleted, older.messageList![0]!.role]).toEqual([
    2,
    true,
    'USER',
  ])
  // Another user can neither read the room nor write into it.
  expect((await ask('/ai_mo/history_messages', { room_id, nextReqMessageID: '' }, boss)).code).toBe(0)
  expect((await ask('/ai_mo/get_message_id', { message: '我的', room_id }, boss)).code).toBe(0)
})
