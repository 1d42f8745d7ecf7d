/*
 * Goes through what a user does with his account and profile: signing in and out, proving who he
 * is, editing his data and switching roles. Most cases are rows of tables that the helpers in
 * `./app` turn into tests, each opening a page as a given user, or as a visitor when that is
 * undefined. The steps run in order, a string being a tap and a record being text for fields. Two
 * tests stand alone because they watch the chat's connection and the timing of an answer.
 */
import { boss, worker } from '../../backend/testing'
import { expect, test, vi } from 'vitest'
import { lines, open, sent, take, testForms, testLeaving, testRequests, testRoads } from './app'

const resume = '/pagesUtils/zaiXianJianLi'

// The body in a row is matched in part, so it names just what matters: sign-in by a password
// checks the account and leaves the password out. The last request to the path is the one
// compared, and the closing text, where there is one, has to be on the screen too.
testRequests([
  [
    'a code for a new password',
    worker,
    '/pagesXiuGai/xiuGaiMiMa',
    [{ 输入手机号码: '13800000002' }, '获取验证码'],
    '/sms/send',
    { mobile: '13800000002', event: 'resetpwd' },
  ],
  ['who is no longer known by his name', worker, '/pagesUtils/authentication', ['实名认证', '解除实名', '确定'], '/tool/cancel_sf_auth', {}, '已解除实名认证'],
  [
    'sign-in by a password',
    undefined,
    '/utils/login/login',
    ['密码登录', { 输入手机号码: '13800000002', 输入密码: 'zentrovi1' }, '登录', '同意并登录'],
    '/user/login',
    { account: '13800000002' },
    'AI简历',
  ],
  ['signed out', worker, '/pagesUtils/sheZhi', ['退出登录'], '/user/logout', {}, '点击进行登录/注册'],
  ['fans of a name', worker, '/pagesUtils/fenSiHeGuanZhu', ['粉丝', { 搜索用户名称: '王' }, '搜索'], '/my/my_fans', { keyword: '王' }, '王德胜'],
  [
    'who somebody is',
    5,
    '/pagesUtils/shiMingRenZheng',
    [{ 请输入身份证上的姓名: '林志强', 请输入18位身份证号: '350203198807251234' }, '提交认证'],
    '/tool/sf_check',
    { name: '林志强' },
    '认证成功',
  ],
])

// The last step of a row is taken twice, first refused and then accepted, so it alone has to cause
// the request. Where sending needs two taps, as with 删除 and 确定, they stand in an inner list: the
// confirmation has to be opened again for the second try. A field with the hint '' is the first
// one that shows.
testForms([
  ['that he works', worker, '/pages/my/index', ['设置状态', '工作中'], '/user/changingUnemployedState', { unemployed_status: 2 }],
  [
    'a company',
    boss,
    '/pagesM/companyIntroduction',
    [{ 请输入公司名称: '鹭安劳务' }, '公司规模', '20-99人', '确定', '公司介绍', { '': '专做土建劳务' }, '保存', '公司地址', '中山路步行街', '确定', '保存'],
    '/my/company_introduction_edit',
    { companyTitle: '鹭安劳务', introduce: '专做土建劳务' },
  ],
  ['somebody followed no more', worker, '/pagesUtils/fenSiHeGuanZhu', [['已关注', '不再关注']], '/home/update_sub_user', { sub_user_id: 9 }, '已取消关注'],
  [
    'sign-in by a code',
    undefined,
    '/utils/login/login',
    [{ 输入手机号码: '13800000002', 输入验证码: '123456' }, '我已阅读并同意', '登录'],
    '/user/mobilelogin',
    { mobile: '13800000002', captcha: '123456' },
  ],
  [
    'a team',
    worker,
    '/pagesUtils/banZuRenZheng',
    [{ 请输入班组名称: '志强班组', 请输入班组人数: '8', 请输入班组介绍: '专做模板' }, '班组工种', '木工班组', '确定', '班组区域', '厦门', '添加图片', '下一步'],
    '/yzlw/add_basic_info',
    { name: '志强班组', people_num: '8', work_id: '122', city_id: 1146 },
    '添加班组项目经验',
  ],
  [
    'a project',
    worker,
    '/pagesM/xiangMuJingYan',
    [{ 请填写项目名称: '跨海大桥' }, '开始时间', '确定', '结束时间', '确定', '职位名称', '爬模工', '项目描述', { '': '负责主塔爬模' }, '保存', '保存'],
    '/user/add_user_project',
    { title: '跨海大桥', desc: '负责主塔爬模', job: 123 },
    '保存成功',
  ],
  [
    'personal data',
    worker,
    '/pagesM/geRenXinXi',
    [{ 请输入您的姓名: '林志坚', '请输入常用邮箱地址（选填）': 'lin@example.cn' }, '保存'],
    '/user/userinfo_edit',
    { real_name: '林志坚', email: 'lin@example.cn', sex: 1, work_id: 110 },
  ],
  ['strengths', worker, '/pagesM/geRenYouShi', [{ '': '二十年木工' }, '保存'], '/user/userinfo_edit', { strengths: '二十年木工' }, '修改成功'],
  [
    'an expectation',
    worker,
    '/pagesM/qiuZhiQiWang',
    ['零工/兼职', '期望的职位', '爬模工', '工作城市', '厦门', '薪资要求', '元/天', '确定', '设置介绍费', { 请输入: '50' }, '保存'],
    '/user/add_job',
    { job_id: 0, type: 2, work_id: 123, wages_unit: 2, city_id: 1146, is_fee: 1, fee: '50' },
    '保存成功',
  ],
  [
    'an expectation without its fee',
    worker,
    resume,
    ['模板木工', '设置介绍费', { 请输入: '50' }, '设置介绍费', '修改'],
    '/user/add_job',
    { job_id: 3, work_id: 120, is_fee: 0 },
    '修改成功',
  ],
  ['whether he looks for work', worker, resume, ['离职-随时到岗', '在职-考虑机会'], '/user/userinfo_edit', { job_status: 2 }, '求职状态 在职-考虑机会'],
  ['the other role', boss, '/pagesM/handoverBoss', ['切换为“牛人”身份'], '/user/changingTheRoleState', { role_status: 2 }, '求职工具'],
  [
    'a new password',
    boss,
    '/pagesXiuGai/xiuGaiMiMa',
    [{ 输入手机号码: '13800000001' }, '获取验证码', { 输入新的密码: 'abc12345', 输入验证码: '123456' }, '确定'],
    '/user/resetpwd',
    { mobile: '13800000001', newpassword: 'abc12345' },
    '密码修改成功',
  ],
  [
    'a new number',
    boss,
    '/pagesXiuGai/xiuGaiShouJiHaoMa',
    [{ 输入手机号码: '13800000099' }, '获取验证码', { 输入验证码: '123456' }, '确定'],
    '/user/bind_mobile',
    { mobile: '13800000099', code: '123456' },
  ],
  [
    'feedback',
    worker,
    '/pagesUtils/yiJianFanKui',
    ['新功能建议', { '': '想要夜间模式', '手机号、邮箱或QQ号': '13800000002' }, '提交'],
    '/my/feedback',
    { type: '新功能建议', content: '想要夜间模式', contact: '13800000002' },
    '提交成功',
  ],
  ['a switch', worker, '/pagesM/newNotifications', ['消息免打扰'], '/user/set_user_setting', { name: 'do_not_disturb', value: '1' }],
  ['a project that is deleted', worker, '/pagesM/xiangMuJingYanXiuGai?id=1', [['删除', '确定']], '/user/del_user_project', { pj_id: 1 }, '删除成功'],
])

test('who signs in is connected, and nothing stays so after signing out', async () => {
  await open('/utils/login/login')
  await take('密码登录', { 输入手机号码: '13800000002', 输入密码: 'zentrovi1' }, '登录', '同意并登录')
  // A connection joins the set as soon as it is made, so exactly 1 also rules out a second one.
  await vi.waitFor(() => expect(lines.size).toBe(1))
  // This opens the page with a fresh sign-in and starts the chat itself, so signing out must leave
  // neither this connection nor the one from the login page.
  await open('/pagesUtils/sheZhi', worker)
  await take('退出登录')
  expect(lines.size).toBe(0)
})

test('a switch that is turned on, and off before the answer, ends off', async () => {
  await open('/pagesM/newNotifications', worker)
  let answer!: (reply: Response) => void
  vi.spyOn(globalThis, 'fetch').mockReturnValueOnce(new Promise((done) => (answer = done)))
  await take('消息免打扰', '消息免打扰')
  answer(Response.json({ code: 200, msg: '', data: null }))
  // Until the second request goes out `sent` gives undefined, which doesn't match, so this asks
  // again until the '0' comes.
  await expect.poll(() => sent('/user/set_user_setting')).toMatchObject({ value: '0' })
})

// The steps follow the page directly, without a list of their own. One choice or one typed text
// has to be enough for the question to come up on going back.
testLeaving([
  ['a job', boss, '/pagesQ/faBuZhiWei', '兼职/零工'],
  ['an expectation', worker, '/pagesM/qiuZhiQiWang', '零工/兼职'],
  ['feedback', worker, '/pagesUtils/yiJianFanKui', { '': '想要夜间模式' }],
  ['a rating', boss, '/pagesScoring/zpScoring?id=26', { '': '来得晚' }],
])

// The texts that must be absent are looked for after the expected ones have shown, so a page that
// is still empty can't pass. Boss and worker open the same address in some rows, and what one
// reads is what the other must miss.
testRoads([
  ['a job for a visitor', undefined, '/pagesZ/zhaoPingXiangQin?id=1', ['联系TA', '其他手机号登录'], ['密码登录'], []],
  ['where a boss publishes', boss, '/pages/index/index', ['发招聘'], ['发布职位'], []],
  ['what a boss has', boss, '/pages/my/index', [], ['招聘工具', '人员管理', '访客数'], ['求职期望']],
  ['what a worker has', worker, '/pages/my/index', [], ['求职工具', '求职期望', '已投简历'], ['人员管理']],
  ['my own job', boss, '/pagesZ/fbZhaoPingXiangQin?id=1', [], ['关闭职位', '职位申请'], ['联系TA']],
  ['a chat of a boss', boss, '/pagesX/chat?conversationID=2', [], ['邀请接单', '求简历'], ['申请接单 发简历']],
  ['a chat of a worker', worker, '/pagesX/chat?conversationID=1', [], ['申请接单', '发简历'], ['求简历']],
])
