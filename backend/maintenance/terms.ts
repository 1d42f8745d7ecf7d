import { weekdays, type ServiceTermsForm } from '@contract'
import type { Unchecked } from '../answering'
import { idList, number, text } from '../read'
import { refuse } from '../refusal'
import { region } from '../regions'
import type { Terms } from './records'

const time = /^([01]\d|2[0-3]):[0-5]\d$/

/** When and where a provider says that he works. */
export function readTerms(body: Unchecked<ServiceTermsForm>): Terms {
  const cityId = number(body.service_city_id)
  const districtIds = idList(body.service_district_county_city_ids)
  if (region(cityId)?.level !== 2 || districtIds.some((id) => region(id)?.parent !== cityId))
    refuse('请选择维修服务区域')
  const days = idList(body.business_date).sort()
  if (!days.length || days.some((day) => !weekdays[day - 1])) refuse('请选择营业时间')
  const opens = text(body.business_start_time)
  const closes = text(body.business_end_time)
  if (!time.test(opens) || !time.test(closes)) refuse('请选择服务时段')
  if (closes <= opens) refuse('结束时间不能小于开始时间')
  return { cityId, districtIds, days, opens, closes }
}

const dayNames = (days: number[]) => days.map((day) => weekdays[day - 1]!)

/** "周一至周五" for days in a row, else "周一、周三". */
function daysText(days: number[]) {
  const names = dayNames(days)
  const isRow = days.length > 2 && days.at(-1)! - days[0]! === days.length - 1
  return isRow ? `${names[0]}至${names.at(-1)}` : names.join('、')
}

/** As readers see them. */
export const termsText = ({ cityId, districtIds, days, opens, closes }: Terms) => ({
  business_date: daysText(days),
  business_start_time: opens,
  business_end_time: closes,
  service_area_type: districtIds.length ? (2 as const) : (1 as const),
  service_city_name: region(cityId)?.cityName ?? '',
  // Who comes to the whole city names none.
  service_district_county_city_names: districtIds.length
    ? districtIds.map((id) => region(id)!.name)
    : undefined,
})

/** As the forms of their owner hold them. */
export const termsForm = ({ cityId, districtIds, days, opens, closes }: Terms) => ({
  service_city_id: String(cityId),
  service_district_county_city_ids: districtIds.join(),
  business_date: days.join(),
  business_start_time: opens,
  business_end_time: closes,
  service_city: { name: region(cityId)!.name },
  service_district_county_citys: districtIds.map((id) => ({ name: region(id)!.name })),
  business_date_view: dayNames(days).join(),
})

/** Whether somebody comes to a city, or to one of some districts of it; 0 is anywhere. */
export const serves = (terms: Terms, cityId: number, districtIds: number[]) =>
  cityId === 0 ||
  (terms.cityId === cityId &&
    (!terms.districtIds.length ||
      !districtIds.length ||
      districtIds.some((id) => terms.districtIds.includes(id))))
