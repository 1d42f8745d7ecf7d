import type { Id } from './answer'

/** What the app checks before it asks, and the backend again. */

export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** 6 to 30 characters that are not all letters, all digits or all signs. */
export const isGoodPassword = (text: string) =>
  /^.{6,30}$/.test(text) && !/^([a-z]+|\d+|[^a-z\d\s]+)$/i.test(text)

export const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)

/** "138****0002"; nothing of a number that isn't known. */
export const maskMobile = (mobile: Id = '') => String(mobile).replace(/^(\d{3})\d{4}/, '$1****')

/** Of an identity card. It holds the birthday; an odd `order` is a man's. */
export const identityNumber =
  /^\d{6}(?<year>(19|20)\d\d)(?<month>0[1-9]|1[0-2])(?<day>0[1-9]|[12]\d|3[01])(?<order>\d{3})[\dX]$/i
