import type { TimeRangeOption } from '@contract'

export type Bounds = Pick<TimeRangeOption, 'start_time' | 'end_time'>

/** A range as filters hold it: "2025-05-07~2025-05-14". Either end may be missing; without any it filters nothing. */
export const toSpan = ({ start_time, end_time }: Bounds) =>
  start_time || end_time ? `${start_time}~${end_time}` : ''

export function boundsOf(span = ''): Bounds {
  const [start_time = '', end_time = ''] = span.split('~')
  return { start_time, end_time }
}
