import type { Id } from '@contract'
import { formatTime } from '@/tool'

const isToday = (seconds: Id) => formatTime(seconds, 'YYYYMMDD') === formatTime(Date.now(), 'YYYYMMDD')

/** Above a message: " 09:05" today, "03-07 09:05" on other days. */
export const formatShowTime = (seconds: Id) =>
  formatTime(seconds, isToday(seconds) ? ' HH:mm' : 'MM-DD HH:mm')

/** At the foot of a card: "03月07日 09:05", with the year if it is another one. */
export function formatMessageTime(seconds: Id) {
  const sameYear = formatTime(seconds, 'YYYY') === formatTime(Date.now(), 'YYYY')
  return formatTime(seconds, sameYear ? 'MM月DD日 HH:mm' : 'YYYY年MM月DD日 HH:mm')
}
