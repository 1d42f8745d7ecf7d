/*
 * Covers hiring and looking for work: the lists of jobs and job seekers, their filters, calls,
 * favourites, and the life of a job from draft to deletion. The same home page serves both roles,
 * so the user of a row decides whether /zp/get_list_v2 with jobs or /qz/get_list_v2 with job
 * seekers is expected. The form rows for a new job and a draft share one long list of steps and
 * part only at its end.
 */
import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { position, testForms, testRequests } from './app'

const home = '/pages/index/index'
const work = '/pages/zp/index'
const typed = [{ 搜索你感兴趣的内容: '木工' }, '搜索', { 搜索你感兴趣的内容: '' }]

// 附近 replaces the place and trade of the expectation: 钢筋工 alone asks for work_id 110 in city 1146,
// and with 附近 after it the request has city_id 0 and the phone's position. The crew size is
// spelled '3_10' here, with an underscore, though the circles send '3-10' for the same label. The
// list of hired trades keeps a comma after its last id, which belongs to the expected value.
testRequests([
  [
    'the trades that a boss hires',
    boss,
    home,
    ['添加工种', '钢筋工', '普工杂工', '小工', '确定'],
    '/user/add_type_of_job_screening',
    { work_id: '110,120,310,' },
    '保存成功',
  ],
  ['my jobs after one was closed', boss, '/pagesM/woDeFaBu', ['招小工', '关闭职位', '返回'], '/my/my_release_list', { page: 1 }, '招小工 已关闭'],
  ['jobs near the phone', worker, home, ['钢筋工', '附近'], '/zp/get_list_v2', { order: 2, work_id: '', city_id: 0, userLatLng: position }],
  ['jobs of an expectation', worker, home, ['钢筋工'], '/zp/get_list_v2', { work_id: 110, city_id: 1146 }],
  ['job seekers of a trade', boss, home, ['模板木工'], '/qz/get_list_v2', { work_id: 120, city_id: 0 }],
  ['job seekers of a city', boss, home, ['全国', '厦门'], '/qz/get_list_v2', { city_id: 1146 }],
  [
    'screened jobs',
    worker,
    work,
    [...typed, '最新', '筛选', '收介绍费', '日结', '3-10人', '按日薪', '200-300', '确认'],
    '/zp/get_list_v2',
    {
      order: 1,
      introductionFee: 1,
      settlement: 1,
      people_num: '3_10',
      wages_unit: 2,
      wages: '200-300',
      keyword: '',
    },
  ],
  [
    'screened job seekers',
    boss,
    work,
    ['全国', '厦门', { 搜索你感兴趣的内容: '木工' }, '搜索', '筛选', '离职-随时到岗', '男', '确认'],
    '/qz/get_list_v2',
    { city_id: 1146, keyword: '木工', type: 4, sex: 1 },
  ],
  [
    'what was searched for',
    worker,
    '/utils/search',
    [...[{ 搜索你感兴趣的内容: '木工' }, '搜索', '全国', '福建省', '智能排序', '最新发布'], ...['介绍费', '有介绍费', '工种', '木工', '铝模工']],
    '/home/search',
    { keyword: '木工', city_id: 1131, order: 'new', is_fee: '1', work_id: 121 },
  ],
  ['a call to a job seeker', boss, '/pagesQ/quZhiRenXiangQing?id=7', ['联系TA', '确定'], '/tool/get_mobile', { list_id: 7, list_type: 'qz' }],
  ['a call to one of the list', boss, home, ['联系TA', '确定'], '/tool/get_mobile', { list_type: 'qz' }],
  ['a call to one who is searched for', boss, work, ['联系TA', '确定'], '/tool/get_mobile', { list_type: 'qz' }],
  ['my closed jobs', boss, '/pagesM/woDeFaBu', ['已关闭', '普通招聘'], '/my/my_release_list', { status_type: 4, type: 2 }],
  ['who has seen me', worker, '/pagesQ/qiuZhiJiLu', ['谁看过我'], '/my/contact_history', { type: 3 }],
  ['favourite job seekers', boss, '/pagesUtils/shoucang', ['求职'], '/my/my_collection', { type: 'qz' }],
  ["a boss's people who work", boss, '/pagesM/renYuanGuanLi', ['工作中'], '/my/personnel_management', { job_state: 2 }],
  ['jobs that wait for me', worker, '/pagesM/myOrder', ['待处理'], '/order/my_taking_order_list', { status_type: 1 }],
])

/**
 * The short lists are spread into one flat run of steps, in the order in which the form opens its
 * parts. The run ends with a fixed fee of 80 and without a final button, so each row adds its own
 * ending.
 */
const job = [
  ...['兼职/零工', '招聘职位', '爬模工', '确定'],
  ...['去完善', '薪资范围', '元/天', '确定', '结算方式', '日结', '确定', '确定'],
  ...['职位详情', { '': '爬模架体安装' }, '保存', '历史地址', '海沧湾壹号院'],
  ...['是否收介绍费', '设置费用', '固定金额', { '': '80' }, '确定'],
]

/**
 * 元/天 stands for wages_unit 2 and 日结 for settlement [1]. No step picks an amount, so 50-100 is
 * what the wage picker holds when it is confirmed. Other fields of the entry are left open.
 */
const wages = expect.objectContaining({ work_id: 123, wages_unit: 2, wages: '50-100', settlement: [1] })

// Publishing and saving a draft post to the same endpoint and differ in is_release, 1 or 0. The
// draft also taps 是否收介绍费 after the shared steps have set the fee, which switches it off again and
// gives is_fee 0. A job has to be closed before 删除 can be tapped, so the row for the deleted one
// goes through 关闭职位 first.
testForms([
  ['a favourite no more', worker, '/pagesX/personalInformation?id=1', ['取消收藏'], '/tool/delete_collection', { list_id: 1 }, '已取消收藏'],
  ['a deleted job', boss, '/pagesZ/fbZhaoPingXiangQin?id=1', ['关闭职位', ['删除', '删除']], '/zp/delete_release', { id: 1 }, '该职位已删除'],
  [
    'a new job',
    boss,
    '/pagesQ/faBuZhiWei',
    [...job, '发布'],
    '/zp/release',
    {
      ...{ is_release: 1, type: 2, content: '爬模架体安装', position_name: '海沧湾壹号院' },
      ...{ is_fee: 1, fee: '80', fee_type: 1, jobs: expect.arrayContaining([wages]) },
    },
    '发布成功',
  ],
  ['a draft', boss, '/pagesQ/faBuZhiWei', [...job, '是否收介绍费', '保存'], '/zp/release', { is_release: 0, is_fee: 0 }, '保存成功'],
  ['a changed job', boss, '/pagesQ/xiuGaiFaBuZhiWei?id=1', ['兼职/零工', '保存职位'], '/zp/edit_zp_info', { id: '1', type: 2 }, '修改成功'],
  ['a closed job', boss, '/pagesZ/fbZhaoPingXiangQin?id=1', ['关闭职位'], '/my/close_zp', { zp_id: 1 }, '重新发布'],
  ['a favourite', worker, '/pagesZ/zhaoPingXiangQin?id=1', ['收藏'], '/tool/join_collection', { list_id: 1, list_type: 'zp' }, '收藏成功'],
])
