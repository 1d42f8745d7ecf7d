import { ratingItems, type RatingKind } from '@contract'

export const isRatingKind = (kind: string | undefined): kind is RatingKind =>
  kind !== undefined && Object.hasOwn(ratingItems, kind)

/** The rated items of a kind: the name that each travels under, and its label. */
export const itemsOf = (kind: RatingKind) => Object.entries<string>(ratingItems[kind])
