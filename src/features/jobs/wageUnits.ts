import type { WageUnit } from '@contract'
import { readRange, type RangeUnit } from '@/components/rangeColumns'

export const wageUnits: RangeUnit<WageUnit>[] = [
  { value: 1, text: 'k/月', suffix: ' k/月', step: 1, label: 'K', worth: 1000 },
  { value: 2, text: '元/天', suffix: '元/天', step: 50 },
  { value: 3, text: '元/平米', suffix: '元/平米', step: 10 },
]

/** A range of wages, of which monthly ones also come in thousands: "5-8" is "5000-8000". */
export function inYuan(range: string | undefined, unit?: number) {
  const ends = unit === 1 && readRange(range)
  return ends && ends[1] < 1000 ? ends.map((end) => Math.round(end * 1000)).join('-') : range
}
