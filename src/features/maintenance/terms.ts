/*
 * Carries working terms between the backend's comma-joined strings and the arrays that a form
 * edits. `readTerms` fills the form from a saved record and `toTermsForm` turns it back for
 * sending. `isWhole` has to hold before that, since `toTermsForm` reads `area` unchecked.
 */
import type { ServiceTermsForm, ServiceTermsInfo } from '@contract'
import { asList } from '@/tool'

/** When and where somebody works, while he fills it in. */
export interface Terms {
  area?: AppEvents['updateData']
  /** 1 to 7, from Monday on. */
  days: number[]
  /** "08:00-18:00" */
  hours: string
}

export const emptyTerms = (): Terms => ({ days: [], hours: '' })

/**
 * "1,3,5" gives [1, 3, 5]. Splitting '' leaves one empty piece, which `Number` would turn into 0
 * if the filter didn't drop it.
 */
const idsOf = (ids = '') => ids.split(',').filter(Boolean).map(Number)

export function readTerms(known: Omit<ServiceTermsInfo, 'service_area_type'>): Terms {
  // No district codes stand for the whole city: it shows as 全部 and goes back as
  // `service_area_type` '2'.
  const areaCode = idsOf(known.service_district_county_city_ids)
  return {
    area: {
      city: known.service_city.name,
      cityCode: Number(known.service_city_id),
      area: areaCode.length ? asList(known.service_district_county_citys).map(({ name }) => name) : ['全部'],
      areaCode,
    },
    days: idsOf(known.business_date),
    hours: `${known.business_start_time}-${known.business_end_time}`,
  }
}

export const isWhole = ({ area, days, hours }: Terms) => !!area && days.length > 0 && hours !== ''

export function toTermsForm({ area, days, hours }: Terms): ServiceTermsForm {
  const [business_start_time = '', business_end_time = ''] = hours.split('-')
  return {
    service_city_id: String(area!.cityCode),
    service_district_county_city_ids: area!.areaCode.join(),
    service_area_type: area!.areaCode.length ? '1' : '2',
    business_date: days.join(),
    business_start_time,
    business_end_time,
  }
}
