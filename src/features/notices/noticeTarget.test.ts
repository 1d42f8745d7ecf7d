import type { NoticeRecord } from '@contract'
import { expect, test } from 'vitest'
import { noticeTarget } from './noticeTarget'

const order = { page_home: '/pagesCommon/orderOver', business_id: 7 }
const link = '/pagesCommon/orderOver?order_people_id=7&cancel_id=7'

test.each<[string, Partial<NoticeRecord>, 1 | 2, string | undefined]>([
  [
    'an event before its kind',
    { type: 'equipment_reservation_notice' },
    1,
    '/pagesEquipment/eManagFabu?pageType=1',
  ],
  ['money to the log', { expansion: 'money' }, 2, '/pagesIntegral/balanceMingXi'],
  ['a payment for this role', { jump_info: { ...order, boss_view: 1 } }, 1, link],
  ['a payment for the other role', { jump_info: { ...order, boss_view: 1 } }, 2, '/pagesM/handoverNiuRen'],
  ['a payment for both', { jump_info: { ...order, boss_view: 0 } }, 2, link],
  ['recruitment for a boss', { service_notification_type: 'zp_service' }, 1, link],
  ['recruitment for a worker', { service_notification_type: 'zp_service' }, 2, '/pagesM/handoverNiuRen'],
  ['job seeking for a boss', { service_notification_type: 'qz_service' }, 1, '/pagesM/handoverBoss'],
  ['other news nowhere', { service_notification_type: 'sb_service' }, 1, undefined],
])('leads %s', (_name, notice, role, page) => {
  const record: NoticeRecord = {
    id: 1,
    type: 'order',
    service_notification_type: 'pay_service',
    title: '',
    desc: '',
    created_at: '',
    is_read: 0,
    expansion: '',
    jump_info: order,
    ...notice,
  }
  expect(noticeTarget(record, role)).toBe(page)
})
