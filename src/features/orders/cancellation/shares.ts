import type { CancelConfig } from '@contract'

/** A share as "12.5%". */
export const percent = (scale: number) => `${Math.round(scale * 10_000) / 100}%`

const one = 10n ** 10n
/** Whole numbers don't lose a part of a cent, as fractions do. */
const exact = (amount: number | string) => BigInt(Number(amount).toFixed(10).replace('.', ''))

const shareOf = (fee: string, scale: number) => (Number(fee) * scale).toFixed(3).slice(0, -1)

/** What a liable applicant leaves to the others of a paid fee, and what comes back: amounts in yuan. */
export function sharesOf({ fee, boss_day_scale, platform_collection_scale }: CancelConfig) {
  const rest = exact(fee) * (one - exact(boss_day_scale) - exact(platform_collection_scale))
  const cent = (one * one) / 100n
  return {
    refund: (Number((rest + cent / 2n) / cent) / 100).toFixed(2),
    boss: shareOf(fee, boss_day_scale),
    platform: shareOf(fee, platform_collection_scale),
  }
}
