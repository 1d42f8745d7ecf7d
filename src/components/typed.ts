/** What of a typed amount can stand: digits, one point, two decimals. It never exceeds what there is. */
export function cleanAmount(typed: string, most = Infinity) {
  const digits = typed.replace(/[^\d.]/g, '').replace(/\.{2,}/g, '.')
  const amount = /^\d*(\.\d{0,2})?/.exec(digits)![0].replace(/^\./, '0.')
  return Number(amount) > most ? String(most) : amount
}

/** A point ends a whole number: of "12.50" nobody means 1250. */
export const cleanNumber = (typed: string) => typed.replace(/[.。].*/s, '').replace(/\D/g, '')
