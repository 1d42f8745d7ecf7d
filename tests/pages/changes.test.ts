/*
 * Checks that an edit made on a page reaches the stored record. Each row of the table gives a
 * user, a page address, the taps and typed values that make the edit, a getter for the record, the
 * fields it should then hold and a text. The getters are functions so that the record is read when
 * they are called, not while the table is built. The last test works differently: it stores a full
 * company profile first, changes one field on the page and compares the request body.
 */
import { expect, test } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { backend, open, sent, take, testChanges } from './app'

// Where an address carries an id, the getter must use the same one, as ?id=4 goes with
// equipment.get(4). In the job row, objectContaining lets the project have further fields, but
// work_env_imgs must hold exactly one image, with 19.png in its path, so naming the project may
// not lose its picture.
testChanges([
  [
    'a machine',
    boss,
    '/pagesEquipment/equipmentDetails?id=4',
    ['编辑', { 标题: '柳工铲车' }, '确认修改'],
    () => backend.store.equipment.get(4),
    { title: '柳工铲车' },
    '柳工铲车',
  ],
  [
    'a repair service',
    worker,
    '/pagesMaintenance/weixiuServeDetails?id=1004',
    ['修改', { 服务标题: '叉车大修' }, '确认修改'],
    () => backend.store.services.get(1004),
    { name: '叉车大修' },
    '叉车大修',
  ],
  [
    'a circle',
    boss,
    '/pagesMyCircle/index',
    ['编辑', { 给圈子起个名字: '钢筋木工之家' }, '确认修改'],
    () => backend.store.circles.get(2),
    { title: '钢筋木工之家' },
    '钢筋木工之家',
  ],
  [
    'an opportunity',
    boss,
    '/pagesB/businessDetail?id=3',
    ['修改', { 联系人: '陈经理' }, '保存', '去支付', '确认支付', '确认支付', '完成', '保存'],
    () => backend.store.opportunities.get(3),
    { person: '陈经理' },
    '陈经理',
  ],
  [
    'a job',
    boss,
    '/pagesZ/fbZhaoPingXiangQin?id=19',
    ['修改', '职位详情', { '': '急招小工' }, '保存', '已补充', { 请输入项目名称: '壹号院二期' }, '保存', '保存职位'],
    () => backend.store.postings.get(19),
    {
      content: '急招小工',
      project: expect.objectContaining({
        name: '壹号院二期',
        work_env_imgs: [expect.stringContaining('/uploads/sites/19.png')],
      }),
    },
    '急招小工',
  ],
  [
    'a project',
    worker,
    '/pagesUtils/zaiXianJianLi',
    ['高层住宅小区', { 请填写项目名称: '跨海大桥' }, '保存'],
    () => backend.store.projects.get(1),
    { title: '跨海大桥' },
    '跨海大桥',
  ],
  ['an expectation', worker, '/pagesUtils/zaiXianJianLi', ['模板木工', '零工/兼职', '修改'], () => backend.store.seekerPosts.get(3), { type: 2 }, '兼职'],
  [
    'personal data',
    worker,
    '/pagesUtils/zaiXianJianLi',
    ['编辑', { 请输入您的姓名: '林志坚' }, '保存'],
    () => backend.store.users.get(worker),
    { realName: '林志坚', seenAt: expect.any(Number) },
    '林志坚',
  ],
  [
    'a home page',
    worker,
    '/pagesMaintenance/details?id=3',
    ['修改主页信息', { 专业擅长: '专修叉车' }, '保存'],
    () => backend.store.providers.get(3)!.homePage,
    { desc: '专修叉车' },
    '专修叉车',
  ],
  [
    'a certificate',
    worker,
    '/pagesUtils/weiXiuRenYuanRenZheng',
    ['工程机械维修工职业技能证书', { 证书名称: '叉车维修工' }, '提交验证', '确定'],
    () => backend.store.certificates.get(3),
    { name: '叉车维修工', state: 2 },
    '叉车维修工',
  ],
])

test('a word that changes in what a company tells', async () => {
  // The const assertion keeps vacation_method at the literal type 1 instead of widening it to
  // number.
  const known = {
    companyTitle: '鹭安劳务',
    logoImg: '/uploads/sites/1.png',
    companyscale: '20-99人',
    industry: '建筑工程',
    financingStage: 'A 轮',
    introduce: '专做土建劳务',
    addressInfo: {
      name: '中山路步行街',
      address: '厦门市思明区中山路',
      latitude: 24.4655,
      longitude: 118.0795,
    },
    startTime: '08:00',
    endTime: '18:00',
    vacation_method: 1 as const,
    welfareLabel: ['双休'],
    companyImgs: ['/uploads/sites/2.png', '/uploads/sites/3.png'],
  }
  // The profile has to be stored before the page opens, or the form would have no such values to
  // send back.
  await backend.get('/my/company_introduction_edit', known, boss)
  await open('/pagesM/companyIntroduction', boss)
  await take({ 请输入公司名称: '鹭岛劳务' }, '保存')
  // The later companyTitle overrides the spread one, so this expects the new name and each other
  // field unchanged, with the two images in the same order.
  expect(sent('/my/company_introduction_edit')).toEqual({ ...known, companyTitle: '鹭岛劳务' })
})
