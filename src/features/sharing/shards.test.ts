/*
 * Checks the shard builders of `./shards` on their words alone. Each test wraps a builder in a
 * small helper that fills in a bare item, cast to the contract's type, so a case names just the
 * fields it is about.
 */
import type {
  EquipmentDetail,
  Flag,
  JobPostingDetail,
  MaintenanceServiceDetail,
  PublicProfile,
  Whole,
} from '@contract'
import { expect, test } from 'vitest'
import { deviceShard, weiXiuServerShard, workerShard, workShard } from './shards'

test('a posting tells its wage, place and requirement', () => {
  // Fields in `info` go into the single entry of `zp_infos`, those in `place` onto the posting
  // itself.
  const posting = (info: object, place = {}) =>
    workShard({ zp_infos: [{ wages: '6-9', wages_desc: 'k/月', ...info }], ...place } as JobPostingDetail)
      .work
  expect(posting({ is_interview: 0, is_ex: 1 }, { province: '福建省', city: '厦门' })).toMatchObject({
    salary: '6-9k/月',
    experience: '有经验优先',
    position: '福建省·厦门',
  })
  // An empty province must leave no stray "·" before the city.
  expect(posting({ is_interview: 1, is_ex: 0 }, { province: '', city: '厦门' })).toMatchObject({
    salary: '面议',
    experience: '不限经验',
    position: '厦门',
  })
})

test('a worker tells only what is known', () => {
  const worker = (user_info: object, jobs: object[] = [], jobId?: number) =>
    workerShard({ user_info, jobs } as Whole<PublicProfile>, jobId)
  // Zeros and empty strings count as unknown and give no tag; the absent `job_status` falls back
  // to status 4.
  expect(worker({ sex: 0, age: 0, ethnic: '', join_web_years: 0, rate: '' })).toMatchObject({
    worker: { tags: [], status: '离职-随时到岗', score: '暂无' },
    workExcept: [],
  })
  // Stands first in the list, so the case below passes only if id 7 is really looked up.
  const other = { id: 8, work: '瓦工' }
  const job = {
    id: 7,
    work: '木工',
    city: '厦门',
    type: 1,
    is_interview: 0,
    wages: '300',
    wages_desc: '元/天',
  }
  expect(
    worker({ sex: 1, age: 38, ethnic: '汉族', join_web_years: 16, job_status: 3 }, [other, job], 7),
  ).toMatchObject({
    worker: { tags: ['男', '38岁', '汉族', '16 年经验'], status: '在职-月内到岗' },
    workExcept: [{ name: '木工', tags: ['厦门', '全职'], salary: '300元/天' }],
  })
})

test('fees and prices', () => {
  const tags = (is_fee: Flag) =>
    deviceShard({ is_fee, tags: ['九成新'], imgs: [] as string[] } as EquipmentDetail).tags.map(
      ({ label }) => label,
    )
  expect(tags(1)).toEqual(['有介绍费', '九成新'])
  expect(tags(0)).toEqual(['九成新'])
  const amount = (amount_unit: 1 | 2) =>
    weiXiuServerShard({ amount_unit, amount: 260 } as MaintenanceServiceDetail).info.amount
  expect([amount(1), amount(2)]).toEqual(['￥260', '面议'])
})
