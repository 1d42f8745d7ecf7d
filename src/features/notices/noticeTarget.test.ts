/*
 * Runs `noticeTarget` on a base record in which each row replaces only the fields it is about. The
 * base is a `pay_service` notice with an empty `expansion` and no `boss_view`, which by itself
 * leads to the order's page. The role of a row is that of the reader and becomes the `forBoss`
 * flag.
 */
import { BOSS, WORKER, type ServiceNotice, type Role } from '@contract'
import { expect, test } from 'vitest'
import { noticeTarget } from './noticeTarget'

const order = { page_home: '/pagesCommon/orderOver', business_id: 7 }
/**
 * `business_id` 7 is expected under both names.
 */
const link = '/pagesCommon/orderOver?order_people_id=7&cancel_id=7'

// The handover page depends on the role that is needed: a worker who opens something for a boss
// gets handoverNiuRen, a boss who opens something for a worker gets handoverBoss.
test.each<[string, Partial<ServiceNotice>, Role, string | undefined]>([
  [
    'an event before its kind',
    { type: 'equipment_reservation_notice' },
    BOSS,
    '/pagesEquipment/eManagFabu?pageType=1',
  ],
  ['money to the log', { expansion: 'money' }, WORKER, '/pagesIntegral/balanceMingXi'],
  ['money to the log, told in a list', { expansion: [{ id: 1 }] }, BOSS, '/pagesIntegral/balanceMingXi'],
  ['a payment for this role', { jump_info: { ...order, boss_view: 1 } }, BOSS, link],
  [
    'a payment for the other role',
    { jump_info: { ...order, boss_view: 1 } },
    WORKER,
    '/pagesM/handoverNiuRen',
  ],
  ['a payment for both', { expansion: [], jump_info: { ...order, boss_view: 0 } }, WORKER, link],
  [
    'a payment for a role in words',
    { jump_info: { ...order, boss_view: '2' } },
    BOSS,
    '/pagesM/handoverBoss',
  ],
  ['recruitment for a boss', { service_notification_type: 'zp_service' }, BOSS, link],
  ['recruitment for a worker', { service_notification_type: 'zp_service' }, WORKER, '/pagesM/handoverNiuRen'],
  ['job seeking for a boss', { service_notification_type: 'qz_service' }, BOSS, '/pagesM/handoverBoss'],
  ['other news nowhere', { service_notification_type: 'sb_service' }, BOSS, undefined],
])('leads %s', (_name, notice, role, page) => {
  // `notice` is spread last so that a row wins. It replaces `jump_info` as a whole, which is why
  // rows with a `boss_view` spread `order` again.
  const record: ServiceNotice = {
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
  expect(noticeTarget(record, role === BOSS)).toBe(page)
})
