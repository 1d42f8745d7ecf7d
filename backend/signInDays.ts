import type { SignInDay } from '@contract'
import { dayNumber, flag } from './jobs/wording'
import type { User } from './records'
import type { Store } from './store'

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
export function signInDays(store: Store, user: User): SignInDay[] {
  const signed = signedDays(store, user)
  const isSigned = (days: number) => signed.has(dayNumber(noon(store, days)))
  let streak = 0
  while (isSigned(-streak - 1)) streak++
  return scores.map((score, place) => {
    const days = place - (streak % 7)
    const date = new Date(noon(store, days))
    const twoDigits = (value: number) => String(value).padStart(2, '0')
    return {
      score,
      is_sign_in: flag(isSigned(days)),
      is_same_day: flag(days === 0),
      time: days === 0 ? '今天' : `${twoDigits(date.getMonth() + 1)}.${twoDigits(date.getDate())}`,
    }
  })
}
