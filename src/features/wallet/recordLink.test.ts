/*
 * Runs `toRecord` against a fake `openPage` that notes each opening as one line, path first and
 * then its values. The table pairs a role and a record with the pages expected, in order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { toRecord } from './recordLink'

/**
 * Mocks are lifted above ordinary declarations, so the array they write to must be hoisted too.
 */
const opened = vi.hoisted(() => [] as string[])
vi.mock('@/runtime/stack', () => ({
  openPage: async (path: string, values: object = {}) =>
    opened.push([path, ...Object.entries(values).flat()].join(' ')),
}))
// Empties the array in place, because the mock keeps hold of this very one.
beforeEach(() => opened.splice(0))

const seeker = '/pagesQ/quZhiRenXiangQing'
const posting = '/pagesZ/zhaoPingXiangQin'
const ownPosting = '/pagesZ/wodeZhaoPingXiangQin'
const order = '/pagesCommon/orderOngoing'
const toBoss = '/pagesM/handoverNiuRen'
const toWorker = '/pagesM/handoverBoss'

// Names are matched case-sensitively: `ownPosting` has a capital Z, so it belongs to no side and
// needs no handover.
test.each<[role: 1 | 2, kind: number | string, page: string, pages: string[]]>([
  [2, 34, seeker, [`${seeker} id 7`, toBoss]],
  [1, 34, seeker, [`${seeker} id 7`]],
  [1, 40, posting, [`${posting} id 7`, toWorker]],
  [1, 40, ownPosting, [`${ownPosting} id 7`]],
  [2, '1', order, [`${order} order_people_id 9`]],
  [1, 1, order, [toWorker]],
  [1, 1, posting, [toWorker]],
  [2, 4, '', ['/pagesUtils/waiguaUtils dayValue 1']],
  [2, 40, '', []],
])('in role %i a record of kind %s at "%s" opens %j', async (role, list_type, page_home, pages) => {
  storage.set('roleStatus', role)
  await toRecord({ page_home, list_type, list_id: 7, order_people_id: 9 })
  expect(opened).toEqual(pages)
})
