import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const network = '/pages/gyq/network'
const mine = '/pagesMyCircle/index'
const members = '/gyq/detail/gyqInfo?id=1'
const invite = '/gyq/index/addUser?GyqID=1'
const rank = '/gyq/index/bestCircles?dayVal=2&cardTitle=personal'

testRequests([
  [
    'circles by their names',
    worker,
    network,
    [{ 搜索你感兴趣的内容: '木工' }, '搜索'],
    '/gyq/gyq_list',
    { keyword: '木工', type: 2, ks_type: 'tj' },
  ],
  [
    'circles of companies that the user has joined',
    worker,
    network,
    ['企业圈', '我加入的'],
    '/gyq/gyq_list',
    { type: 3, ks_type: 'jr' },
  ],
  [
    'circles of a province',
    worker,
    network,
    ['筛选', '福建省', '3-10人', '确认'],
    '/gyq/gyq_list',
    { city_id: 1131, member_num: '3-10' },
  ],
  [
    'the women nearby',
    worker,
    network,
    ['附近', '性别', '女'],
    '/my/getConnectionsAddressList',
    { sex: '2' },
  ],
  [
    'the best circles of a city',
    worker,
    rank,
    ['全国', '厦门'],
    '/gyq/ranking_list',
    { city_id: 1146, rank_type: '2', type: 'personal' },
  ],
  ['own circles of companies', boss, mine, ['企业圈'], '/gyq/my_create_gyq', { type: 3 }],
  [
    'personal circles that the user has joined',
    boss,
    mine,
    ['我加入的', '个人圈'],
    '/gyq/joined_gyq',
    { type: 2 },
  ],
  [
    'own circles by their rating',
    boss,
    '/pagesMyCircle/enterCircle?pageType=create',
    ['排序', '评分从低到高'],
    '/gyq/my_create_gyq',
    { order: 2 },
  ],
  [
    'joined circles of a province',
    boss,
    '/pagesMyCircle/enterCircle?pageType=join',
    ['筛选', '福建省', '确认'],
    '/gyq/joined_gyq',
    { city_id: 1131 },
  ],
  [
    'circles that anybody may enter',
    worker,
    '/gyq/group/index',
    [{ 搜索工友圈名称: '搬运' }],
    '/gyq/get_workers',
    { keyword: '搬运' },
  ],
  [
    'members by their names',
    boss,
    members,
    ['搜索', { 请输入圈友名称: '林' }, '搜索'],
    '/gyq/gyq_user_list',
    { keyword: '林', gyq_id: '1' },
  ],
  ['members without work', boss, members, ['工作状态', '待业中'], '/gyq/gyq_user_list', { job_status: 2 }],
  ['members of a trade', boss, members, ['工种', '钢筋班组', '确定'], '/gyq/gyq_user_list', { work_id: 111 }],
  [
    'members without work, by their trade',
    worker,
    '/gyq/individual/details?id=1',
    ['待业中'],
    '/gyq/gyq_user_list',
    { job_status: 2 },
  ],
  [
    'the latest members',
    worker,
    '/pagesMyCircle/details?id=1',
    ['最新'],
    '/gyq/gyq_user_list',
    { order: 'new' },
  ],
  [
    'whom to invite',
    boss,
    invite,
    [{ 搜索你感兴趣的圈友: '杨' }, '搜索', '状态', '待业中'],
    '/gyq/search_user_add',
    { keyword: '杨', job_status: 2, gyq_id: '1' },
  ],
  [
    'whom to invite, of a trade',
    boss,
    invite,
    ['工种', '土建施工', '钢筋工'],
    '/gyq/search_user_add',
    { work_id: 11 },
  ],
  [
    'closed jobs of a circle',
    boss,
    '/pagesMyCircle/circleInformation?id=1',
    ['已关闭'],
    '/gyq/my_release_list',
    { status_type: 4, gyq_id: '1' },
  ],
])

testRoads([
  ['a circle is left', worker, mine, ['我加入的', '退出圈子', '确定'], [], ['厦门钢筋木工兄弟圈']],
  ['a circle is dissolved', boss, mine, ['删除圈子', '确定'], [], ['鹭岛劳务班组联盟']],
  [
    'somebody is invited',
    boss,
    invite,
    [{ 搜索你感兴趣的圈友: '叶志军' }, '搜索', '邀请', '确定'],
    ['已邀请'],
  ],
  [
    'a member as the owner sees him',
    boss,
    '/gyq/detail/gyDynamicInfo?gy_id=2&gyq_id=1&is_mine=1',
    ['更多'],
    ['移出圈子', '举报'],
    ['退出圈子'],
  ],
  [
    'a member as he sees himself',
    worker,
    '/gyq/detail/gyDynamicInfo?gy_id=2&gyq_id=1&is_mine=0',
    ['更多'],
    ['退出圈子'],
    ['移出圈子', '举报', '联系TA'],
  ],
  ['members as another one sees them', worker, members, [], ['全部圈友'], ['邀请', '管理']],
  ['a circle that is kept', worker, '/gyq/index/index?id=4', ['收藏'], ['收藏成功']],
  ['a job is pushed again', boss, '/pagesMyCircle/newCircleInformation?id=1', ['推送', '确定'], ['推送成功']],
])

testForms([
  [
    'a circle that is changed',
    boss,
    '/pagesMyCircle/editCircle?id=1',
    [{ 给圈子起个名字: '钢筋木工之家' }, '有入圈费', { 请输入每人的入圈费: '8' }, '确认修改'],
    '/gyq/edit_gyq',
    { gyq_id: '1', type: 2, title: '钢筋木工之家', is_fee: 1, fee: '8' },
  ],
  [
    'a circle that costs nothing any more',
    3,
    '/pagesMyCircle/editCircle?id=3',
    ['无入圈费', '确认修改'],
    '/gyq/edit_gyq',
    { is_fee: 0 },
  ],
])
