/*
 * Turns a listing's stored values into the words that rows and pages show: its price, unit, tags
 * and labelled lines. The type, 1 to 4, decides which facts appear, so a stored fact of another
 * kind simply stays out of the result.
 */
import type { EquipmentStatusConfig, MachineFacts } from '@contract'
import { workName } from '../jobs/workTypes'
import { inYuan } from '../money'
import type { Store } from '../store'
import type { Equipment } from './records'

/**
 * `readStatus` stores the chosen text itself, so renaming a state here leaves listings saved
 * earlier with the old wording.
 */
export const statusConfig: EquipmentStatusConfig = {
  cs_status: { title: '成色', list: ['全新', '九成新', '八成新', '七成新', '六成新及以下'] },
  gn_status: { title: '功能状态', list: ['功能正常', '轻微瑕疵', '需要维修'] },
}

/** How old a wanted machine may be, by the number of years. */
export const ages = ['不限', '1年', '2年', '3年', '4年', '5年']
/**
 * Empty means that no age was given, while 0 reads 不限. The index relies on `readAge` letting
 * through only 0 to 5.
 */
export const ageText = ({ age_of_manufacture: years }: MachineFacts) =>
  years === '' ? '' : ages[Number(years)]!

/**
 * The stored unit is the index: 2 reads /月, and 0 adds nothing.
 */
const priceUnits = ['', '/天', '/月', '/年'] as const

export const priceText = ({ price }: Equipment) => inYuan(price).toLocaleString('en')
export const unitText = ({ priceUnit }: Equipment) => priceUnits[priceUnit]

/** The short words of a listing: of the fields that its kind shows. */
export function tagsOf({ type, condition, works, facts }: Equipment): string[] {
  // `Number('')` is 0, so a missing age and 不限 both end as `false`, which the filter below drops;
  // 3 gives 3年内.
  const age = Number(facts.age_of_manufacture) > 0 && `${ageText(facts)}内`
  const days = facts.duration_of_tenancy && `租${facts.duration_of_tenancy}天`
  const tags = { 1: [condition, works], 2: [condition], 3: [age], 4: [age, days] }[type]
  return tags.filter((tag) => typeof tag === 'string' && tag !== '') as string[]
}

/** Its lines, likewise. The app adds the units of times. */
export function linesOf(store: Store, machine: Equipment) {
  const { type, workId, facts } = machine
  const offered = {
    机械品牌: facts.mechanical_brand,
    机械型号: facts.mechanical_model,
    出厂日期: facts.date_of_manufacture,
    工作时长: facts.working_hours,
  }
  // Unlike the tag, this keeps 不限, so an age of 0 still makes a line.
  const wanted = { 出厂年限: ageText(facts) }
  const rented = {
    ...wanted,
    数量: facts.quantity_of_hire && `${facts.quantity_of_hire}台`,
    租赁时长: facts.duration_of_tenancy,
  }
  const lines = { 1: offered, 2: offered, 3: wanted, 4: rented }[type]
  return Object.entries({ 设备类型: workName(store, workId), ...lines })
    .filter(([, text]) => text)
    .map(([name, text]) => ({ name, text: String(text) }))
}
