import { personName, type Id, type RatingKind, type RatingSummary } from '@contract'
import { priceText } from '@/features/maintenance/serviceItem'
import { askRecord } from '@/request/ask'
import { openPage } from '@/runtime/stack'

/** One rating of the list, in the same words for everybody who can be rated. */
export interface Received {
  id: number
  rating: {
    avatar: string
    rate_score_view: string
    create_time: string
    comments: string
    imgs: string[]
  }
  name: string
  score: number
  work?: string
  service?: { id: Id; name: string; price: string }
  open: () => unknown
}

interface Summary {
  name: string
  picture: string
  summary: RatingSummary
}

export interface ReceivedKind {
  summary: (id: Id) => Promise<Summary | undefined>
  list: (id: Id, page: number) => Promise<{ total: number; list: Received[] } | undefined>
}

const detailsPage = '/pagesScoring/scoringDetails'

/** Ratings of a person. `kind` names the side that gave them: `qz` workers, `zp` recruiters. */
const person = (kind: 'qz' | 'zp'): ReceivedKind => {
  const type = kind === 'zp' ? 1 : 0
  return {
    async summary(user_id) {
      const found = await askRecord('/my/rating_details', { type, user_id })
      return found && { name: found.user_name, picture: found.avatar, summary: found }
    },
    async list(user_id, page) {
      const found = await askRecord('/my/rating_list', { type, page, user_id })
      return (
        found && {
          total: found.total,
          list: found.list.map((rating) => ({
            id: rating.id,
            rating,
            name: personName(rating),
            score: rating.rate_score,
            work: [rating.work_name, rating.city].filter(Boolean).join(' | '),
            open: () =>
              openPage(detailsPage, {
                id: user_id,
                from_user_id: rating.to_user_id,
                type: kind,
                rating_id: rating.id,
              }),
          })),
        }
      )
    },
  }
}

export const receivedKinds: Record<Exclude<RatingKind, 'sb'>, ReceivedKind> = {
  zp: person('zp'),
  qz: person('qz'),
  circle: {
    async summary(gyq_id) {
      const found = await askRecord('/gyq/rating_details', { gyq_id })
      return found && { name: found.title, picture: found.logo, summary: found }
    },
    async list(gyq_id, page) {
      const found = await askRecord('/gyq/rating_list', { page, gyq_id })
      return (
        found && {
          total: found.total,
          list: found.list.map((rating) => ({
            id: rating.id,
            rating,
            name: personName(rating),
            score: rating.rate_score,
            open: () =>
              openPage(detailsPage, { id: gyq_id, type: 'circle', from_user_id: rating.to_user_id }),
          })),
        }
      )
    },
  },
  wx: {
    async summary(wx_id) {
      const found = await askRecord('/weixiu/detail_v2', { wx_id })
      return found && { name: found.name || found.real_name, picture: found.user_info.avatar, summary: found }
    },
    async list(wx_id, page) {
      const found = await askRecord('/weixiu/detail_get_evaluation_list', { wx_id, page, type: 0 })
      return (
        found && {
          total: found.total,
          list: found.list.map((rating) => ({
            id: rating.order_people_id,
            rating,
            name: rating.user_name,
            score: rating.rate,
            service: {
              id: rating.wx_id,
              name: rating.name,
              price: priceText(rating),
            },
            open: () => openPage(detailsPage, { id: wx_id, type: 'wx', info: JSON.stringify(rating) }),
          })),
        }
      )
    },
  },
}
