/*
 * Plays a user's taps on the pages for business opportunities and compares what the app then asks
 * of the backend, or shows. Each table hands its rows to a helper from `./app`: a title, the user,
 * the page, the steps, then the address and parameters expected, or the words that should and
 * shouldn't appear. A string among the steps is something to tap; an object maps a field's label
 * to what is typed there. Ids and titles must match records of the test backend, so a change there
 * has to be followed here.
 */
import { boss, worker } from '../../backend/testing'
import { testForms, testLeaving, testRequests, testRoads } from './app'

const home = '/pagesB/index'
const own = '/pagesB/my/index'
/**
 * Ends in 0 for released opportunities and 1 for unlocked ones, and deleting goes to a different
 * address for each. For the unlocked one id 11 is sent, though an opportunity of the same title is
 * opened with id 1.
 */
const manage = '/pagesB/businessOptManage?type='
const opportunity = (id: number) => `/pagesB/businessDetail?id=${id}`
const form = '/pagesB/fbBusinessOpt?id=3'
/**
 * Two taps that lead from the page of drafts into one draft: its kind, then its title. It is
 * spread in front of the steps that follow.
 */
const draft = ['商机', '集美新城三期模板支设劳务']

// Whether a value is a number or a string matters here: an id taken from a page's address stays a
// string. The row with both a trade and a city shows that filters add up: after 厦门,
// `project_type_id: 4` must still be sent beside `city_id: 1146`.
testRequests([
  ['opportunities by a word', worker, home, [{ 发现商机: '外墙' }, '搜索'], '/bus_oppor/list', { keyword: '外墙' }],
  ['opportunities of a city', worker, home, ['项目类型', '交通工程', '全国', '厦门'], '/bus_oppor/list', { city_id: 1146, project_type_id: 4 }],
  ['opportunities by what is built', worker, home, ['项目类型', '交通工程'], '/bus_oppor/list', { project_type_id: 4 }],
  ['opportunities by their budget', worker, home, ['预算', '50-100万元'], '/bus_oppor/list', { pre_selection_id: 3 }],
  ['the nearest opportunities', worker, home, ['智能排序', '距离优先'], '/bus_oppor/list', { order: 2 }],
  ['opportunities of a kind', worker, home, ['劳务分包'], '/bus_oppor/list', { bo_id: '2' }],
  ['own opportunities with a fee', boss, own, ['加密商机'], '/bus_oppor/my_release', { type: 1 }],
  ['opportunities that were unlocked', worker, own, ['我解锁的', '已解锁'], '/bus_oppor/my_unlock', { type: 2 }],
  ['one of those', worker, own, ['我解锁的', '集美软件园三期外墙保温分包'], '/bus_oppor/detail', { id: '1' }],
  ['those, to be deleted', worker, own, ['我解锁的', '管理', '查看号码'], '/bus_oppor/my_unlock', { type: 1 }],
  ['who has read an opportunity', boss, '/pagesB/viewAndUnlock?id=3&type=1', [], '/bus_oppor/bus_oppor_user_list', { id: 3, type: '1' }],
  ['what people must have proved', boss, form, ['资质要求'], '/bus_oppor/qualification_config', { type: 2 }],
  ['an opportunity of the list', worker, home, ['集美软件园三期外墙保温分包'], '/bus_oppor/detail', { id: '1' }],
])

// The last list holds words that must be absent. A visitor to a closed opportunity may not be
// offered its contact, and a deleted title has to vanish from the list.
testRoads([
  ['an own opportunity', boss, opportunity(4), [], ['修改', '关闭商机', '未发布到圈子'], ['查看联系方式']],
  ['one that has ended', 14, opportunity(7), [], ['该商机已关闭'], ['查看联系方式']],
  ['the list after one was deleted', boss, own, ['五缘湾商业中心空调安装', '删除', '确定'], ['我发布的'], ['五缘湾商业中心空调安装']],
])

// A budget is either an amount or a range, and choosing one empties the other. Typing 80 and then
// tapping 50-100万元 sends an empty `project_budget` with `pre_selection_id: 3`; the other order
// sends '80' with an empty `pre_selection_id`.
testForms([
  ['an opportunity that is closed', boss, opportunity(4), ['关闭商机'], '/bus_oppor/edit_release_type', { id: '4', is_release: 2 }, '重新发布'],
  ['one that is published again', boss, opportunity(7), ['重新发布'], '/bus_oppor/edit_release_type', { id: '7', is_release: 1 }, '关闭商机'],
  ['one that is deleted', boss, opportunity(7), [['删除', '确定']], '/bus_oppor/delete', { id: '7' }, '删除成功'],
  ['several that are deleted', boss, `${manage}0`, ['选择软件园二期内墙抹灰劳务', ['删除', '确定']], '/bus_oppor/delete', { id: '4' }, '删除成功'],
  [
    'unlocked ones that are deleted',
    worker,
    `${manage}1`,
    ['选择集美软件园三期外墙保温分包', ['删除', '确定']],
    '/bus_oppor/delete_my_unlock',
    { id: '11' },
    '删除成功',
  ],
  ['a contact that is asked for', 14, opportunity(1), ['查看联系方式'], '/tool/get_bus_oppor_mobile', { list_id: '1' }, '13800000003'],
  [
    'an opportunity that is shared',
    boss,
    '/pagesB/xuanZeQuanZi?type=share&shardId=3',
    ['选择厦门钢筋木工兄弟圈', '确定'],
    '/tool/share_to_gyq',
    { list_id: '3', gyq_ids: '1' },
    '分享成功',
  ],
  [
    'an opportunity that is changed',
    boss,
    form,
    [{ 联系人: '陈经理' }, '是否设置商机收费', '保存'],
    '/bus_oppor/edit',
    {
      id: '3',
      contact_person: '陈经理',
      is_fee: '0',
      draft_flag: 0,
      qualification: '400112,400510',
      pre_selection_id: 4,
    },
    '保证金200元',
  ],
  [
    'a range as its budget',
    boss,
    form,
    ['项目预算', { 请输入金额: '80' }, '50-100万元', '确定', '保存'],
    '/bus_oppor/edit',
    { project_budget_type: '1', project_budget: '', pre_selection_id: 3 },
  ],
  [
    'an amount after a range',
    boss,
    form,
    ['项目预算', '50-100万元', { 请输入金额: '80' }, '万元', '确定', '保存'],
    '/bus_oppor/edit',
    { project_budget_type: '0', project_budget: '80', project_budget_unit: '1', pre_selection_id: '' },
  ],
  ['a longer text', boss, form, ['项目描述', { '': '构件已到场。' }, '保存', '保存'], '/bus_oppor/edit', { content: '构件已到场。' }],
  [
    'a draft that is kept',
    boss,
    '/pagesEquipment/caoGaoXiang',
    [...draft, { 联系人: '陈经理' }, '保存'],
    '/bus_oppor/add',
    { contact_person: '陈经理', draft_flag: 1, cg_id: 1 },
    '去查看',
  ],
  ['a draft that is published', boss, '/pagesEquipment/caoGaoXiang', [...draft, '立即发布'], '/bus_oppor/add', { draft_flag: 0, cg_id: 1 }],
])

testLeaving([['an opportunity', boss, form, { 联系人: '陈经理' }]])
