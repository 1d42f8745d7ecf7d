import type { Flag, Id } from './answer'
import type { Sex } from './seekers'

/**
 * Who rates what: `zp` a recruiter a worker, `qz` a worker a recruiter, `circle` a member a circle, `wx` a customer a
 * repair, `sb` a customer a machine.
 */
export type RatingKind = 'zp' | 'qz' | 'circle' | 'wx' | 'sb'

/** What is rated beside the whole, with the name that each item travels under. */
export const ratingItems = {
  zp: {
    professional_competence: '专业能力',
    attitude_at_work: '工作态度',
    efficiency_of_attendance: '出勤效率',
    abide_by_the_law: '遵纪守法',
  },
  qz: {
    authenticity_of_post: '岗位真实性',
    salary_and_benefits: '薪资福利',
    service_attitude: '服务态度',
  },
  circle: {
    team_professional_ability: '专业能力',
    comprehensive_quality_of_members: '综合素质',
    team_work_ability: '团队协作',
  },
  wx: { maintenance_quality: '维修质量', service_attitude: '服务态度', service_efficiency: '服务效率' },
  sb: {},
} as const satisfies Record<RatingKind, Record<string, string>>

type ItemName = { [Kind in RatingKind]: keyof (typeof ratingItems)[Kind] }[RatingKind]

/** Scores of the items that a kind has, 0.5 to 5. */
export type ItemScores = Partial<Record<ItemName, Id>>

/** A word for each whole score. */
export const ratingWords = ['很糟糕', '较差', '一般', '还可以', '非常棒'] as const

/** The word for a score; none for 0. */
export const ratingWord = (score: number) => ratingWords[Math.ceil(score) - 1] ?? ''

/** A rating as it is sent. `imgs`: stored paths joined by ",". */
export interface RatingBody extends ItemScores {
  rate_score: string
  comments: string
  imgs: string
}

/** One submitted rating. */
export interface RatingRecord extends ItemScores {
  rate_score: Id
  comments: string
  imgs?: string[]
}

/** The person that is rated. */
export interface RaterInformation {
  avatar: string
  nickname: string
  sex: Sex
  age?: number
  ethnic: string
  strengths?: string
  /** @beyond */
  is_real?: Flag
}

/** What all ratings of somebody or something come to. */
interface RatingSummary extends ItemScores {
  /** 0 without any. */
  rate_score: Id
  rate_score_view: string
}

export interface PersonRatingSummary extends RatingSummary {
  user_name: string
  avatar: string
  reviews_number: number
}

export interface CircleRatingSummary extends RatingSummary {
  title: string
  logo: string
}

interface RatingRowBase {
  avatar: string
  rate_score_view: string
  create_time: string
  comments: string
  imgs?: string[]
}

/** A rating in the list of those that somebody received. */
export interface PersonRatingRow extends RatingRowBase {
  rate_score: Id
  real_name: string
  nickname: string
  work_name: string
  city: string
  /** Who gave it. */
  to_user_id: number
}

/** The same of a circle: nothing tells who gave it but the name. */
export interface CircleRatingRow extends RatingRowBase {
  rate_score: Id
  real_name: string
  gyq_id: number
}

/** A customer's rating of a machine or a repair. */
export interface CustomerRatingRow extends RatingRowBase {
  rate: number
  user_name: string
  order_people_id: number
}

/** A rating of a repair, with the service that was rated. */
export interface ServiceRatingRow extends CustomerRatingRow {
  wx_id: number
  name: string
  amount_unit: 1 | 2
  amount: number
}

export interface RatingPage<Row> {
  /** @beyond */
  total?: number
  list: Row[]
}

/** All ratings, or those below 3, below 4, from 4 on, and with pictures. */
export type RatingSort = 0 | 1 | 2 | 3 | 4

/** Ratings by customers, with how many there are of each sort. */
export interface CustomerRatingPage<Row = CustomerRatingRow> {
  total: number
  list: Row[]
  negative_review_total: number
  medium_review_total: number
  positive_review_total: number
  video_with_pictures_total: number
}
