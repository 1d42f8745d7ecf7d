import { ratingItems, ratingWord, type ItemScores, type RatingKind } from '@contract'
import type { Store } from '../store'

const average = (scores: number[]) =>
  scores.length && Math.round((scores.reduce((sum, score) => sum + score, 0) / scores.length) * 10) / 10

/** 0 without any. */
export const averageOf = (ratings: { score: number }[]) => average(ratings.map(({ score }) => score))

export const ratingsOf = (store: Store, kind: RatingKind, subjectId: number) =>
  store.ratings
    .filter((rating) => rating.kind === kind && rating.subjectId === subjectId)
    .sort((a, b) => b.at - a.at)

/** The average rating of somebody or something, 0 without any. */
export const ratingOf = (store: Store, kind: RatingKind, subjectId: number) =>
  averageOf(ratingsOf(store, kind, subjectId))

/** The same as it is shown: "4.8", or nothing. */
export const ratingText = (store: Store, kind: RatingKind, subjectId: number) =>
  String(ratingOf(store, kind, subjectId) || '')

/** Names the scores of a kind's items as they travel. */
export const itemScores = (kind: RatingKind, score: (place: number) => number): ItemScores =>
  Object.fromEntries(Object.keys(ratingItems[kind]).map((name, place) => [name, score(place)]))

export function summaryOf(store: Store, kind: RatingKind, subjectId: number) {
  const ratings = ratingsOf(store, kind, subjectId)
  const rate_score = averageOf(ratings)
  return {
    rate_score,
    rate_score_view: ratingWord(rate_score),
    ...itemScores(kind, (place) => average(ratings.map(({ items }) => items[place] ?? 0))),
  }
}
