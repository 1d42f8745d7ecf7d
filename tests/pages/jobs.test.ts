import { boss } from '../../backend/testing'
import { testForms, testRequests } from './app'

testRequests([
  [
    "a boss's people who work",
    boss,
    '/pagesM/renYuanGuanLi',
    ['工作中'],
    '/my/personnel_management',
    { job_state: 2 },
  ],
])

const describe = (words: string) => ['职位详情', { '': words }, '保存']
const choosePlace = (place: string) => ['工作地址', place, '确定']

testForms([
  [
    'a new job',
    boss,
    '/pagesQ/faBuZhiWei',
    [
      ...['兼职/零工', '招聘职位', '爬模工', '确定'],
      ...describe('爬模架体安装'),
      ...choosePlace('中山路步行街'),
      '发布',
    ],
    '/zp/release',
    { content: '爬模架体安装' },
  ],
])
