import type { TimeRangeOption } from '@contract'

/** A range as filters hold it: "2025-05-07~2025-05-14~近一周". Either end may be missing. */
export const toSpan = ({ start_time, end_time, name }: TimeRangeOption) =>
  [start_time, end_time, name].join('~')

export function readSpan(span = ''): TimeRangeOption {
  const [start_time = '', end_time = '', ...name] = span.split('~')
  return { start_time, end_time, name: name.join('~') }
}
