/*
 * Turns the unchecked body of a release request into the contents of postings, one for each work
 * type asked for. The work types and the description are checked first, then the parts that all of
 * them share are read, fee and place among them, and last the terms of each work type. Input that
 * breaks a rule ends the whole request through `refuse`, so a form yields all of its postings or
 * none. The store is only read here.
 */
import type { ProjectInfo, SettlementType, WageUnit } from '@contract'
import type { JobPaths } from '@contract/paths/jobs'
import { type Unchecked } from '../answering'
import { nothing, yuan } from '../money'
import { refuse } from '../refusal'
import { choice, idList, list, number, record, text } from '../read'
import type { Posting, Span } from './records'
import { nearestRegion } from '../regions'
import type { Store } from '../store'

type Body = Unchecked<JobPaths['/zp/release']['body']>

const settlementTypes: SettlementType[] = [1, 2, 3, 4, 5]

/** "5000-8000" */
function readSpan(value: unknown): Span {
  // Text that isn't two plain numbers joined by a hyphen gives [0, 0], the span for nothing told:
  // "3-5" becomes [3, 5], but "3" alone becomes [0, 0].
  const [, low = '0', high = '0'] = /^(\d+(?:\.\d+)?)-(\d+(?:\.\d+)?)$/.exec(text(value)) ?? []
  return [Number(low), Number(high)]
}

/** Monthly wages come in yuan, and come back in thousands as they were loaded. */
export function readWages(value: unknown, unit?: WageUnit): Posting['wages'] {
  const [low, high] = readSpan(value)
  // The upper end decides for both: with unit 1, "8-12" becomes 8000 to 12000 yuan, while
  // "800-1200" stays as it is because 1200 is not below 1000.
  const worth = unit === 1 && high < 1000 ? 1000 : 1
  return [yuan(low * worth), yuan(high * worth)]
}

/** What the form tells about one work type. */
function readWork(entry: unknown) {
  const info = record(entry)
  const wagesUnit = choice(info.wages_unit, [1, 2, 3])
  return {
    negotiable: number(info.is_interview) === 1 || info.wages === '面议',
    wages: readWages(info.wages, wagesUnit),
    wagesUnit,
    people: readSpan(info.people_num),
    period: readSpan(info.time_limit),
    periodUnit: choice(info.time_limit_unit, [1, 2]),
    settlement: list(info.settlement, number).flatMap(
      (code) => settlementTypes.find((each) => each === code) ?? [],
    ),
    experience: choice(info.is_ex, [0, 1]),
  }
}

/** The form sends an empty list when nothing was filled in. */
function readProject(value: unknown): ProjectInfo | undefined {
  const { name, unit_name, work_env_desc, work_env_imgs } = Array.isArray(value) ? {} : record(value)
  const project = {
    name: text(name, 100),
    unit_name: text(unit_name, 100),
    work_env_desc: text(work_env_desc, 1500),
    work_env_imgs: list(work_env_imgs, (address) => text(address, 500), 6),
  }
  return Object.values(project).some((field) => field.length > 0) ? project : undefined
}

function readFee(body: Body) {
  const isFee = choice(body.is_fee, [0, 1])
  const terms = {
    feeType: choice(body.fee_type, [1, 2]),
    feeArrival: choice(body.fee_arrival_time, [1, 2]),
  } as const
  // What was set before the fee was switched off doesn't matter.
  if (!isFee) return { isFee, ...terms, fee: nothing, feePercent: 0 }
  const fee = {
    isFee,
    ...terms,
    fee: yuan(number(body.fee)),
    feePercent: number(body.fee_ceil),
  }
  const isSet = fee.feeType === 1 ? fee.fee > nothing : fee.feePercent > 0
  if (!isSet) refuse('请设置介绍费')
  // Both figures must be in range whichever of them counts: fee type 1 with a fee of 200 and 120
  // percent is refused.
  if (fee.fee < nothing || fee.feePercent < 0 || fee.feePercent > 100) refuse('介绍费设置有误')
  return fee
}

/** The place that somebody chose on the map. */
export function readPlace(
  body: Partial<Record<'position' | 'position_name' | 'lat' | 'lng', unknown>>,
  missing: string,
) {
  const place = {
    name: text(body.position_name, 100),
    address: text(body.position, 200),
    latitude: number(body.lat),
    longitude: number(body.lng),
  }
  // A coordinate of 0 counts as missing. Of name and address one is enough.
  if (!(place.name || place.address) || !place.latitude || !place.longitude) refuse(missing)
  return { place, regionId: nearestRegion(place.latitude, place.longitude).id }
}

type PostingForm = Omit<Posting, 'id' | 'userId' | 'circleId' | 'state' | 'releasedAt' | 'deleted'>

/** The postings that a form asks for, one for each work type. */
export function readPostings(store: Store, body: Body): PostingForm[] {
  // Unknown ids and nodes of the other trees drop out before the counting, so four ids of which
  // one is unknown still pass the limit of three.
  const workIds = idList(body.work_id).filter((id) => store.workTypes.get(id)?.kind === 1)
  if (workIds.length === 0) refuse('请选择招聘职位')
  if (workIds.length > 3) refuse('最多选3个职位')
  const content = text(body.content, 1500)
  if (!content.trim()) refuse('请填写职位详情')

  const common = {
    type: choice(body.type, [1, 2]),
    content,
    tagIds: idList(body.job_tag_id).filter((id) => store.tags.get(id)),
    project: readProject(body.eng),
    ...readFee(body),
    ...readPlace(body, '请选择工作地址'),
  }
  // The list has a place for every id up to the largest one.
  const works = list(body.jobs, (entry) => entry, 10_000)
  // Entries are found by work id, not by position: ids 12 and 40 read works[12] and works[40].
  // What comes from `common`, such as `place` and `tagIds`, is the same object in each result, so
  // changing it in place changes it for the others too.
  return workIds.map((workId) => ({ ...common, workId, ...readWork(works[workId]) }))
}
