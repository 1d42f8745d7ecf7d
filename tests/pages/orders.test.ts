/*
 * Follows a job's order from application or invitation through its terms, start of work and rating
 * to its cancellation, from the side of the boss and of the worker. The rows name who acts, where,
 * with which taps, and which request must result, mostly with the words that confirm it. The same
 * step can be reached from several pages, so some requests occur more than once with different
 * ids.
 */
import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { testForms, testRequests } from './app'

const bossCentre = '/pagesM/zpJieDanShenQing'
const workerCentre = '/pagesM/qzJieDanShenQing'

// A row without steps expects its request from opening the page alone, as with `?type=7`. The
// address of an added picture isn't known beforehand, so `expect.any(String)` accepts whichever
// string comes, but the list must hold exactly one.
testRequests([
  [
    'why a taken job is cancelled',
    worker,
    workerCentre,
    ['已完成', '取消接单', '距离太远', '添加图片', '确认提交'],
    '/order/add_cancel_info',
    { order_people_id: '32', cancel_reason_id: 3, imgs: [expect.any(String)] },
    '提交成功',
  ],
  ['an applicant for a job', boss, '/pagesM/woDeFaBu', ['去看看', '拒绝'], '/chat/cancel_order_taking', { order_people_id: 1 }, '拒绝成功'],
  ['orders of a name', boss, bossCentre, ['已完成', { 搜索订单: '林志强' }, '搜索'], '/my/applicationInformation', { take_type: 4, keyword: '林志强' }],
  ['the orders that an entry leads to', worker, `${workerCentre}?type=7`, [], '/my/applicationInformation', { take_type: 7 }],
  ['another invitation', boss, bossCentre, ['重新邀请'], '/chat/order_taking', { list_id: 73, to_user_id: 34, initia_type: 1 }, '您已发出接单邀请'],
  ['another application', worker, workerCentre, ['重新申请'], '/chat/order_taking', { list_id: 19, to_user_id: boss }, '您已发出接单申请'],
])

/**
 * One row refuses this invitation and the next accepts it, so a row must not find what an earlier
 * one has changed.
 */
const invitation = '/pagesCommon/orderOngoing?order_people_id=34'
const cancellation = '/pagesCommon/boss/cancelOrderBoss?cancel_id=1'
/**
 * The page is opened with the order's id, 11, but the answer to the boss's check carries the id of
 * the certification itself, 6011.
 */
const start = '/pagesM/takeOrders/renyuanCertificateEmployment?order_people_id=11'

// Refusing in the centre sends 500001, refusing among messages sends 1, both as `order_people_id`:
// each page passes on the id that its own list was given. A rating sends its pictures as one
// string, while a refused cancellation sends a list, hence the two different matchers for `imgs`.
testForms([
  [
    'the terms of a job that is given',
    boss,
    bossCentre,
    ['同意接单', { 请输入工资金额: '260' }, '请选择上岗时间', '确定', '确定'],
    '/chat/confirm_starting_time_and_fee',
    { order_people_id: 1, wages: '260' },
    '上岗时间已确认',
  ],
  ['a refused application', boss, bossCentre, ['委婉拒绝'], '/order/refuse_order', { order_people_id: 500001 }, '拒绝成功'],
  ['an application that is refused among messages', boss, '/pagesX/jiedansq', ['拒绝'], '/order/refuse_order', { order_people_id: 1 }, '已拒绝接单申请'],
  ['an application that is accepted among messages', boss, '/pagesX/jiedansq', ['同意'], '/order/agree_order', { order_people_id: 1 }, '已同意接单'],
  ['a refused invitation', worker, invitation, ['拒绝'], '/order/refuse_order', { order_people_id: 34 }, '拒绝成功'],
  ['an accepted invitation', worker, invitation, ['同意'], '/order/agree_order', { order_people_id: 34 }, '请支付介绍费'],
  ['a record that is deleted', worker, '/pagesM/myOrder', ['删除'], '/order/delete_order', { order_people_id: 500031 }, '订单已删除'],
  [
    'an application that is taken back',
    worker,
    workerCentre,
    ['申请中', '取消接单', '距离太远', '确认提交'],
    '/order/cancel_order',
    { order_people_id: 2, cancel_reason_id: 3 },
  ],
  [
    'a rating',
    boss,
    '/pagesM/renYuanGuanLi',
    ['去评分', '评分', { '': '来得晚' }, '添加图片', '发布'],
    '/user/rate_user_score',
    { rate_user_id: '26', rate_score: '0.5', comments: '来得晚', imgs: expect.stringContaining('/') },
    '发布成功',
  ],
  ['a cancellation that is agreed to', boss, cancellation, [['同意', '确定']], '/order/examine_and_approve', { cancel_id: '1', status: 1 }, '您已同意取消接单'],
  [
    'a cancellation that is refused',
    boss,
    cancellation,
    ['不同意', { '': '已经开工' }, '添加图片', '确认'],
    '/order/examine_and_approve',
    { status: 2, opinion: '已经开工', imgs: [expect.any(String)] },
    '您已拒绝取消接单',
  ],
  ['a start of work that is confirmed', boss, start, ['确认上岗'], '/my/examine_entry_certification', { id: 6011, status: '1' }, '已确认上岗'],
  [
    'a start of work that is refused',
    boss,
    start,
    ['不通过', { '': '照片不清楚' }, '提交'],
    '/my/examine_entry_certification',
    { id: 6011, status: '2', reason: '照片不清楚' },
    '已拒绝该上岗认证',
  ],
])
