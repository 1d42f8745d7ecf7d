import { formatTime } from '@/tool'

const MINUTE = 60_000

/** The quarter of an hour that comes next, such as "10:15" at 10:07; on the quarter itself that one. */
export function nextQuarter(now = Date.now()) {
  const minute = Math.floor(now / MINUTE)
  return formatTime(Math.ceil(minute / 15) * 15 * MINUTE, 'HH:mm')
}
