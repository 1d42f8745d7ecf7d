/*
 * Covers pages that belong to no larger group: search, things kept, contacts, sharing, reports,
 * feedback and complaints about unpaid wages. Four helpers from `./app` take the tables, for
 * requests, for what a page shows, for forms, and for leaving a form that has been filled in.
 * Steps that several rows need are constants or small functions above the tables, and rows spread
 * or embed them.
 */
import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { testForms, testLeaving, testRequests, testRoads } from './app'

/**
 * Two steps, typing the word and starting the search. Rows spread them first, since filters and
 * the search history are only tried once a search was made.
 */
const find = [{ 搜索你感兴趣的内容: '木工' }, '搜索']
const search = '/utils/search'
const kept = '/pagesUtils/shoucang'
/**
 * The id decides the state that a complaint is in: 4 still has a scheme to accept or refuse, 5 is
 * already solved and must no longer offer one.
 */
const complaint = (id: number) => `/wageArrears/complainDetail?id=${id}`
/**
 * Builds the step that fills in a report's reason. The key is the label of the field, so it has to
 * match the page to the last character.
 */
const reason = (words: string) => ({ '提供更多信息有助于举报被快速处理~': words })
/**
 * Taken from the clock, so that the row doesn't age: in a run during 2030 the step taps `2029年`,
 * and `start_time` must contain 2029. A start in the past year also keeps it before the end, whose
 * picker is confirmed as it stands.
 */
const lastYear = new Date().getFullYear() - 1
/**
 * One object fills both fields in a single step. It serves the row that sends the feedback and the
 * one that leaves the page.
 */
const feedback = { '请描述您遇到的问题或建议，越详细越好': '太慢', 联系方式: '13800000002' }

// `params` is compared as JSON text, so key order and types count: an id read from the address
// gives `{"id":"4"}`, one taken from loaded data `{"id":5}`. A job seeker's post and the person
// have separate ids: the page of post 5 asks for user 4. Emptying the search field brings back the
// words searched before, which is why 木工 can be tapped there.
testRequests([
  ['a search in a province', worker, search, [...find, '全国', '福建省'], '/home/search', { keyword: '木工', city_id: 1131 }],
  ['the latest that a search finds', worker, search, [...find, '智能排序', '最新发布'], '/home/search', { order: 'new' }],
  ['what a search finds with a fee', worker, search, [...find, '介绍费', '有介绍费'], '/home/search', { is_fee: '1' }],
  ['what a search finds of a trade', worker, search, [...find, '工种', '钢筋工', '钢筋班组'], '/home/search', { work_id: 111 }],
  ['a search that is made again', worker, search, [...find, { 搜索你感兴趣的内容: '' }, '木工'], '/home/search', { keyword: '木工' }, '招模板木工'],
  ['machines that were kept', boss, kept, ['设备'], '/my/my_collection', { type: 'sb' }],
  ['one of them', boss, kept, ['设备', '卡特320挖掘机 一手车'], '/device/detail', { id: '1' }],
  ['an opportunity that was kept', boss, kept, ['商机', '集美软件园三期外墙保温分包'], '/bus_oppor/detail', { id: '1' }],
  ['circles that were kept', boss, kept, ['圈子'], '/my/my_collection', { type: 'gyq_qz' }],
  ['who was looked at', boss, '/pagesZ/gouTongJiLu?type=1', ['我看过'], '/my/contact_history', { type: 2 }],
  ['who has called', boss, '/pagesZ/gouTongJiLu?type=4', ['联系我的'], '/my/contact_history', { type: 6 }],
  ['commissions for machines', boss, '/pagesDistribution/incomeLists', ['设备'], '/user_distribution/revenue_List_v2', { type: 'order_sb' }],
  [
    'a machine that is shared',
    worker,
    '/pagesEquipment/equipmentDetails?id=4',
    ['分享'],
    '/user/generate_wx_url',
    { path: '/pagesEquipment/equipmentDetails', params: '{"id":"4"}' },
  ],
  ['a job seeker who is shared', boss, '/pagesQ/quZhiRenXiangQing?id=5', ['分享'], '/user/get_userinfo_byid', { id: 4 }],
  ['the post that his poster leads to', boss, '/pagesQ/quZhiRenXiangQing?id=5', ['分享'], '/user/generate_wx_url', { params: '{"id":5}' }],
  ['a circle that is shared', worker, '/gyq/index/index?id=1', ['分享'], '/gyq/personal_gyq_detail', { gyq_id: '1' }],
  ['a repairer who is shared', boss, '/pagesMaintenance/details?id=4', ['分享'], '/weixiu/wx_des', { wx_id: '4' }],
  ['a repair service that is shared', worker, '/pagesMaintenance/weixiuServeDetails?id=1002', ['分享'], '/weixiu/detail', { wx_id: '1002' }],
  [
    'a post that is shared',
    worker,
    '/gyq/detail/index?id=6',
    ['分享', '微信朋友圈', '取消'],
    '/user/generate_wx_url',
    { path: '/gyq/detail/index', params: '{"id":"6","isShare":1}' },
  ],
  ['a complaint of several', worker, '/wageArrears/complainantRecords', ['赖大勇'], '/unpaid_salary/detail', { id: '2' }],
])

// Both history rows empty the field first, as the earlier words show only then. Once the sole word
// is deleted, the heading 历史搜索 must go too, while 热门搜索 stays.
testRoads([
  ['a search that was made before', worker, search, [...find, { 搜索你感兴趣的内容: '' }], ['历史搜索', '木工']],
  ['one that is forgotten', worker, search, [...find, { 搜索你感兴趣的内容: '' }, '删除', '删除木工'], ['热门搜索'], ['历史搜索']],
  ['a post in a chat', worker, '/gyq/detail/index?id=6', ['分享', '微信好友'], ['/gyq/detail/index?id=6&isShare=1']],
  ['a complaint that is solved', worker, complaint(5), [], ['恭喜，您的欠薪问题已解决'], ['接受方案']],
])

// An empty object names no parameter, so such a row rests on the address and the words that
// follow. Reports on a job and on a job seeker share `/tool/report` and differ in `type`: '1'
// comes from the page's address as a string, 2 is a number set by the app.
testForms([
  [
    'a scheme that is accepted',
    worker,
    complaint(4),
    ['接受方案'],
    '/unpaid_salary/confirm_scheme_nr_feedback',
    { status: 1, complaint_id: '4' },
    '您已接受该协商方案',
  ],
  ['a scheme that is refused', worker, complaint(4), [['拒绝方案', '确定']], '/unpaid_salary/confirm_scheme_nr_feedback', { status: 2 }, '您已拒绝该协商方案'],
  [
    'who has invited the user',
    2,
    '/pagesDistribution/myInviteCode',
    [{ 填写邀请人的邀请码: '860001' }, '绑定'],
    '/user_distribution/invitation_code',
    {},
    '绑定成功',
  ],
  [
    'a report on a person',
    worker,
    '/utils/gongChengJuBao?name=王老板',
    [reason('拖欠工资'), '添加图片', '提交'],
    '/tool/report_people',
    { people: '王老板', desc: '拖欠工资', imgs: [expect.any(String)] },
    '举报成功',
  ],
  [
    'a report on a circle',
    worker,
    '/utils/circleJuBao?id=1',
    [reason('发广告'), '添加图片', '提交'],
    '/tool/report',
    { list_id: '1', mode_type: 4, people: '厦门钢筋木工兄弟圈', desc: '发广告' },
    '举报成功',
  ],
  ['a report on a job', worker, '/pagesZ/juBao?id=1&type=1', [{ 请输入举报原因: '假的' }, '提交'], '/tool/report', { list_id: 1, type: '1', desc: '假的' }],
  [
    'a report on a job seeker',
    boss,
    '/pagesQ/quZhiRenXiangQing?id=4',
    ['更多', '举报', { 请输入举报原因: '假的' }, '确定举报'],
    '/tool/report',
    { list_id: 4, type: 2, desc: '假的' },
  ],
  [
    'feedback',
    worker,
    '/pagesUtils/yiJianFanKui',
    ['体验问题', feedback, '添加图片', '提交'],
    '/my/feedback',
    { type: '体验问题', content: '太慢', contact: '13800000002', imgs: [expect.any(String)] },
    '提交成功',
  ],
  [
    'a complaint',
    worker,
    '/wageArrears/index',
    [
      { 企业名称: '鹭岛建筑', 联系方式: '13800000071', 项目名称: '集美新城', 欠薪金额: '3600' },
      '请选择工程地址',
      '中山路步行街',
      '确定',
      '开始日期',
      `${lastYear}年`,
      '确定',
      '结束日期',
      '确定',
      '添加图片',
      '确认提交',
    ],
    '/unpaid_salary/add',
    {
      type: 1,
      name: '鹭岛建筑',
      be_contact_number: '13800000071',
      amount: '3600',
      start_time: expect.stringContaining(`${lastYear}`),
    },
    '提交成功',
  ],
])

// These rows expect no request. They only bring a form to the point where something would be lost,
// for which one filled field is enough.
testLeaving([
  ['feedback', worker, '/pagesUtils/yiJianFanKui', feedback],
  ['a complaint', worker, '/wageArrears/index', { 企业名称: '鹭岛建筑' }],
])
