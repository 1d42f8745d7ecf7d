/*
 * Brings the answers of several rating paths into one shape, so that a summary and its list can be
 * drawn without knowing who or what is rated. `receivedKinds` is looked up by kind; `summary` and
 * `list` then take the id of the rated one, and the list also a page number. Both pass on an empty
 * result when the request gives no record. Each row keeps the rating as it was sent, because its
 * `open` hands that on to the details page.
 */
import { personName, type Id, type ItemScores, type RatingKind } from '@contract'
import { priceText } from '@/features/maintenance/serviceItem'
import { askRecord, askWithList } from '@/request/ask'
import { openPage } from '@/runtime/stack'

/** One rating of the list, in the same words for everybody who can be rated. */
export interface Received {
  rating: {
    avatar: string
    rate_score_view: string
    create_time: string
    comments: string
    imgs?: string[]
  }
  name: string
  score: Id
  work?: string
  service?: { id: Id; name: string; price: string }
  open: () => unknown
}

interface Summary {
  name: string
  picture: string
  /** The average, and the word for it. */
  score: Id
  word: string
  /** How many have rated, where that is told. */
  raters?: number
  /** The averages of the items. */
  items?: ItemScores
}

export interface ReceivedKind {
  summary: (id: Id) => Promise<Summary | undefined>
  list: (id: Id, page: number) => Promise<{ total?: number; list: Received[] } | undefined>
}

/** A path may tell another rating than the one that was tapped, so its row goes along. */
const openRating = (id: Id, type: RatingKind, rating: object, from_user_id?: Id) =>
  openPage('/pagesScoring/scoringDetails', { id, from_user_id, type, info: JSON.stringify(rating) })

/** Ratings of a person. `kind` names the side that gave them: `qz` workers, `zp` recruiters. */
const person = (kind: 'qz' | 'zp'): ReceivedKind => {
  // These numbers belong to the paths below. `person` in `rated.ts` sends 1 for `zp` as well, but
  // 2 for `qz` where this sends 0, so the two can't share one mapping.
  const type = kind === 'zp' ? 1 : 0
  return {
    // The whole answer serves as `items`, as the averages stand in it beside name and picture.
    // Whoever reads `items` has to pick fields by name, not walk through all of them.
    async summary(user_id) {
      const found = await askRecord('/my/rating_details', { type, user_id })
      return (
        found && {
          name: found.user_name,
          picture: found.avatar,
          score: found.rate_score,
          word: found.rate_score_view,
          raters: found.reviews_number,
          items: found,
        }
      )
    },
    // `work` leaves out what is missing: with a city but no work name it is the city alone,
    // without a stray bar.
    async list(user_id, page) {
      const found = await askWithList('/my/rating_list', { type, page, user_id })
      return (
        found && {
          total: found.total,
          list: found.list.map((rating) => ({
            rating,
            name: personName(rating),
            score: rating.rate_score,
            work: [rating.work_name, rating.city].filter(Boolean).join(' | '),
            open: () => openRating(user_id, kind, rating, rating.to_user_id),
          })),
        }
      )
    },
  }
}

/**
 * `sb` is shut out by the type, so a caller has to rule that kind out before looking it up here.
 */
export const receivedKinds: Record<Exclude<RatingKind, 'sb'>, ReceivedKind> = {
  zp: person('zp'),
  qz: person('qz'),
  circle: {
    async summary(gyq_id) {
      const found = await askRecord('/gyq/rating_details', { gyq_id })
      return (
        found && {
          name: found.title,
          picture: found.logo,
          score: found.rate_score,
          word: found.rate_score_view,
          items: found,
        }
      )
    },
    async list(gyq_id, page) {
      const found = await askWithList('/gyq/rating_list', { page, gyq_id })
      return (
        found && {
          total: found.total,
          list: found.list.map((rating) => ({
            rating,
            name: rating.real_name,
            score: rating.rate_score,
            open: () => openRating(gyq_id, 'circle', rating),
          })),
        }
      )
    },
  },
  wx: {
    // This answer gives neither a number of raters nor averages of items, so both stay undefined.
    async summary(wx_id) {
      const found = await askRecord('/weixiu/detail_v2', { wx_id })
      return (
        found && {
          name: found.name || found.real_name,
          picture: found.user_info.avatar,
          score: found.rate,
          word: found.rate_score_view,
        }
      )
    },
    // The score is called `rate` here, not `rate_score`. `service` takes its id from the row,
    // while `open` passes on the id that the list was asked with.
    async list(wx_id, page) {
      const found = await askWithList('/weixiu/detail_get_evaluation_list', { wx_id, page, type: 0 })
      return (
        found && {
          total: found.total,
          list: found.list.map((rating) => ({
            rating,
            name: rating.user_name,
            score: rating.rate,
            service: { id: rating.wx_id, name: rating.name, price: priceText(rating) },
            open: () => openRating(wx_id, 'wx', rating),
          })),
        }
      )
    },
  },
}
