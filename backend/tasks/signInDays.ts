import type { SignInDate, SignInDay } from '@contract'
import { dateText, dayNumber, flag } from '../wording'
import type { User } from '../records'
import type { Store } from '../store'

/** Points of each day of a streak. After the seventh it starts again. */
const scores = [1, 1, 2, 2, 3, 3, 7]

/** Noon of the day that lies so many days from today. */
const noon = (store: Store, days: number) => {
  const today = new Date(store.now())
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, 12).getTime()
}

const signedDays = (store: Store, user: User) =>
  new Set(
    store.entries
      .filter((entry) => entry.userId === user.id && entry.cause === 'signIn')
      .map((entry) => dayNumber(entry.at)),
  )

/** The seven days around today: those of the streak so far, today, and what is still to come. */
function week(store: Store, user: User) {
  const signed = signedDays(store, user)
  const isSigned = (days: number) => signed.has(dayNumber(noon(store, days)))
  let streak = 0
  while (isSigned(-streak - 1)) streak++
  const days = scores.map((score, place) => {
    const away = place - (streak % 7)
    return {
      score,
      isSigned: isSigned(away),
      isToday: away === 0,
      date: dateText(noon(store, away)),
    }
  })
  return { days, streak: streak + (isSigned(0) ? 1 : 0) }
}

export const signInDays = (store: Store, user: User): SignInDay[] =>
  week(store, user).days.map(({ score, isSigned, isToday, date }) => ({
    score,
    is_sign_in: isSigned,
    is_same_day: flag(isToday),
    time: isToday ? '今天' : date.slice(5).replace('-', '.'),
  }))

/** The same days for the points centre, and how many of them in a row are signed. */
export function signInDates(store: Store, user: User) {
  const { days, streak } = week(store, user)
  const list = days.map(({ score, isSigned, date }): SignInDate => ({
    score,
    is_sign_in: isSigned,
    time: date,
  }))
  return { list, day: streak }
}
