/*
 * Fills in the pages on which people and companies describe themselves, and checks what the
 * backend then holds. A newcomer signs up, completes his profile page by page and is found by a
 * boss through the search. The other tests look at saving: an edit must survive a reload and spare
 * what changed elsewhere in the meantime, and a company's form must wait for its picture.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { addPictures, ask, backend, front, open, phone, shown, signIn } from './phone'

test('a newcomer tells who he is, what he wants and what he has built, and a boss finds him by it', async () => {
  const worker = await phone()
  const tap = (text: string) => shown(worker, text).last().tap()
  const pick = (label: string) => worker.getByLabel(label, { exact: true }).locator('visible=true').tap()
  const row = (label: string) => worker.locator('.input-item:visible', { hasText: label }).tap()
  const field = (hint: string) => worker.getByPlaceholder(hint, { exact: true }).locator('visible=true')
  // Accepts what the sheet proposes and waits until it is hidden, so that the next tap reaches the
  // page beneath.
  async function confirm() {
    const sheet = worker.getByRole('dialog').locator('visible=true')
    await sheet.getByText('确定').tap()
    await sheet.waitFor({ state: 'hidden' })
  }
  // The pages are told apart by the hash of the address, so a page counts as left once its name is
  // no longer in there.
  const leaves = (path: string) => worker.waitForURL((url) => !url.hash.includes(path))

  await worker.getByText('我的').tap()
  await tap('点击进行登录/注册')
  await tap('其他手机号登录')
  await signIn(worker, '13800000088', '验证码')
  // Signing in is over only when the token is stored. The pages opened next need it for their
  // requests.
  await worker.waitForFunction(() => !!localStorage.getItem('token'))

  await open(worker, '/pagesM/geRenXinXi')
  await field('请输入您的姓名').fill('江大河')
  await row('职位类型')
  await tap('爬模工')
  await row('参加工作时间')
  await confirm()
  await tap('保存')
  await leaves('geRenXinXi')
  // The grey "男" was only an example.
  expect((await ask(worker, '/user/get_userinfo', {})).user_info?.sex).toBe(0)

  await open(worker, '/pagesM/qiuZhiQiWang')
  await pick('期望的职位')
  await tap('爬模工')
  await pick('工作城市')
  await tap('厦门')
  await pick('薪资要求')
  await tap('元/天')
  await confirm()
  await tap('保存')
  await leaves('qiuZhiQiWang')

  await open(worker, '/pagesM/xiangMuJingYan')
  await field('请填写项目名称').fill('跨海大桥')
  for (const date of ['开始时间', '结束时间']) {
    await tap(date)
    await confirm()
  }
  await pick('职位名称')
  await tap('爬模工')
  await pick('项目描述')
  await worker.locator('textarea:visible').fill('负责主塔爬模')
  await tap('保存')
  await leaves('xiangMuMiaoSu')
  // The description was saved on a page of its own. This second tap saves the project that it
  // belongs to.
  await shown(worker, '保存').tap()
  await leaves('xiangMuJingYan')

  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/utils/search')
  const search = boss.getByPlaceholder('搜索你感兴趣的内容')
  await search.fill('爬模工 江大河')
  await search.press('Enter')
  await boss.locator('.seeker-card', { hasText: '江大河' }).tap()
  await boss.getByText('负责主塔爬模').waitFor()
  // The wage is the one that the sheet proposed for 元/天, since it was confirmed unchanged.
  expect(await boss.locator('.seeker-body').innerText()).toMatch(/爬模工\s+100元\/天/)
})

test('what is edited is still there after a reload, and saving it adds nothing and undoes nothing', async () => {
  const worker = await phone({ mobile: '13800000006' })
  const resume = async () => {
    const { user_info, projects = [] } = await ask(worker, '/user/get_userinfo', {})
    return { strengths: user_info!.strengths, projects }
  }
  const before = await resume()
  const [project] = before.projects
  // Reloads the edit page before touching it, so the field has to be filled without the page it
  // was opened from. `meanwhile` runs between typing and saving, when the form already holds older
  // data.
  const edit = async (entry: string, field: string, text: string, meanwhile?: () => Promise<unknown>) => {
    await open(worker, '/pagesUtils/zaiXianJianLi')
    await shown(worker, entry).tap()
    await front(worker).locator(field).waitFor()
    await worker.reload()
    await expect.poll(() => front(worker).locator(field).inputValue()).toBe(text)
    await front(worker).locator(field).fill(`${text}，新`)
    await meanwhile?.()
    await shown(worker, '保存').tap()
    await shown(worker, '修改成功').waitFor()
  }
  await edit('编辑', 'textarea', before.strengths)
  const desc = '在另一台手机上写的'
  // Writes a new description as if from another phone. Saving the title afterwards must not put
  // the old description back.
  await edit(project!.title, 'input', project!.title, () =>
    ask(worker, '/user/add_user_project', { ...project!, pj_id: project!.id, desc }),
  )
  const after = await resume()
  expect(after.strengths).toBe(`${before.strengths}，新`)
  // An array matches only at equal length, so this also proves that no second project was added.
  expect(after.projects).toMatchObject([{ title: `${project!.title}，新`, desc }])

  // Looks the user up again at each call, so the second call sees what saving did to the record.
  const faces = () => {
    const { circleAvatar, miniAvatar } = backend.store.users.find(({ mobile }) => mobile === '13800000006')!
    return [circleAvatar, miniAvatar]
  }
  const known = faces()
  await open(worker, '/pagesM/geRenXinXi')
  await shown(worker, '保存').tap()
  await worker.waitForURL((url) => !url.hash.includes('geRenXinXi'))
  // Two missing pictures would also equal each other, so both must exist for the comparison to
  // mean something.
  expect(known.every(Boolean)).toBe(true)
  expect(faces()).toEqual(known)
})

test("a company's only picture is saved though it is still on its way when its boss taps the button", async () => {
  const boss = await phone({ mobile: '13800000001' })
  const row = (label: string) => front(boss).locator('.input-item', { hasText: label })
  await open(boss, '/pagesM/companyIntroduction')
  await boss.getByPlaceholder('请输入公司名称').fill('顺达架业')
  await row('公司地址').tap()
  await boss.getByRole('dialog', { name: '选择位置' }).getByText('确定').tap()
  await row('公司介绍').tap()
  await front(boss).locator('textarea').fill('自有外架班组')
  await shown(boss, '保存').last().tap()
  await row('公司介绍').getByText('自有外架班组').waitFor()

  // Holds the upload back and hands its route to the test, which decides when it may go on.
  const uploading = new Promise<Route>((begin) => void boss.route('**/common/upload', begin))
  await addPictures(boss, 'yard.png')
  const upload = await uploading
  // Tapped while the picture is still held. The page has to wait for the upload and then save by
  // itself, as nobody taps again.
  await shown(boss, '保存').tap()
  await boss.getByText('请稍后').waitFor()
  await upload.continue()
  await shown(boss, '保存成功').waitFor()
  expect(backend.store.companies.get(1)?.introduction?.companyImgs).toHaveLength(1)
})
