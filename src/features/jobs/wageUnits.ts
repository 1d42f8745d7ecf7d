import type { WageUnit } from '@contract'
import type { RangeUnit } from '@/components/rangeColumns'

export const wageUnits: RangeUnit<WageUnit>[] = [
  { value: 1, text: 'k/月', suffix: ' k/月', step: 1, label: 'K', worth: 1000 },
  { value: 2, text: '元/天', suffix: '元/天', step: 50 },
  { value: 3, text: '元/平米', suffix: '元/平米', step: 10 },
]
