import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const search = '/utils/search'
const kept = '/pagesUtils/shoucang'
const income = '/pagesDistribution/incomeLists'
const complaint = (id: number) => `/wageArrears/complainDetail?id=${id}`
const find = [{ 搜索你感兴趣的内容: '木工' }, '搜索']

testRequests([
  [
    'a search in a province',
    worker,
    search,
    [...find, '全国', '福建省'],
    '/home/search',
    { keyword: '木工', city_id: 1131 },
  ],
  [
    'the latest that a search finds',
    worker,
    search,
    [...find, '智能排序', '最新发布'],
    '/home/search',
    { order: 'new' },
  ],
  [
    'what a search finds with a fee',
    worker,
    search,
    [...find, '介绍费', '有介绍费'],
    '/home/search',
    { is_fee: '1' },
  ],
  [
    'what a search finds of a trade',
    worker,
    search,
    [...find, '工种', '钢筋工', '钢筋班组'],
    '/home/search',
    { work_id: 111 },
  ],
  ['a popular search', worker, search, ['包吃住'], '/home/search', { keyword: '包吃住' }],
  ['machines that were kept', boss, kept, ['设备'], '/my/my_collection', { type: 'sb' }],
  ['circles that were kept', boss, kept, ['圈子'], '/my/my_collection', { type: 'gyq_qz' }],
  [
    'commissions for machines',
    boss,
    income,
    ['设备'],
    '/user_distribution/revenue_List_v2',
    { type: 'order_sb' },
  ],
  [
    'a scheme that is refused',
    worker,
    complaint(4),
    ['拒绝方案', '确定'],
    '/unpaid_salary/confirm_scheme_nr_feedback',
    { status: 2, complaint_id: '4' },
  ],
])

testRoads([
  ['a scheme that is accepted', worker, complaint(4), ['接受方案'], ['您已接受该协商方案']],
  ['a complaint that is solved', worker, complaint(5), [], ['恭喜，您的欠薪问题已解决'], ['接受方案']],
])

testForms([
  [
    'a report on a person',
    worker,
    '/utils/gongChengJuBao?name=王老板',
    [{ '提供更多信息有助于举报被快速处理~': '拖欠工资' }, '添加图片', '提交'],
    '/tool/report_people',
    { people: '王老板', desc: '拖欠工资', imgs: [expect.any(String)] },
  ],
  [
    'a report on a circle',
    worker,
    '/utils/circleJuBao?id=1',
    [{ '提供更多信息有助于举报被快速处理~': '发广告' }, '添加图片', '提交'],
    '/tool/report',
    { list_id: '1', mode_type: 4, people: '厦门钢筋木工兄弟圈', desc: '发广告' },
  ],
  [
    'a report on a job',
    worker,
    '/pagesZ/juBao?id=1&type=1',
    [{ 请输入举报原因: '假的' }, '提交'],
    '/tool/report',
    { list_id: 1, type: '1', desc: '假的' },
  ],
  [
    'feedback',
    worker,
    '/pagesUtils/yiJianFanKui',
    ['体验问题', { '请描述你遇到的问题或建议，越详细越好': '太慢', 联系方式: '13800000002' }, '提交'],
    '/my/feedback',
    { type: '体验问题', content: '太慢', contact: '13800000002' },
  ],
])
