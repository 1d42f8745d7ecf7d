// @vitest-environment node
import type { Api } from '@contract'
import { expect, test } from 'vitest'
import { canApply } from '../orders/cancellation'
import { boss, startBackend, worker } from '../testing'

/**
 * A union with one tuple for each path, so the compiler checks a body against its own path. The
 * last element is the user who asks; without it the request comes from a visitor.
 */
type Case = { [P in keyof Api]: [path: P, body: Api[P]['body'], as?: number] }[keyof Api]

/** Most answers are held against the contract by the way, in the tests of their subjects. These are asked nowhere else. */
test('what no other test asks for is answered as the contract has it', async () => {
  const { get, store } = await startBackend()
  // Makes a filter for rows of one user, used below to pick a posting that the boss owns.
  const own = (userId: number) => (row: { userId: number }) => row.userId === userId
  // The map requests need a position to search around.
  const centre = { latitude: 24.48, longitude: 118.09 }
  const service = store.services.all[0]!
  // The request for cancellation types below needs an order of this boss that may still be
  // cancelled. The test data must hold one, otherwise taken is undefined and reading its id
  // throws.
  const taken = store.orders.find((order) => order.bossId === boss && canApply(store, order))!
  // Ids are taken from the store where a request needs a particular kind of row.
  const cases: Case[] = [
    ['/ai_mo/get_asking_list', {}],
    ['/bidding_snail/projectList', { page: 1, keyword: '', city_id: 0, start_time: '', end_time: '' }, boss],
    ['/bus_oppor/qualification_config', { type: 1 }, boss],
    ['/client/check_version', { type: '1', version: '1.0.0' }],
    ['/gyq/all_gyq_list', {}, boss],
    ['/gyq/create_check_auth', {}, boss],
    ['/gyq/getConnectionsMapList', { ...centre, keyword: '', range: '', ks_type: '' }],
    ['/gyq/gyq_release_dev_list', { gyq_id: 1, type: 1, order: 1, page: 1 }, boss],
    ['/gyq/to_user_dev_list', { to_user_id: worker, type: 1 }, boss],
    ['/legal_aid/allocation_list', {}, worker],
    ['/legal_aid/success_case_list', { page: 1 }, worker],
    ['/market_con/getMarketingPurchaseLog', { type: 'BOSS_POSITION_AT_THE_TOP', page: 1 }, boss],
    ['/my/checkForJobListings', { type: 1 }, boss],
    ['/my/company_introduction', {}, boss],
    ['/my/get_help_rule', { key: 'ysxy' }],
    ['/my/help_rule_list', {}],
    ['/my/my_fans', { keyword: '', page: 1 }, worker],
    ['/my/my_ht', { keyword: '', order: 0, page: 1 }, worker],
    ['/my/my_zp_detail', { id: store.postings.find(own(boss))!.id }, boss],
    ['/my/report_list', { page: 1 }, worker],
    ['/my/score_log_v2', { page: 1, type: '', time: '' }, worker],
    ['/order/get_order_cancel_type', { order_people_id: taken.id }, boss],
    ['/Qz/publisher_info', { user_id: boss }, worker],
    ['/qz/get_list', { page: 1 }, boss],
    ['/user/get_info', {}, worker],
    ['/user_distribution/index_data', {}, worker],
    ['/user_distribution/revenue_List', { page: 1 }, worker],
    ['/weixiu/get_detail_wx_evaluation_list', { id: service.id, page: 1, type: 0 }, boss],
    ['/weixiu/my_release_list', { page: 1, ptype: 0 }, worker],
    ['/weixiu/my_weixiu_pending_processing_and_pending_service', {}, worker],
    ['/weixiu/weixiu_nearby_map', { ...centre, keyword: '', range: '' }],
    ['/weixiu/wx_des', { wx_id: service.providerId }, boss],
    ['/zp/recommendationr', {}, worker],
    ['/zp/recommendationr_list', { page: 1, work_id: '110' }, worker],
  ]
  // Destructuring loses the tie between a path and its body, so the body is cast; each pair has
  // been checked by Case already. The path is passed as the message, which names the failing
  // request. An answer of null would pass, since only undefined fails here.
  for (const [path, body, as] of cases) expect(await get(path, body as never, as), path).toBeDefined()
})
