/*
 * Checks how a job's fee and its details are read, worded for display and turned into fields to
 * send. Each fee case passes one loaded record through `readFee`, then compares both its text and
 * its outgoing fields. The later tests build a list with `fillIn`, where every call takes the list
 * that the call before it returned, and then ask `isComplete` about the result.
 */
import { expect, test } from 'vitest'
import type { JobInfoList, JobPostingEditInfo, WageInfo } from '@contract'
import { feeFields, feeText, readFee } from './fee'
import { worded, fillIn, isComplete, keepChosen, readJobInfo } from './jobInfo'

// The field that does not belong to the kind is sent empty: type 1 with '200.00' and '5' gives
// `fee` '200' and no `fee_ceil`. An amount of 0.001 counts as no fee, just like 0.00.
test.each([
  ['a share', { fee_type: 2, fee: '0.00', fee_ceil: '20' }, '按工资比例的20%', { fee: '', fee_ceil: '20' }],
  ['an amount', { fee_type: 1, fee: '200.00', fee_ceil: '5' }, '200元/次', { fee: '200', fee_ceil: '' }],
  [
    'of no known kind',
    { fee_type: 0, fee: '0.00', fee_ceil: '20' },
    '按工资比例的20%',
    { fee: '', fee_ceil: '20' },
  ],
  ['too small to pay', { fee_type: 1, fee: '0.001', fee_ceil: '5' }, '', { fee: '', fee_ceil: '' }],
  ['none', { fee_type: 1, fee: '0.00', fee_ceil: '5' }, '', { fee: '', fee_ceil: '' }],
] as const)('a fee that is %s is shown and sent as such', (_, loaded, shown, sent) => {
  const fee = readFee(loaded)
  expect(feeText(fee)).toBe(shown)
  // A loaded `fee_type` of 0 is expected back as 2, which is why that row is worded as a share.
  expect(feeFields(fee)).toEqual({ fee_type: loaded.fee_type || 2, ...sent })
})

test.each<[WageInfo, WageInfo]>([
  [{ wages: '5000-8000', wages_unit: 1 }, { wages_view: '5-8 k/月' }],
  [{ wages: '200-200', wages_unit: 2 }, { wages_view: '200元/天' }],
  [{ wages: '5000-8000', wages_unit: 1, is_interview: 1 }, { wages_view: '面议' }],
  [{ time_limit: '2-2', time_limit_unit: 2 }, { time_limit_views: '2个月' }],
  [{ people_num: '0-0' }, { people_limit_views: undefined }],
  [{ settlement: [5, 1] }, { settlement_views: '日结,现结,' }],
])('%o reads %o', (picked, row) => expect(worded(picked)).toMatchObject(row))

test('a job without details can be completed', () => {
  const works = [{ id: 1, text: '钢筋工' }]
  // The list is indexed by work type id, so the empty object merely takes up index 0 and the job
  // lands at index 1.
  const list = [{}, readJobInfo({ work_id: 1, time_limit_unit: 0 } as JobPostingEditInfo)]
  expect(isComplete(works, list)).toBe(false)
  const [, filled] = fillIn(works, list, 1, { people_num: '3-5' })
  expect(filled).toMatchObject({ work_id: 1, people_limit_views: '3-5人', time_limit_unit: 2 })
})

test('job information fills blank rows of other work types and leaves with its own', () => {
  const works = [
    { id: 7, text: '钢筋工' },
    { id: '9', text: '木工' },
  ]
  const steps: [workId: number, picked: WageInfo][] = [
    [7, { people_num: '3-5' }],
    [9, { people_num: '10-10' }],
    [7, { wages: '300-400', wages_unit: 2 }],
    [9, { time_limit: '1-2', time_limit_unit: 2, settlement: [3], is_ex: 0 }],
  ]
  const list = steps.reduce<JobInfoList>((filled, step) => fillIn(works, filled, ...step), [])

  // Wages were picked for 7 only, term and settlement for 9 only, yet both rows have all three.
  // The headcounts differ because each type picked its own.
  const shared = { wages_view: '300-400元/天', time_limit_views: '1-2个月', settlement_views: '月结,' }
  expect(list[7]).toMatchObject({ work_id: 7, people_limit_views: '3-5人', ...shared })
  expect(list[9]).toMatchObject({ work_id: 9, people_limit_views: '10人', ...shared })
  expect(isComplete(works, list)).toBe(true)

  const others = [works[1]!, { id: 4, text: '瓦工' }]
  const kept = keepChosen(others, list)
  // `Object.keys` skips holes in an array, so row 7 has to be gone and not just set to undefined.
  expect(Object.keys(kept)).toEqual(['9'])
  expect(isComplete(others, kept)).toBe(false)
})
