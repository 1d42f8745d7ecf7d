import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const home = '/pagesEquipment/saleEquipment?latitude=24.48&longitude=118.09'
const here = { latitude: '24.48', longitude: '118.09' }
const own = '/pagesEquipment/eManagFabu'
const trades = `${own}?pageType=1`
const machine = (id: number) => `/pagesEquipment/equipmentDetails?id=${id}`
const trade = (id: number) => `/pagesEquipment/eTraderReserved?order_people_id=${id}`

testRequests([
  [
    'machines by their names',
    worker,
    home,
    [{ 搜索设备名称: '小松' }, '搜索'],
    '/device/get_list',
    { keyword: '小松' },
  ],
  [
    'machines nearby',
    worker,
    home,
    [{ 搜索设备名称: '小松' }, '附近', '搜索', '5KM'],
    '/device/get_nearby_equipment_list',
    { ...here, keyword: '小松', range: 5 },
  ],
  ['machines for rent', worker, home, ['设备出租'], '/device/get_list', { type: '2' }],
  [
    'wanted machines of a city',
    worker,
    '/pagesEquipment/more/index?currentBehavior=3',
    ['全国', '厦门'],
    '/device/get_list',
    { type: '3', city_id: 1146 },
  ],
  [
    'recommended machines',
    worker,
    '/pagesEquipment/more/index',
    ['求租', '最新', '推荐'],
    '/device/get_list',
    { type: '4', sort: 'tj' },
  ],
  [
    'machines of a kind',
    worker,
    '/pagesEquipment/more/index',
    ['设备类型', '挖掘机'],
    '/device/get_list',
    { type: '1', keyword: '挖掘机' },
  ],
  [
    'rentals by their names',
    worker,
    '/pagesEquipment/rentalEquipment',
    [{ 搜索你感兴趣的内容: '吊车' }],
    '/device/get_list',
    { type: '2', keyword: '吊车' },
  ],
  ['own machines of a kind', boss, own, ['出租'], '/device/my_release', { type: 2 }],
  [
    'own machines of a kind, to be deleted',
    boss,
    '/pagesEquipment/eManagement',
    ['求租'],
    '/device/my_release',
    { type: 4 },
  ],
  ['what was bought', boss, own, ['交易记录', '我买入的'], '/device/trade_list', { trade_type: 2 }],
  [
    'drafts of questions',
    worker,
    '/pagesEquipment/caoGaoXiang',
    ['问答'],
    '/dxbox/get_list',
    { type: 'gyqTw' },
  ],
])

testRoads([
  ['a machine that is reserved', worker, machine(4), ['立即预订'], ['已预订']],
  ['a wanted machine that is offered', worker, machine(16), ['我要交易'], ['已申请交易']],
  ['a machine that is taken off the shelf', boss, machine(4), ['下架'], ['操作成功'], ['立即预订']],
  ['one of a list that is taken off the shelf', boss, own, ['下架'], ['上架', '已下架']],
  ['a machine that is deleted', boss, own, ['删除', '确定'], ['删除成功'], ['柳工50装载机']],
  [
    'several machines that are deleted',
    boss,
    '/pagesEquipment/eManagement',
    ['选择柳工50装载机 换新机急出', '删除', '确定'],
    ['删除成功'],
    ['柳工50装载机'],
  ],
  ['a trade that its owner agrees to', boss, trade(10000003), ['同意交易'], ['立即支付']],
  ['a trade that its buyer ends', boss, trade(10000010), ['确认收货'], ['交易成功', '去评价']],
  ['a trade that is cancelled', boss, trade(10000013), ['取消交易'], ['交易已取消']],
  ['a trade that is deleted', boss, trades, ['删除订单', '确定'], ['删除成功']],
])

testForms([
  [
    'a machine that is changed',
    boss,
    '/pagesEquipment/publish/index?status=2&id=4',
    [{ 标题: '柳工铲车', 出售价格: '180000' }, '是否收介绍费', '确认修改'],
    '/device/edit',
    { id: 4, title: '柳工铲车', price: '180000', is_fee: 0, type: '1' },
  ],
])
