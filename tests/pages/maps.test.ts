import { boss, worker } from '../../backend/testing'
import { testRequests, testRoads } from './app'

const at = 'latitude=24.48&longitude=118.09'
const machines = `/pagesEquipment/device-map/index?${at}`
const repairers = `/pagesMaintenance/fjMap?${at}`
const circles = '/pagesMyCircle/circleMap?lat=24.48&lng=118.09&type=3'
const people = '/gyq/gd-map/index?lat=24.48&lng=118.09'

testRequests([
  [
    'machines',
    worker,
    machines,
    [{ 搜索设备: '吊车' }, '搜索'],
    '/device/get_nearby_equipment_list',
    { keyword: '吊车', latitude: 24.48, longitude: 118.09 },
  ],
  [
    'machines on the map',
    worker,
    machines,
    [{ 搜索设备: '吊车' }, '搜索'],
    '/device/get_nearby_equipment_map',
    { keyword: '吊车', latitude: 24.48 },
  ],
  [
    'repairers',
    worker,
    repairers,
    [{ 搜索用户: '水生' }, '搜索'],
    '/weixiu/get_list',
    { keyword: '水生', order: 'fj', latitude: 24.48 },
  ],
  [
    'repairers on the map',
    worker,
    repairers,
    [{ 搜索用户: '水生' }, '搜索'],
    '/weixiu/weixiu_nearby_map',
    { keyword: '水生' },
  ],
  [
    'circles',
    worker,
    circles,
    [{ 搜索圈子名称: '木工' }, '搜索'],
    '/gyq/gyq_list',
    { keyword: '木工', type: '3', ks_type: 'fj' },
  ],
  [
    'circles on the map',
    worker,
    circles,
    [{ 搜索圈子名称: '木工' }, '搜索'],
    '/gyq/getConnectionsMapList',
    { keyword: '木工', type: '3' },
  ],
  [
    'people',
    worker,
    people,
    [{ 搜索用户: '陈' }, '搜索', '角色', 'BOSS'],
    '/my/getConnectionsAddressList',
    { keyword: '陈', role: '1', latitude: 24.48 },
  ],
  ['people on the map', worker, people, ['性别', '男'], '/my/getConnectionsMapList', { sex: '1' }],
])

testRoads([
  ['a machine on its card', worker, machines, ['曲臂高空车 16米 日租月租', '收藏'], ['已收藏', '立即预订']],
  ['one’s own machine on its card', boss, machines, ['曲臂高空车 16米 日租月租'], ['查看详情'], ['立即预订']],
  ['a repairer on his card', boss, repairers, ['彭师傅液压'], ['邀请接单']],
])
