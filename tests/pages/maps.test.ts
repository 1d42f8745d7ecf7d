/*
 * Covers the map pages for machines, repairers, circles and people. Such a page asks twice for the
 * same search, once for the list and once for the points on the map, so several searches appear in
 * two rows that differ in the endpoint. The remaining rows open a card and act from it.
 */
import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const at = 'latitude=24.48&longitude=118.09'
const machines = `/pagesEquipment/device-map/index?${at}`
const repairers = `/pagesMaintenance/fjMap?${at}`
/**
 * The circle and people maps take lat and lng, unlike the other two, which take latitude and
 * longitude. The type=3 given here is expected back as the string '3'.
 */
const circles = '/pagesMyCircle/circleMap?lat=24.48&lng=118.09&type=3'
const people = '/gyq/gd-map/index?lat=24.48&lng=118.09'
/**
 * Numbers, although the addresses hold text: these pages are expected to convert the coordinates
 * before they send them.
 */
const here = { latitude: 24.48, longitude: 118.09 }
/**
 * The title of machine 5. Tapping it opens the card, and the rows for calling, keeping and
 * reserving rely on that id.
 */
const lift = '曲臂高空车 16米 日租月租'

// 返回列表 has to come before the second machine can be chosen, and its details must then ask for id
// 8, not for the machine whose card was open first.
testRequests([
  ['machines', worker, machines, [{ 搜索设备: '吊车' }, '搜索'], '/device/get_nearby_equipment_list', { keyword: '吊车', ...here }],
  ['machines on the map', worker, machines, [{ 搜索设备: '吊车' }, '搜索'], '/device/get_nearby_equipment_map', { keyword: '吊车', ...here }],
  ['repairers', worker, repairers, [{ 搜索用户: '水生' }, '搜索'], '/weixiu/get_list', { keyword: '水生', order: 'fj', ...here }],
  ['repairers on the map', worker, repairers, [{ 搜索用户: '水生' }, '搜索'], '/weixiu/weixiu_nearby_map', { keyword: '水生' }],
  ['circles', worker, circles, [{ 搜索圈子名称: '木工' }, '搜索'], '/gyq/gyq_list', { keyword: '木工', type: '3', ks_type: 'fj' }],
  ['circles on the map', worker, circles, [{ 搜索圈子名称: '木工' }, '搜索'], '/gyq/getConnectionsMapList', { keyword: '木工', type: '3' }],
  ['people', worker, people, [{ 搜索用户: '陈' }, '搜索', '角色', 'BOSS'], '/my/getConnectionsAddressList', { keyword: '陈', role: '1', ...here }],
  ['people on the map', worker, people, ['性别', '男'], '/my/getConnectionsMapList', { sex: '1' }],
  ['another machine on its card', worker, machines, [lift, '返回列表', '3吨电动叉车出租', '查看详情'], '/device/detail', { id: '8' }],
  ['a call for a machine', worker, machines, [lift, '联系TA', '确定'], '/tool/get_mobile', { list_id: 5, list_type: 'sb' }],
  ['a call to a repairer on his card', boss, repairers, ['王姐液压', '联系TA', '确定'], '/tool/get_mobile', { list_type: 'wxh' }],
  ['a call to a repairer of the list', boss, repairers, ['联系TA', '确定'], '/tool/get_mobile', { list_type: 'wxh' }],
  ['a greeting', worker, people, ['打招呼', '确定'], '/tool/get_same_role_chat', { is_pay: 1 }],
])

// A repairer with one service could be invited at once; 王姐液压 has several, so 邀请接单 leads to a
// choice among them.
testRoads([
  ['one’s own machine on its card', boss, machines, [lift], ['查看详情'], ['立即预订']],
  ['a repairer on his card', boss, repairers, ['王姐液压'], ['邀请接单', '联系TA']],
  ['a repairer with several services', boss, repairers, ['王姐液压', '邀请接单'], ['全部服务', '现场压油管']],
])

testForms([
  ['a machine that is kept', worker, machines, [lift, '收藏'], '/tool/join_collection', { list_id: 5, list_type: 'sb' }, '已收藏'],
  ['a machine that is reserved', worker, machines, [lift, '立即预订'], '/device/reservation', { id: 5 }, '已预订'],
])
