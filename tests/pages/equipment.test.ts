/*
 * Covers machines for sale and rent, from finding one through publishing and editing it to the
 * trade that follows. The request rows check which list endpoint a filter leads to, the road rows
 * what a seller and a buyer may do at a given stage of a trade, and the form rows what is sent
 * when one of them acts. Trades are opened by their order number, so the stage that a row needs
 * comes from the stored order and not from earlier rows. The boss sells in some of these orders
 * and buys in others.
 */
import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { testForms, testLeaving, testRequests, testRoads } from './app'

const home = '/pagesEquipment/saleEquipment?latitude=24.48&longitude=118.09'
/**
 * Strings, because the nearby request is expected to pass on the coordinates as they stand in the
 * address of home.
 */
const here = { latitude: '24.48', longitude: '118.09' }
/**
 * The number in the address is the type that the page begins with: the city row leaves it alone
 * and expects type '3', and tapping 求租 changes it to '4'.
 */
const more = '/pagesEquipment/more/index?currentBehavior=3'
const rentals = '/pagesEquipment/rentalEquipment'
const own = '/pagesEquipment/eManagFabu'
/**
 * The same page as own, opened at the trade records instead of the published machines.
 */
const trades = `${own}?pageType=1`
const drafts = '/pagesEquipment/caoGaoXiang'
const machine = (id: number) => `/pagesEquipment/equipmentDetails?id=${id}`
/**
 * With status=2 and an id the publishing page edits a machine and posts to /device/edit. Opened
 * without them, as in the last form row, it posts to /device/release.
 */
const listing = (id: number) => `/pagesEquipment/publish/index?status=2&id=${id}`
/**
 * The number is order_people_id. Agreeing and confirming receipt expect it as device_order with SB
 * in front, so 10000003 becomes 'SB10000003', while cancelling and deleting send the bare number.
 */
const trade = (id: number) => `/pagesEquipment/eTraderReserved?order_people_id=${id}`

// Choosing 附近 moves the search from /device/get_list to the nearby endpoint, and 5KM arrives there
// as range 5. The kind of listing is a string in the public lists but a number among one's own:
// 设备出租 gives '2' on the home page and 出租 gives 2 in my_release.
testRequests([
  ['machines by their names', worker, home, [{ 搜索设备名称: '小松' }, '搜索'], '/device/get_list', { keyword: '小松' }],
  [
    'machines nearby',
    worker,
    home,
    [{ 搜索设备名称: '小松' }, '附近', '搜索', '5KM'],
    '/device/get_nearby_equipment_list',
    { ...here, keyword: '小松', range: 5 },
  ],
  ['machines for rent', worker, home, ['设备出租'], '/device/get_list', { type: '2' }],
  ['wanted machines of a city', worker, more, ['全国', '厦门'], '/device/get_list', { type: '3', city_id: 1146 }],
  [
    'recommended machines',
    worker,
    more,
    [{ 搜索设备名称: '小松' }, '搜索', { 搜索设备名称: '' }, '求租', '最新', '推荐'],
    '/device/get_list',
    { type: '4', sort: 'tj', keyword: '' },
  ],
  ['machines of a kind', worker, more, ['设备类型', '挖掘机'], '/device/get_list', { keyword: '挖掘机' }],
  ['rentals by their names', worker, rentals, [{ 搜索你感兴趣的内容: '吊车' }], '/device/get_list', { type: '2', keyword: '吊车' }],
  ['own machines of a kind', boss, own, ['出租'], '/device/my_release', { type: 2 }],
  ['own machines, to be deleted', boss, own, ['管理', '求租'], '/device/my_release', { type: 4 }],
  ['what was bought', boss, own, ['交易记录', '我买入的'], '/device/trade_list', { trade_type: 2 }],
  ['drafts of questions', worker, drafts, ['问答'], '/dxbox/get_list', { type: 'gyqTw' }],
  ['wanted rentals', worker, more, ['求租'], '/device/get_list', { type: '4' }],
  ['a call for a machine', worker, machine(4), ['联系TA', '确定'], '/tool/get_mobile', { list_id: 4, list_type: 'sb' }],
  ['a machine of the list', worker, home, ['25吨汽车吊出租 带司机'], '/device/detail', { id: '2' }],
])

// Some orders are opened from both sides. In 10000003 the owner may agree while user 8 only waits
// or cancels; in 10000004 the boss has to pay while user 10 waits for it. The lists of absent
// texts make sure that neither side is offered the other's step.
testRoads([
  ['an own machine', boss, machine(4), [], ['删除', '编辑', '下架', '交易时需支付'], ['立即预订', '联系TA']],
  ['somebody’s machine', worker, machine(4), [], ['立即预订', '联系TA', '交易成功后可获得'], ['编辑', '下架']],
  ['a change in the list', boss, own, ['编辑', { 标题: '柳工铲车' }, '确认修改'], ['我的发布', '柳工铲车']],
  ['a draft that is opened', worker, drafts, ['问答', '冬天焊接要不要预热'], ['关联圈子', '冬天焊接要不要预热'], ['此刻想和大家分享什么']],
  ['a draft that was published', worker, drafts, ['问答', '冬天焊接要不要预热', '发布'], ['草稿箱'], ['冬天焊接要不要预热']],
  ['an asked owner', boss, trade(10000003), [], ['同意交易', '取消交易'], ['确认收货', '立即支付']],
  ['whoever has asked', 8, trade(10000003), [], ['取消交易', '等待卖家同意'], ['确认收货']],
  ['an owner who has to pay', boss, trade(10000004), [], ['立即支付'], ['确认收货', '同意交易']],
  ['a buyer who waits for that', 10, trade(10000004), [], ['等待卖家支付'], ['立即支付', '确认收货']],
  ['a buyer who gets the machine', boss, trade(10000010), [], ['确认收货'], ['立即支付', '去评价']],
  ['a buyer who has it', boss, trade(10000012), [], ['去评价'], ['确认收货', '取消交易']],
  ['a seller whose machine is gone', boss, trade(10000006), [], ['交易成功'], ['去评价', '取消交易']],
])

// One tap on 是否收介绍费 turns the fee of machine 4 off, hence is_fee 0. A status that was never chosen
// is still sent, with null as its value, next to the one that was. Deleting from the list sends
// ids as the number 4, but the page for several sends the string '4'. The new machine accepts any
// string as its image, since the name of an upload isn't fixed, but there must be exactly one.
testForms([
  [
    'a machine that is changed',
    boss,
    listing(4),
    [{ 标题: '柳工铲车', 出售价格: '180000' }, '是否收介绍费', '确认修改'],
    '/device/edit',
    { id: 4, title: '柳工铲车', price: '180000', price_unit: '0', is_fee: 0, type: '1' },
  ],
  [
    'a rent by the day',
    boss,
    listing(5),
    ['元 / 天', '元 / 月', '确认修改'],
    '/device/edit',
    {
      id: 5,
      price_unit: 2,
      type: '2',
      is_fee: 0,
      device_status_config: [
        { key: 'cs_status', value: '九成新', name: '成色' },
        { key: 'gn_status', value: null, name: '功能状态' },
      ],
    },
  ],
  ['a machine that is reserved', worker, machine(4), ['立即预订'], '/device/reservation', { id: 4 }, '已预订'],
  ['a wanted machine that is offered', worker, machine(16), ['我要交易'], '/device/want_to_trade', { id: 16 }, '已申请交易'],
  ['a machine that is taken off', boss, machine(4), ['下架'], '/device/edit_release_status', { id: '4', is_release: 0 }, '操作成功'],
  ['one of a list that is taken off', boss, own, ['下架'], '/device/edit_release_status', { id: 4, is_release: 0 }, '操作成功'],
  ['one that is deleted', boss, own, [['删除', '确定']], '/device/delete', { ids: 4 }, '删除成功'],
  [
    'several that are deleted',
    boss,
    '/pagesEquipment/eManagement',
    ['选择柳工50装载机 换新机急出', ['删除', '确定']],
    '/device/delete',
    { ids: '4' },
    '删除成功',
  ],
  ['a draft that is deleted', worker, drafts, [['删除', '确定']], '/dxbox/del_box', { box_id: 3 }, '删除成功'],
  ['an owner who agrees', boss, trade(10000003), ['同意交易'], '/device/agree_order', { device_order: 'SB10000003' }, '立即支付'],
  ['a buyer who has got it', boss, trade(10000010), ['确认收货'], '/device/confirm_receipt_of_goods', { device_order: 'SB10000010' }, '去评价'],
  ['a trade that is cancelled', boss, trade(10000013), ['取消交易'], '/device/manual_cancellation', { order_people_id: 10000013 }, '交易已取消'],
  ['a trade that is deleted', boss, trades, [['删除订单', '确定']], '/device/order_del', { order_people_id: 10000007 }, '删除成功'],
  [
    'a new machine for rent',
    worker,
    '/pagesEquipment/publish/index',
    [
      '设备出售',
      '设备出租',
      { 标题: '叉车出租', 描述: '车况好' },
      '添加图片',
      '设备地址',
      '中山路步行街',
      '确定',
      '设备类型',
      '挖掘机',
      { 租赁价格: '300' },
      '立即发布',
    ],
    '/device/release',
    {
      id: '',
      type: '2',
      title: '叉车出租',
      content: '车况好',
      price: '300',
      price_unit: 2,
      is_fee: 0,
      imgs: [expect.any(String)],
      position_name: '中山路步行街',
    },
    '发布成功',
  ],
])

// Machine 4 gets a new title and no 确认修改, so there is an unsaved edit when the form is left.
testLeaving([['a machine', boss, listing(4), { 标题: '柳工铲车' }]])
