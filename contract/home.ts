import type { Flag } from './answer'

/** `type` says what a tap opens. */
export interface HomeMenuItem {
  title: string
  type: number
  /** Full address. */
  icon: string
}

/** `title` says what a tap opens. */
export interface MyToolEntry {
  title: string
  /** Full address. */
  icon: string
}

/** A day of the sign-in strip. */
export interface SignInDay {
  score: number
  is_sign_in: Flag | boolean
  /** Set for today. */
  is_same_day: Flag | boolean
  /** "今天", "05.12". */
  time: string
}
