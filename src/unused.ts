/** Functions that pages to come are promised under these names. No page uses them yet: what one does moves to tool.ts. */
import { formatTime } from './tool'

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
const WEEK = 7 * DAY

const ageUnits = [
  [WEEK, '周前'],
  [DAY, '天前'],
  [HOUR, '小时前'],
  [MINUTE, '分钟前'],
] as const

/** " 3小时前" for a Unix time in seconds; nothing for the future. A text that is no such time comes back as it is. */
export function timeAgo(time: number | string) {
  if (!/^\d+$/.test(String(time))) return String(time)
  const milliseconds = Number(time) * 1000
  const age = Date.now() - milliseconds
  if (age < 0) return ''
  if (age >= 5 * WEEK) return formatTime(milliseconds, 'YYYY-MM-DD')
  for (const [length, unit] of ageUnits) if (age >= length) return ` ${Math.floor(age / length)}${unit}`
  return '刚刚'
}

/** `page` is the page just fetched, counted from 1; `oldData` the rows shown so far. */
export interface PagingState<Row> {
  page: number
  oldData: Row[]
}

/** Takes in a fetched page. After an empty one the next request asks for the same page again. */
export function mergePage<Row>(rows: Row[] | null | undefined, state: PagingState<Row>) {
  if (state.page === 1) state.oldData = rows ?? []
  else if (rows?.length) state.oldData = [...state.oldData, ...rows]
  else state.page--
}

/** Groups rows under the name that their first row gives, newest group first. */
export function groupByDate<Row, Key extends keyof Row, Name extends keyof Row>(
  rows: Row[],
  dateField: Key,
  nameField: Name,
) {
  const groups = new Map<Row[Key], { date: Row[Key]; name: Row[Name]; list: Row[] }>()
  for (const row of rows) {
    const date = row[dateField]
    const group = groups.get(date)
    if (group) group.list.push(row)
    else groups.set(date, { date, name: row[nameField], list: [row] })
  }
  return [...groups.values()].sort((a, b) => Number(b.date) - Number(a.date))
}

/** The space below a bar at the foot of the screen: iPhones without a home button need more. */
export const getBottomInset = () =>
  /iPhone|iPad/.test(navigator.userAgent) && screen.height >= 812 ? '34px' : '12px'
