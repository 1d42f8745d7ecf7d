import { ratingItems, type RatingKind } from '@contract'
import { picture } from '@/picture'

export const isRatingKind = (kind: string | undefined): kind is RatingKind =>
  kind !== undefined && Object.hasOwn(ratingItems, kind)

/** The faces beside the words for whole scores, 1 to 5. */
export const face = (score: number) => picture(`/static/img/generalPurpose/img-expression${score}.png`)

/** The rated items of a kind: the name that each travels under, and its label. */
export const itemsOf = (kind: RatingKind) => Object.entries<string>(ratingItems[kind])
