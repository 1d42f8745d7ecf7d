/*
 * Finds the address a service notice leads to through checks whose order matters. An event with
 * its own page comes first, then details of money, then the role the notice is meant for. A reader
 * in the other role gets a handover page; otherwise the page named in `jump_info` opens.
 */
import { BOSS, WORKER, type ServiceNotice } from '@contract'
import { handoverPages } from '@/features/account/handover'
import { toAddress } from '@/runtime/address'

/** Events that have a page of their own in the app. */
const eventPages: Partial<Record<string, string>> = {
  maintenance_request_order_confirmation_notice: '/pagesMaintenance/weixiuRecording?pageType=2&index=1',
  the_maintenance_deposit_has_been_successfully_paid: '/pagesCommon/myDeposit',
  maintenance_deposit_deduction_notice: '/pagesCommon/myDeposit',
  equipment_reservation_notice: '/pagesEquipment/eManagFabu?pageType=1',
}

const roles = { zp_service: BOSS, qz_service: WORKER } as const

/** The page that a service notice leads to; none for one that only tells something. */
export function noticeTarget(notice: ServiceNotice, forBoss: boolean): string | undefined {
  const { type, service_notification_type: service, expansion, jump_info } = notice
  const own = eventPages[type]
  if (own) return own
  // `expansion` can be a text or a list; `length` serves both, and '' or [] goes on to the order's
  // page.
  if (service === 'pay_service' && expansion?.length) return '/pagesIntegral/balanceMingXi'
  if (service !== 'pay_service' && service !== 'zp_service' && service !== 'qz_service') return
  const { page_home, business_id, boss_view } = jump_info ?? {}
  // `Number` makes '2' and 2 alike. A `boss_view` of 0, or a missing one, which gives NaN, matches
  // neither role, so both may open the page.
  const needed = service === 'pay_service' ? Number(boss_view) : roles[service]
  if (needed === BOSS && !forBoss) return handoverPages[BOSS]
  if (needed === WORKER && forBoss) return handoverPages[WORKER]
  return page_home && toAddress(page_home, { order_people_id: business_id, cancel_id: business_id })
}
