import type { Flag } from '@contract'
import { storage } from './runtime/storage'

const WEEK = 7 * 24 * 3_600_000

/** Each token is filled in once. */
function formatDate(date: Date, format: string) {
  const year = String(date.getFullYear())
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  return format
    .replace('YYYY', year)
    .replace('YY', year.slice(-2))
    .replace('MM', twoDigits(date.getMonth() + 1))
    .replace('DD', twoDigits(date.getDate()))
    .replace('HH', twoDigits(date.getHours()))
    .replace('mm', twoDigits(date.getMinutes()))
    .replace('ss', twoDigits(date.getSeconds()))
}

/** Takes seconds or milliseconds. No text without a valid time. */
export function formatTime(time: number | string | null | undefined, format = 'YYYY-MM-DD HH:mm:ss') {
  const value = Number(time)
  const date = new Date(value < 1e10 ? value * 1000 : value)
  return value && !isNaN(date.getTime()) ? formatDate(date, format) : ''
}

export const getToday = () => formatDate(new Date(), 'YYYY-MM-DD')

/** One record per value of the field: the last one, at the place of the first. */
export const uniqueBy = <Row>(list: Row[], field: keyof Row) => [
  ...new Map(list.map((row) => [row[field], row])).values(),
]

/** True for whatever has no fields, entries or letters: numbers too. */
export const isEmptyValue = (value: unknown) => Object.keys(value ?? {}).length === 0

/** The rows of an answer. For none a backend also sends null, an empty record or an empty text. */
export const asList = <Row>(rows: Row[] | null | undefined): Row[] =>
  Array.isArray(rows) ? rows.filter((row) => row != null) : []

export const isPhoneNumber = (text: string) =>
  /^1(3\d|4[5-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/.test(text)

type TreeNode<Field extends string> = Record<Field, string> & {
  children?: TreeNode<Field>[]
  is_show?: Flag
}

/** Marks every node that holds the keyword, and those above it. Top nodes show only for what is below them. */
export function filterTree<Field extends string, Top extends { children: TreeNode<Field>[]; is_show?: Flag }>(
  tree: Top[],
  keyword: string,
  field: Field,
) {
  const markAll = (nodes: TreeNode<Field>[] = []): Flag => (nodes.map(mark).includes(1) ? 1 : 0)
  const mark = (node: TreeNode<Field>): Flag => {
    const below = markAll(node.children)
    return (node.is_show = String(node[field] ?? '').includes(keyword) ? 1 : below)
  }
  for (const top of tree) top.is_show = markAll(top.children)
  return tree
}

/** "0B", "1.50KB": two decimals from a kilobyte on. */
export function sizeText(bytes: number) {
  const power = Math.min(Math.floor(Math.log2(Math.max(bytes, 1)) / 10), 3)
  return power ? `${(bytes / 1024 ** power).toFixed(2)}${'KMG'[power - 1]}B` : `${Math.trunc(bytes)}B`
}

export const encodeBase64 = (text: string) =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))

export const decodeBase64 = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)))

/** A name that nothing else has. */
export const newName = () => `${Date.now()}-${Math.random().toString(36).slice(2)}`

export const wait = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds))

/** Runs only the last call of every `span` milliseconds, once these have passed. */
export function rateLimit<Args extends unknown[]>(step: (...args: Args) => void, span: number) {
  let latest: (() => void) | undefined
  return (...args: Args) => {
    if (!latest)
      setTimeout(() => {
        const run = latest
        latest = undefined
        run?.()
      }, span)
    latest = () => step(...args)
  }
}

/** The kinds of tasks whose points are offered in a popup, and where each keeps the time of its last one. */
const weeklyPopups = {
  follow: 'gzlastPopupTime',
  post_updates_or_questions_and_answers: 'fblastPopupTime',
  complete_the_review: 'pllastPopupTime',
  like_friends: 'dzlastPopupTime',
} as const

export type PopupTask = keyof typeof weeklyPopups

declare global {
  /** Under a task's own name: its popup has been shown and never comes again. */
  interface AppStorage extends Record<PopupTask, boolean>, Record<(typeof weeklyPopups)[PopupTask], number> {}
}

const isPopupTask = (kind: string): kind is PopupTask => Object.hasOwn(weeklyPopups, kind)

/** Lets the popup of a task through at most once a week. */
export function checkWeeklyPopup(kind: string) {
  if (!isPopupTask(kind) || storage.get(kind)) return false
  const stamp = weeklyPopups[kind]
  if (Date.now() - Number(storage.get(stamp)) < WEEK) return false
  storage.set(stamp, Date.now())
  return true
}

export const getDeviceType = () => 'app' as const

/** Those fields of a record that a form begins with, as texts. Numbers are typed, too, and what is missing is empty. */
export const textsOf = <Texts extends Record<string, string>>(
  empty: Texts,
  record: { [Name in keyof Texts]: string | number },
) =>
  Object.fromEntries(
    Object.keys(empty).map((name) => [name, String(record[name as keyof Texts] ?? '')]),
  ) as Texts
