/*
 * Covers repair services: finding a provider, inviting him, and working through the order until it
 * is finished, cancelled or deleted. An order is looked at from two sides, by the customer who
 * asked and by the provider who was invited, and the road rows check that each gets only his own
 * actions. The form rows then check what these actions send, and how services, certificates and
 * the provider's home page are saved.
 */
import { boss, worker } from '../../backend/testing'
import { testForms, testLeaving, testRequests, testRoads } from './app'

const home = '/pagesMaintenance/index?latitude=24.48&longitude=118.09'
const own = '/pagesMaintenance/mTenanceFabu'
/**
 * The customer's side of the repair orders. Rows append the number of a tab: 1 for those still
 * waiting, 3 for finished ones and 4 for the one that gets deleted.
 */
const asked = '/pagesMaintenance/weixiuRecording?pageType=1&index='
/**
 * The provider's side, with the tabs numbered in the same way: 1 holds invitations to answer and 2
 * the orders in service.
 */
const orders = '/pagesMaintenance/weixiuRecording?pageType=2&index='
const service = (id: number) => `/pagesMaintenance/weixiuServeDetails?id=${id}`
/**
 * The id makes the page edit service 1004 and post to /weixiu/edit. The row for a new service
 * opens the same page without it and expects /weixiu/add.
 */
const form = '/pagesMaintenance/fbMaintenanceService?id=1004'

// The tabs decide the order: 附近 sends 'fj' and 推荐 sends 'tj'. For a district both codes go out,
// the city as the number 1146 and the district as the string '1150'. Calls tell a provider from a
// single service by list_type: 'wxh' goes with provider 1 and 'wx' with service 1002.
testRequests([
  ['who repairs what is searched', boss, home, [{ 搜索你感兴趣的内容: '吊车' }, '搜索'], '/weixiu/get_list', { keyword: '吊车', order: 'rm' }],
  ['who is recommended', boss, home, ['附近', '5KM', '推荐'], '/weixiu/get_list', { order: 'tj', range: '' }],
  ['who is near', boss, home, ['附近', '5KM'], '/weixiu/get_list', { order: 'fj', range: 5, latitude: '24.48' }],
  ['who comes to a district', boss, home, ['选择区域', '厦门', '集美区', '确定'], '/weixiu/get_list', { city_id: 1146, district_county_id: '1150' }],
  ['who comes to any', boss, home, ['选择区域', '厦门', '集美区', '确定', '查看全国'], '/weixiu/get_list', { city_id: '', district_county_id: '' }],
  ['who repairs a machine', boss, home, ['设备类型', '挖掘机'], '/weixiu/get_list', { keyword: '挖掘机' }],
  ['own services that are closed', worker, own, ['已关闭'], '/weixiu/my_release_list', { ptype: 2 }],
  ['own services on offer', worker, own, ['管理', '上架中'], '/weixiu/my_release_list', { ptype: 1 }],
  ['what waits for the provider', worker, own, ['待我处理'], '/weixiu/weixiu_record', { type: 1, weixiu_type: 2 }],
  ['orders in service', worker, orders, ['进行中'], '/weixiu/weixiu_record', { type: 2, weixiu_type: 2 }],
  ['bad ratings', boss, '/pagesMaintenance/allWXAssess?userId=1&itemId=1', ['差评'], '/weixiu/detail_get_evaluation_list', { wx_id: '1', type: 1 }],
  ['a call to one of them', boss, home, ['联系TA'], '/tool/get_mobile', { list_id: 1, list_type: 'wxh' }],
  ['a call for a service', boss, service(1002), ['联系TA'], '/tool/get_mobile', { list_id: 1002, list_type: 'wx' }],
  ['a provider of the list', boss, home, ['水生机械维修'], '/weixiu/detail_v2', { wx_id: '1' }],
])

// The first and third rows show one stage from both sides: the provider can accept or refuse, the
// customer can only cancel. In the last row the accepted order must be gone from the waiting list
// while 高空车故障检修 is still there, which shows that the list was refreshed and not just emptied.
testRoads([
  ['an invited provider', worker, `${orders}1`, [], ['拒绝接单', '同意接单'], ['完成服务']],
  ['a provider at work', worker, `${orders}2`, ['叉车维修保养'], ['完成服务', '取消交易'], ['同意接单']],
  ['a customer who waits', boss, `${asked}1`, [], ['取消交易'], ['同意接单', '完成服务']],
  ['a customer whose machine is repaired', boss, `${asked}3`, ['叉车维修保养'], ['维修服务已完成', '去评价']],
  ['an own service', worker, service(1004), [], ['修改', '关闭服务'], ['联系TA', '收藏']],
  ['a change in the list', worker, own, ['修改', { 服务标题: '叉车大修' }, '确认修改'], ['我的维修', '叉车大修']],
  ['an own page', worker, '/pagesMaintenance/details?id=3', [], ['发布维修服务'], ['邀请接单', '联系TA']],
  ['an own certificate', worker, '/pagesUtils/weiXiuRenYuanRenZheng', ['工程机械维修工职业技能证书'], ['修改职业技能证书']],
  ['an order that was agreed to', worker, `${orders}1`, ['叉车维修保养', '同意接单'], ['预定我的', '高空车故障检修'], ['叉车维修保养']],
])

// Accepting, refusing and cancelling all act on order 20000136, so each of these rows needs it
// still waiting; the first two differ only in type, 1 or 2. The changed service types nothing but
// a title, yet price, days and area are expected as well, because an edit has to send the stored
// values along. The same holds for the grade and categories of certificate 3. For a new service
// the certificate is picked before 叉车, which goes out as 20053, one of that certificate's
// categories. 全天 becomes 00:00 to 23:59.
testForms([
  ['a provider who is invited', boss, service(1002), ['邀请接单'], '/weixiu/invitation_order', { id: '1002' }, '已邀请'],
  ['a provider who agrees', worker, `${orders}1`, ['同意接单'], '/weixiu/approval_process', { order_people_id: 20000136, type: 1 }, '已同意接单'],
  ['a provider who refuses', worker, `${orders}1`, ['拒绝接单'], '/weixiu/approval_process', { order_people_id: 20000136, type: 2 }, '已拒绝接单'],
  ['a customer who cancels', boss, `${asked}1`, ['取消交易'], '/weixiu/cancel_process', { order_people_id: 20000136 }, '已取消交易'],
  ['an order that is deleted', boss, `${asked}4`, [['删除订单', '确定']], '/weixiu/delete_process', { order_people_id: 20000150 }, '删除成功'],
  ['a service that is closed', worker, service(1004), ['关闭服务'], '/weixiu/edit_release_status', { id: '1004', is_release: 0 }, '重新发布'],
  ['one of a list that is closed', worker, own, ['关闭服务'], '/weixiu/edit_release_status', { id: 1005, is_release: 0 }, '操作成功'],
  ['a service that is deleted', worker, own, [['删除', '确定']], '/weixiu/delete', { ids: 1005 }, '删除成功'],
  [
    'a service that is changed',
    worker,
    form,
    [{ 服务标题: '叉车大修' }, '确认修改'],
    '/weixiu/edit',
    {
      id: 1004,
      name: '叉车大修',
      amount_unit: '1',
      amount: '180',
      business_date: '1,2,3,4,5,6,7',
      service_area_type: '1',
      release_type: 1,
    },
  ],
  ['a price to be agreed on', worker, form, ['元/次', '面议', '确认修改'], '/weixiu/edit', { amount_unit: '2' }],
  ['a service that is kept as a draft', worker, form, ['存草稿'], '/weixiu/edit', { release_type: 2 }],
  [
    'a home page',
    worker,
    '/pagesMaintenance/weixiuHomeMsg',
    [{ 专业擅长: '专修叉车' }, '服务区域设置', '保存'],
    '/weixiu/operation_home_page_info',
    { desc: '专修叉车', automatic_setup: 0 },
  ],
  [
    'a certificate',
    worker,
    '/pagesMaintenance/addCertificates?type=edit&id=3',
    [{ 证书名称: '叉车维修工' }, ['提交验证', '确定']],
    '/weixiu/edit_weixiu_auth',
    { id: 3, name: '叉车维修工', grade: 3, maintenance_categorys: '20053,20060,20061' },
  ],
  [
    'a new service',
    worker,
    '/pagesMaintenance/fbMaintenanceService',
    [{ 服务标题: '叉车大修', 维修业务介绍: '上门' }, '添加图片', '设备类型', '工程机械维修工职业技能证书', '叉车', '保存', { 请输入金额: '200' }, '立即发布'],
    '/weixiu/add',
    { name: '叉车大修', desc: '上门', amount: '200', amount_unit: '1', release_type: 1, work_id: '20053' },
  ],
  ['a deposit', 16, '/pagesCommon/myDeposit', ['缴押金'], '/order/weixiu_deposit_build_order', {}, '确认支付'],
  ['one of a provider’s services', boss, '/pagesMaintenance/details?id=4', ['邀请接单'], '/weixiu/invitation_order', { id: 1008 }, '已邀请'],
  [
    'other hours and another area',
    worker,
    '/pagesMaintenance/weixiuHomeMsg',
    ['服务时段', '全天', '确定', '服务区域', '全部', '确定', '保存'],
    '/weixiu/operation_home_page_info',
    {
      business_start_time: '00:00',
      business_end_time: '23:59',
      service_area_type: '2',
      service_district_county_city_ids: '',
    },
  ],
])

// Both forms are filled in but not saved: neither 确认修改 nor 保存 is among the values given.
testLeaving([
  ['a service', worker, form, { 服务标题: '叉车大修' }],
  ['a home page', worker, '/pagesMaintenance/weixiuHomeMsg', { 专业擅长: '专修叉车' }],
])
