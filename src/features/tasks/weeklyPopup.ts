import { storage } from '@/runtime/storage'

const WEEK = 7 * 24 * 3_600_000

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
