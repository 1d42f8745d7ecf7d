/*
 * Checks the lists of tenders, awards, projects and enterprises by their filters, and the parts of
 * an enterprise's page. All rows run as the boss and go to one helper, which compares the request
 * after the last step with the parameters given.
 */
import { getToday } from '@/tool'
import { boss } from '../../backend/testing'
import { testRequests } from './app'

/**
 * `pageId` becomes the `type` of the request: 1 lists tenders, and the row with 2 lists awards.
 */
const list = '/pagesInformation/zhaoCaiIndex?pageId=1'
const enterprises = '/pagesInformation/qiYeIndex'

// The pages for contractors and for clients ask the same address as the list of enterprises and
// differ in `enterprise_role`, 2 and 1; the agency filter sends 3. `sort: 1` runs from high to
// low, 2 the other way. The last week ends today, so `getToday` supplies the date instead of a
// fixed one.
testRequests([
  ['tenders by a word', boss, list, [{ '搜索关键词/企业': '宿舍' }, '搜索'], '/bidding_snail/list', { keyword: '宿舍', type: 1 }],
  ['tenders of a city', boss, list, ['全国', '厦门'], '/bidding_snail/list', { city_id: 1146 }],
  ['tenders of a business', boss, list, ['业务类型', '货物'], '/bidding_snail/list', { business_type: 2 }],
  ['tenders by their notices', boss, list, ['信息类型', '竞争性磋商'], '/bidding_snail/list', { info_type: 5 }],
  ['awards', boss, '/pagesInformation/zhaoCaiIndex?pageId=2', [], '/bidding_snail/list', { type: 2 }],
  ['the tenders that were paid for', boss, list, ['已解锁'], '/bidding_snail/unlock_list', { type: '1' }],
  [
    'projects by a word',
    boss,
    '/pagesInformation/projectIndex',
    [{ '搜索关键词/项目名称': '宿舍' }, '搜索'],
    '/bidding_snail/projectList',
    { keyword: '宿舍' },
  ],
  ['who builds most', boss, '/pagesInformation/contractor', ['智能排序', '中标次数从高到低'], '/bidding_snail/company_list', { enterprise_role: 2, sort: 1 }],
  ['who calls for most', boss, '/pagesInformation/partyA', ['智能排序', '招采次数从低到高'], '/bidding_snail/company_list', { enterprise_role: 1, sort: 2 }],
  ['enterprises by their role', boss, enterprises, ['企业角色', '代理机构'], '/bidding_snail/company_list', { enterprise_role: 3 }],
  [
    'what an enterprise was awarded',
    boss,
    '/pagesInformation/qiYeDetails?id=1',
    ['中标项目'],
    '/bidding_snail/company_project_list',
    { type: 2, company_id: '1' },
  ],
  ['the people of an enterprise', boss, '/pagesInformation/qiYeDetails?id=1', ['联系人'], '/bidding_snail/company_project_people_list', { company_id: '1' }],
  ['tenders of the last week', boss, list, ['最新发布', '近一周'], '/bidding_snail/list', { end_time: getToday() }],
  [
    'what one of them took part in',
    boss,
    '/pagesInformation/qiYeDetails?id=1',
    ['联系人', '陈晓岚'],
    '/bidding_snail/company_project_list',
    { company_id: 1, user_participate_id: 2 },
  ],
])
