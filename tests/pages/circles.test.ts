/*
 * Covers circles and their members as tables of rows run by the helpers from ./app. The request
 * rows pair filters and searches with an endpoint and the fields it should get, the road rows
 * compare what different users find on a page, and the form rows follow changes such as joining,
 * leaving or inviting. The last call covers a form that is left while being edited. The rows share
 * the addresses defined first, and many act on circle 1, so they depend on its stored members,
 * jobs and requests.
 */
import { getToday } from '@/tool'
import { boss, worker } from '../../backend/testing'
import { testForms, testLeaving, testRequests, testRoads } from './app'

const network = '/pages/gyq/network'
const mine = '/pagesMyCircle/index'
/**
 * Left open at the end on purpose: a row appends create for the circles that the user made or join
 * for those that he entered.
 */
const entered = '/pagesMyCircle/enterCircle?pageType='
const members = '/gyq/detail/gyqInfo?id=1'
const invite = '/gyq/index/addUser?GyqID=1'
const jobs = '/pagesMyCircle/circleInformation?id=1'
const news = '/pagesMyCircle/newCircleInformation?id=1'
/**
 * Both query values come back in the ranking request: dayVal=2 is expected as rank_type '2' and
 * cardTitle=personal as type 'personal'.
 */
const rank = '/gyq/index/bestCircles?dayVal=2&cardTitle=personal'
const requests = '/pagesX/ruquanshenqing?conversationID=1'
const circle = (id: number) => `/gyq/index/index?id=${id}`
/**
 * The same member, gy_id 2 in circle 1, seen from two sides. With is_mine 1 the boss is offered to
 * put him out; with 0 the worker is offered to leave. The union type keeps other values from
 * getting into the address.
 */
const member = (is_mine: 0 | 1) => `/gyq/detail/gyDynamicInfo?gy_id=2&gyq_id=1&is_mine=${is_mine}`
/**
 * Circles 1 and 3 are opened with it, by the boss and by user 3, because the two cases differ: the
 * first gets an entry fee in its row, while the other already has one.
 */
const form = (id: number) => `/pagesMyCircle/editCircle?id=${id}`

// A row reads: name, user, page, steps, endpoint, expected fields and, in some, a text. Plain
// strings in the steps are taps, and objects map a field's placeholder to what is typed. Labels
// and codes have to be changed together: 福建省 goes out as city_id 1131, 厦门 as 1146, 待业中 as
// job_status 2 and 3-10人 as member_num '3-10'. The month row uses the same slice of getToday() for
// the tap and the expected time, the first seven characters of the date, so that it doesn't go
// stale when the month changes.
testRequests([
  ['circles by their names', worker, network, [{ 搜索你感兴趣的内容: '木工' }, '搜索'], '/gyq/gyq_list', { keyword: '木工', type: 2, ks_type: 'tj' }],
  [
    'circles of companies that the user has joined',
    worker,
    network,
    [{ 搜索你感兴趣的内容: '木工' }, '搜索', '企业圈', '我加入的'],
    '/gyq/gyq_list',
    { type: 3, ks_type: 'jr', keyword: '' },
  ],
  ['circles of a province', worker, network, ['筛选', '福建省', '3-10人', '确认'], '/gyq/gyq_list', { city_id: 1131, member_num: '3-10' }],
  ['the women nearby', worker, network, ['附近', '性别', '女'], '/my/getConnectionsAddressList', { sex: '2', ...{ latitude: 24.48 } }],
  ['the best circles of a city', worker, rank, ['全国', '厦门'], '/gyq/ranking_list', { city_id: 1146, rank_type: '2', type: 'personal' }],
  ['own circles of companies', boss, mine, ['企业圈'], '/gyq/my_create_gyq', { type: 3 }],
  ['personal circles that the user has joined', boss, mine, ['我加入的', '个人圈'], '/gyq/joined_gyq', { type: 2 }],
  ['own circles by their rating', boss, `${entered}create`, ['排序', '评分从低到高'], '/gyq/my_create_gyq', { order: 2 }],
  ['joined circles of a province', boss, `${entered}join`, ['筛选', '福建省', '确认'], '/gyq/joined_gyq', { city_id: 1131 }],
  ['circles that anybody may enter', worker, '/gyq/group/index', [{ 搜索工友圈名称: '搬运' }], '/gyq/get_workers', { keyword: '搬运' }],
  ['one of them', worker, '/gyq/group/index', [{ 搜索工友圈名称: '搬运' }, '加入'], '/gyq/join_workers', { workers_id: 26 }],
  ['members by their names', boss, members, ['搜索', { 请输入圈友名称: '林' }, '搜索'], '/gyq/gyq_user_list', { keyword: '林', gyq_id: '1' }],
  ['members without work', boss, members, ['工作状态', '待业中'], '/gyq/gyq_user_list', { job_status: 2 }],
  ['members of a trade', boss, members, ['工种', '钢筋班组', '确定'], '/gyq/gyq_user_list', { work_id: 111 }],
  ['members without work, by their trade', worker, '/gyq/individual/details?id=1', ['泥瓦工', '待业中'], '/gyq/gyq_user_list', { job_status: 2, work_id: 13 }],
  ['the latest members', worker, '/pagesMyCircle/details?id=1', ['最新'], '/gyq/gyq_user_list', { order: 'new' }],
  [
    'whom to invite',
    boss,
    invite,
    [{ 搜索你感兴趣的圈友: '杨' }, '搜索', '状态', '待业中'],
    '/gyq/search_user_add',
    { keyword: '杨', job_status: 2, gyq_id: '1' },
  ],
  ['whom to invite, of a trade', boss, invite, ['工种', '土建施工', '钢筋工'], '/gyq/search_user_add', { work_id: 11 }],
  ['closed jobs of a circle', boss, jobs, ['已关闭'], '/gyq/my_release_list', { status_type: 4, gyq_id: '1' }],
  ['a job of a circle', worker, jobs, ['招小工'], '/zp/detail', { is_gyq_type: '1' }, '联系TA'],
  ['a job of one that its boss changes', boss, jobs, ['修改', '保存职位'], '/zp/edit_zp_info', { is_gyq_type: '1' }],
  ['a job of one that he closes', boss, jobs, ['关闭职位'], '/my/close_zp', { is_gyq_type: 1 }],
  ['a job of one that he deletes', boss, news, ['招小工', '关闭职位', '删除', '删除'], '/zp/delete_release', { is_gyq_type: 1 }],
  ['a call for a job of one', worker, news, ['招小工', '联系TA', '确定'], '/tool/get_mobile', { list_type: 'gyq_zp' }],
  ['a call to a member', worker, '/gyq/individual/details?id=1', ['陈建国', '联系TA', '确定'], '/gyq/get_gy_mobile', { gy_id: 1 }],
  ['the best circles of a month', worker, rank, [getToday().slice(0, 7), '确定'], '/gyq/ranking_list', { time: getToday().slice(0, 7) }],
  ['a circle of the list', worker, network, ['厦门钢筋木工兄弟圈'], '/gyq/personal_gyq_detail', { gyq_id: '1' }],
])

// After the steps come the texts that should be there and, in a further list, those that should
// not. The second list carries the rules about roles: the owner of a circle sees 移出圈子 but no 退出圈子
// on a member's page, and the member himself sees the reverse. The row with 已选择 0 picks a circle
// under the own ones, switches to the joined ones and taps the same circle there; the count has to
// stay at zero, as its owner can't delete it from that list.
testRoads([
  ['an own circle', boss, circle(1), [], ['发招聘', '招聘信息'], ['申请加入']],
  ['a circle that a worker isn’t in', worker, circle(4), ['招聘信息'], ['您还没加入该圈子'], ['发招聘']],
  ['a circle that costs something', worker, circle(3), ['申请加入'], ['需要支付9.9元']],
  ['own circles of a boss', boss, mine, [], ['发布招聘', '编辑']],
  ['own circles of a worker', 4, mine, [], ['编辑', '删除圈子'], ['发布招聘']],
  ['a member as the owner sees him', boss, member(1), ['更多'], ['移出圈子', '举报'], ['退出圈子']],
  ['a member as he sees himself', worker, member(0), ['更多'], ['退出圈子'], ['移出圈子', '举报', '联系TA']],
  ['members as another one sees them', worker, members, [], ['全部圈友'], ['邀请', '管理']],
  ['a circle that the owner may not delete from here', boss, mine, ['管理', '厦门钢筋木工兄弟圈', '我加入的', '厦门钢筋木工兄弟圈'], ['已选择 0']],
  ['who may have a circle of a company', worker, '/pagesMyCircle/circleCreate', ['立即创建'], ['请先进行企业认证']],
  ['a personal circle', boss, '/gyq/creatingCircles/index', ['个人圈'], ['创建个人圈', '入圈费']],
  ['a job that is closed', boss, jobs, ['关闭职位'], ['圈子发布'], ['关闭职位']],
  ['a circle that was left', worker, mine, ['我加入的', '退出圈子', '确定'], ['我的圈子'], ['厦门钢筋木工兄弟圈']],
  ['the list after a change', 4, mine, ['编辑', { 给圈子起个名字: '挖机之家' }, '确认修改'], ['我的圈子', '挖机之家']],
  ['a member at his work', worker, '/gyq/individual/details?id=1', ['陈建国'], ['圈友分', '联系TA']],
  ['a member whom another one opens', worker, members, ['陈建国', '更多'], ['举报'], ['移出圈子']],
])

// An inner list keeps an action together with the tap that completes it, such as 删除圈子 and 确定.
// Refusing and granting both use the request of user 14 for circle 1, so these rows can only both
// hold if each begins with that request still open. The fee rows hang together too: circle 3 costs
// 9.9, so renaming it must still send is_fee 1 and fee '9.9', while 无入圈费 must send is_fee 0.
testForms([
  ['who wants to join', worker, circle(4), [['申请加入', '确定']], '/gyq/join_personal_gyq', { gyq_id: 4 }, '已申请'],
  ['a circle that is kept', worker, circle(4), ['收藏'], '/tool/join_collection', { list_id: 4, list_type: 'gyq_qz' }, '收藏成功'],
  ['a circle that is left', worker, mine, ['我加入的', ['退出圈子', '确定']], '/gyq/exit_gyq', { gyq_id: 1 }],
  ['a circle that is dissolved', boss, mine, [['删除圈子', '确定']], '/gyq/del_gyq', { gyq_id: 2 }],
  ['circles that are dissolved', boss, mine, ['管理', '厦门钢筋木工兄弟圈', ['删除圈子', '确定']], '/gyq/del_gyq', { gyq_id: 1 }],
  ['who leaves from his page', worker, member(0), [['更多', '退出圈子']], '/gyq/exit_gyq', { gyq_id: '1' }],
  ['who is put out from there', boss, member(1), [['更多', '移出圈子']], '/gyq/rm_user_gyq', { gyq_id: '1', gy_id: '2' }],
  ['who is put out in the list', boss, members, ['管理', '林志强', ['踢出圈子', '确定']], '/gyq/rm_user_gyq', { gyq_id: 1, gy_id: 2 }],
  [
    'who is invited',
    boss,
    invite,
    [{ 搜索你感兴趣的圈友: '叶志军' }, '搜索', ['邀请', '确定']],
    '/gyq/invite_user_join_gyq',
    { gyq_id: '1', user_id: 16 },
    '已邀请',
  ],
  ['a job that is shown again', boss, news, [['推送', '确定']], '/gyq/push_zp_card', { zp_id: 91 }, '推送成功'],
  [
    'a circle that is changed',
    boss,
    form(1),
    [{ 给圈子起个名字: '钢筋木工之家' }, '有入圈费', { 请输入每人的入圈费: '8' }, '确认修改'],
    '/gyq/edit_gyq',
    { gyq_id: '1', type: 2, title: '钢筋木工之家', is_fee: 1, fee: '8' },
    '圈子修改成功',
  ],
  ['a circle that goes on costing the same', 3, form(3), [{ 给圈子起个名字: '泥瓦匠' }, '确认修改'], '/gyq/edit_gyq', { is_fee: 1, fee: '9.9' }],
  ['a circle that costs nothing any more', 3, form(3), ['无入圈费', '确认修改'], '/gyq/edit_gyq', { is_fee: 0 }],
  ['circles that are left', worker, mine, ['我加入的', '管理', '厦门钢筋木工兄弟圈', ['退出圈子', '确定']], '/gyq/exit_gyq', { gyq_id: 1 }],
  ['a member who is followed', boss, members, ['关注'], '/home/update_sub_user', { sub_user_id: 2 }, '已关注'],
  ['a request that is refused', boss, requests, ['拒绝'], '/gyq/reject_join_personal_gyq', { gyq_id: 1, user_id: 14 }, '已拒绝'],
  ['a request that is granted', boss, requests, ['同意'], '/gyq/agree_join_personal_gyq', { gyq_id: 1, user_id: 14 }, '已同意'],
  ['an invitation', worker, '/pagesX/gyqInvite', ['同意加入'], '/gyq/agree_gyq_invite', {}, '已同意'],
  [
    'a new circle',
    boss,
    '/pagesMyCircle/addCircle?type=2',
    [
      { 给圈子起个名字: '老乡圈' },
      '请选择圈子归属区域',
      '中山路步行街',
      '确定',
      '介绍一下圈子，让更多工友加入',
      { '': '一起干活' },
      '确定',
      '添加图片',
      '取消',
      '有入圈费',
      { 请输入每人的入圈费: '8' },
      '创建',
    ],
    '/gyq/create_gyq',
    { type: 2, title: '老乡圈', desc: '一起干活', is_fee: 1, fee: '8', position_name: '中山路步行街' },
  ],
])

// The row stops after typing and never taps 确认修改, so the form is left with an edit that wasn't
// saved.
testLeaving([['a circle', boss, form(1), { 给圈子起个名字: '钢筋木工之家' }]])
