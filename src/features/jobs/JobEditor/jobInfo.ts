import type {
  DurationUnit,
  ExperienceRequirement,
  JobInfoList,
  JobPostingEditInfo,
  SettlementType,
  WageInfo,
  WorkTypeChoice,
} from '@contract'
import { readRange, type RangeUnit } from '@/components/rangeColumns'
import { inYuan, wageUnits } from '@/features/jobs/wageUnits'
import { asList } from '@/tool'

export const periodUnits: RangeUnit<DurationUnit>[] = [
  { value: 1, text: '天', suffix: '天', step: 1 },
  { value: 2, text: '月', suffix: '个月', step: 1 },
]
export const peopleUnits: RangeUnit<1>[] = [{ value: 1, text: '人', suffix: '人', step: 1 }]

export const settlements: { value: SettlementType; text: string }[] = [
  { value: 1, text: '日结' },
  { value: 3, text: '月结' },
  { value: 2, text: '周结' },
  { value: 4, text: '工期完结' },
  { value: 5, text: '现结' },
]
export const experiences: { value: ExperienceRequirement; text: string }[] = [
  { value: 0, text: '不限经验要求' },
  { value: 1, text: '有经验优先' },
]

function rangeText(range: string | undefined, units: RangeUnit[], code?: number) {
  const unit = units.find(({ value }) => value === code)
  const ends = unit && readRange(range, unit)
  return ends && [...new Set(ends)].join('-') + unit.suffix
}

/** Puts what was picked into the words of the rows. */
export const worded = (info: WageInfo): WageInfo => ({
  ...info,
  people_limit_views: rangeText(info.people_num, peopleUnits, 1),
  wages_view: info.is_interview
    ? '面议'
    : rangeText(inYuan(info.wages, info.wages_unit), wageUnits, info.wages_unit),
  time_limit_views: rangeText(info.time_limit, periodUnits, info.time_limit_unit),
  settlement_views: settlements
    .filter(({ value }) => info.settlement?.includes(value))
    .map(({ text }) => `${text},`)
    .join(''),
  is_ex_view: experiences.find(({ value }) => value === info.is_ex)?.text,
})

/** The rows of the job information by their texts, with the fields behind each. */
const rowFields = {
  people_limit_views: ['people_num', 'people_limit_unit'],
  wages_view: ['wages', 'wages_unit', 'is_interview'],
  time_limit_views: ['time_limit', 'time_limit_unit'],
  settlement_views: ['settlement'],
  is_ex_view: ['is_ex'],
} satisfies Partial<Record<keyof WageInfo, (keyof WageInfo)[]>>

const rows = Object.keys(rowFields) as (keyof typeof rowFields)[]

/** Takes the rows that are still blank from the job information of another work type. */
function fillBlanks(info: WageInfo, from: WageInfo): WageInfo {
  const blank = rows.filter((row) => !info[row]).flatMap((row) => [row, ...rowFields[row]])
  return { ...info, ...Object.fromEntries(blank.map((field) => [field, from[field]])) }
}

/** Job information of the chosen work types, each at the place of its id. */
function listOf(works: WorkTypeChoice[], infoOf: (id: number) => WageInfo | undefined) {
  const list: JobInfoList = []
  for (const id of works.map((work) => Number(work.id))) {
    const info = infoOf(id)
    if (info) list[id] = info
  }
  return list
}

/** Drops the job information of work types that are no longer chosen. */
export const keepChosen = (works: WorkTypeChoice[], list: JobInfoList) => listOf(works, (id) => list[id])

/** Stores what was picked for one work type. The others take it over where they are blank. */
export function fillIn(works: WorkTypeChoice[], list: JobInfoList, workId: number, picked: WageInfo) {
  const filled = worded({ work_id: workId, ...list[workId], ...picked })
  return listOf(works, (id) => (id === workId ? filled : fillBlanks(list[id] ?? { work_id: id }, filled)))
}

export const isComplete = (works: WorkTypeChoice[], list: JobInfoList) =>
  works.every(({ id }) => rows.every((row) => list[Number(id)]?.[row]))

export const readJobInfo = ({ work_id, jobs, time_limit_unit }: JobPostingEditInfo) =>
  worded({
    work_id,
    ...jobs,
    time_limit_unit: time_limit_unit === 1 ? 1 : 2,
    is_interview: jobs?.wages === '面议' ? 1 : 0,
    settlement: asList(jobs?.settlement).map(Number) as SettlementType[],
  })
