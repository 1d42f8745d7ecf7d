import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const home = '/pagesMaintenance/index?latitude=24.48&longitude=118.09'
const own = '/pagesMaintenance/mTenanceFabu'
const orders = '/pagesMaintenance/weixiuRecording'
const service = (id: number) => `/pagesMaintenance/weixiuServeDetails?id=${id}`

testRequests([
  [
    'who repairs what is searched',
    boss,
    home,
    [{ 搜索你感兴趣的内容: '吊车' }, '搜索'],
    '/weixiu/get_list',
    { keyword: '吊车', order: 'rm' },
  ],
  ['who is recommended', boss, home, ['推荐'], '/weixiu/get_list', { order: 'tj', range: '' }],
  [
    'who is near',
    boss,
    home,
    ['附近', '5KM'],
    '/weixiu/get_list',
    { order: 'fj', range: 5, latitude: '24.48' },
  ],
  [
    'who comes to a district',
    boss,
    home,
    ['选择区域', '厦门', '集美区', '确定'],
    '/weixiu/get_list',
    { city_id: 1146, district_county_id: '1150' },
  ],
  ['who repairs a machine', boss, home, ['设备类型', '挖掘机'], '/weixiu/get_list', { keyword: '挖掘机' }],
  ['own services that are closed', worker, own, ['已关闭'], '/weixiu/my_release_list', { ptype: 2 }],
  [
    'own services on offer, to be deleted',
    worker,
    '/pagesMaintenance/fManagement',
    ['上架中'],
    '/weixiu/my_release_list',
    { ptype: 1 },
  ],
  [
    'orders in service',
    worker,
    orders,
    ['预定我的', '进行中'],
    '/weixiu/weixiu_record',
    { type: 2, weixiu_type: 2 },
  ],
  [
    'bad ratings',
    boss,
    '/pagesMaintenance/allWXAssess?userId=1&itemId=1',
    ['差评'],
    '/weixiu/detail_get_evaluation_list',
    { wx_id: '1', type: 1 },
  ],
])

testRoads([
  ['a provider is invited', boss, service(1002), ['邀请接单'], ['已邀请']],
  ['a provider agrees', worker, `${orders}?pageType=2&index=1`, ['同意接单'], ['已同意接单']],
  ['a provider refuses', worker, `${orders}?pageType=2&index=1`, ['拒绝接单'], ['已拒绝接单']],
  ['a customer cancels', boss, `${orders}?index=1`, ['取消交易'], ['已取消交易'], ['同意接单']],
  ['an order is deleted', boss, `${orders}?index=4`, ['删除订单', '确定'], ['删除成功']],
  ['a service is closed', worker, service(1004), ['关闭服务'], ['重新发布', '操作成功']],
  ['one of a list is closed', worker, own, ['关闭服务'], ['操作成功']],
  ['a service is deleted', worker, own, ['删除', '确定'], ['删除成功']],
])

testForms([
  [
    'a service that is changed',
    worker,
    '/pagesMaintenance/fbMaintenanceService?id=1004',
    [{ 服务标题: '叉车大修' }, '确认修改'],
    '/weixiu/edit',
    { id: 1004, name: '叉车大修' },
  ],
  [
    'a service that becomes a draft',
    worker,
    '/pagesMaintenance/fbMaintenanceService?id=1004',
    [{ 服务标题: '叉车大修' }, '存草稿'],
    '/weixiu/edit',
    { release_type: 2 },
  ],
  [
    'a home page',
    worker,
    '/pagesMaintenance/weixiuHomeMsg',
    [{ 专业擅长: '专修叉车' }, '服务区域设置', '保存'],
    '/weixiu/operation_home_page_info',
    { desc: '专修叉车', automatic_setup: 0 },
  ],
])
