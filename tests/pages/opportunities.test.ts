import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const home = '/pagesB/index'
const own = '/pagesB/my/index'
const opportunity = (id: number) => `/pagesB/businessDetail?id=${id}`

testRequests([
  [
    'opportunities by a word',
    worker,
    home,
    [{ 发现商机: '外墙' }, '搜索'],
    '/bus_oppor/list',
    { keyword: '外墙' },
  ],
  ['opportunities of a city', worker, home, ['全国', '厦门'], '/bus_oppor/list', { city_id: 1146 }],
  [
    'opportunities by what is built',
    worker,
    home,
    ['项目类型', '交通工程'],
    '/bus_oppor/list',
    { project_type_id: 4 },
  ],
  [
    'opportunities by their budget',
    worker,
    home,
    ['预算', '50-100万元'],
    '/bus_oppor/list',
    { pre_selection_id: 3 },
  ],
  ['the nearest opportunities', worker, home, ['智能排序', '距离优先'], '/bus_oppor/list', { order: 2 }],
  [
    'opportunities of a kind',
    worker,
    '/pagesB/businessClassify?id=2&name=劳务分包',
    [],
    '/bus_oppor/list',
    { bo_id: '2' },
  ],
  ['own opportunities with a fee', boss, own, ['加密商机'], '/bus_oppor/my_release', { type: 1 }],
  [
    'opportunities that were unlocked',
    worker,
    own,
    ['我解锁的', '已解锁'],
    '/bus_oppor/my_unlock',
    { type: 2 },
  ],
  [
    'those, to be deleted',
    worker,
    '/pagesB/businessOptManage?type=1',
    ['查看号码'],
    '/bus_oppor/my_unlock',
    { type: 1 },
  ],
  [
    'who has read an opportunity',
    boss,
    '/pagesB/viewAndUnlock?id=3&type=1',
    [],
    '/bus_oppor/bus_oppor_user_list',
    { id: 3, type: '1' },
  ],
])

testRoads([
  ['an opportunity that is closed', boss, opportunity(4), ['关闭商机'], ['重新发布', '删除']],
  ['an opportunity that is published again', boss, opportunity(7), ['重新发布'], ['关闭商机']],
  ['an opportunity that has ended', 14, opportunity(7), [], ['该商机已关闭'], ['查看联系方式']],
  ['a contact that is asked for', 14, opportunity(1), ['查看联系方式'], ['13800000003', '联系TA']],
  [
    'several opportunities that are deleted',
    boss,
    '/pagesB/businessOptManage?type=0',
    ['选择软件园二期内墙抹灰劳务', '删除', '确定'],
    ['删除成功'],
    ['软件园二期内墙抹灰劳务'],
  ],
])

testForms([
  [
    'an opportunity that is changed',
    boss,
    '/pagesB/fbBusinessOpt?id=3',
    [{ 联系人: '陈经理' }, '是否设置商机收费', '保存'],
    '/bus_oppor/edit',
    { id: '3', contact_person: '陈经理', is_fee: '0', draft_flag: 0 },
  ],
  [
    'a draft that is kept',
    boss,
    '/pagesEquipment/caoGaoXiang',
    ['商机', '集美新城三期模板支设劳务', { 联系人: '陈经理' }, '保存'],
    '/bus_oppor/add',
    { contact_person: '陈经理', draft_flag: 1, cg_id: 1 },
  ],
])
