import type { EquipmentStatusConfig } from '@contract'
import { workName } from '../jobs/workTypes'
import { inYuan } from '../money'
import type { Store } from '../store'
import type { Equipment } from './records'

export const statusConfig: EquipmentStatusConfig = {
  cs_status: { title: '成色', list: ['全新', '九成新', '八成新', '七成新', '六成新及以下'] },
  gn_status: { title: '功能状态', list: ['功能正常', '轻微瑕疵', '需要维修'] },
}

/** How old a wanted machine may be, by the number of years. */
export const ages = ['不限', '1年', '2年', '3年', '4年', '5年']

const priceUnits = ['', '/天', '/月', '/年'] as const

export const priceText = ({ price }: Equipment) => inYuan(price).toLocaleString('en')
export const unitText = ({ priceUnit }: Equipment) => priceUnits[priceUnit]

/** The short words of a listing: of the fields that its kind shows. */
export function tagsOf({ type, condition, works, mostYears, days }: Equipment): string[] {
  const age = mostYears && `${ages[mostYears]}内`
  const tags = { 1: [condition, works], 2: [condition], 3: [age], 4: [age, days && `租${days}天`] }[type]
  return tags.filter((tag) => typeof tag === 'string' && tag !== '') as string[]
}

/** Its lines, likewise. The app adds the units of times. */
export function linesOf(store: Store, machine: Equipment) {
  const { type, workId, brand, model, madeOn, hours, mostYears = -1, count, days } = machine
  const offered = { 机械品牌: brand, 机械型号: model, 出厂日期: madeOn, 工作时长: hours }
  const wanted = { 出厂年限: ages[mostYears] }
  const rented = { ...wanted, 数量: count && `${count}台`, 租赁时长: days }
  const lines = { 1: offered, 2: offered, 3: wanted, 4: rented }[type]
  return Object.entries({ 设备类型: workName(store, workId), ...lines })
    .filter(([, text]) => text)
    .map(([name, text]) => ({ name, text: String(text) }))
}
