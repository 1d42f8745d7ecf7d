/**
 * The digits and points of a Chinese keyboard as all others write them. Normalising does more: it makes "m2" of "㎡",
 * whose digit would join the amount before it.
 */
const narrow = (typed: string) =>
  typed
    .replace(/[０-９]/g, (digit) => String.fromCharCode(digit.charCodeAt(0) - 0xfee0))
    .replace(/[。｡．]/g, '.')

/** What of a typed amount can stand: digits, one point, two decimals. It never exceeds what there is. */
export function cleanAmount(typed: string, most = Infinity) {
  const digits = narrow(typed)
    .replace(/[^\d.]/g, '')
    .replace(/\.{2,}/g, '.')
  const amount = /^\d*(\.\d{0,2})?/.exec(digits)![0].replace(/^\./, '0.')
  return Number(amount) > most ? String(most) : amount
}

/** A point ends a whole number: of "12.50" nobody means 1250. */
export const cleanNumber = (typed: string) => narrow(typed).replace(/\..*/s, '').replace(/\D/g, '')

/** A mobile number is pasted with blanks, dashes or the country's code. */
export const cleanPhone = (typed: string) =>
  narrow(typed)
    .replace(/\D/g, '')
    .replace(/^(00)?86(?=1\d{10})/, '')

/**
 * Takes out of a field what can't stand, before its model reads it (`@input.capture`). The cursor stays behind what was
 * typed. What is too long loses some of that, and nothing of what stands behind it.
 */
export function tidyField(event: Event, clean: (typed: string) => string, longest: number) {
  // An input method is still writing. When it ends, the field's model gets an event of its own.
  if ((event as InputEvent).isComposing) return
  const input = event.target as HTMLInputElement
  const { value } = input
  const kept = clean(value)
  if (kept === value && kept.length <= longest) return
  const end = input.selectionEnd!
  // Counted from both ends: either side may have lost something.
  const cursor = Math.max(clean(value.slice(0, end)).length, kept.length - (value.length - end))
  const behind = kept.slice(cursor)
  const before = kept.slice(0, Math.max(0, Math.min(cursor, longest - behind.length)))
  input.value = before + behind
  input.setSelectionRange(before.length, before.length)
}
