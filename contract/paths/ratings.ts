import type { Id, Path } from '../answer'
import type {
  CircleRatingRow,
  CircleRatingSummary,
  CustomerRatingPage,
  PersonRatingRow,
  PersonRatingSummary,
  RaterInformation,
  RatingBody,
  RatingPage,
  RatingRecord,
  RatingSort,
  ServiceRatingRow,
} from '../ratings'

export interface RatingPaths {
  /** `type`: 1 a worker, 2 a recruiter. */
  '/my/raterInformation': Path<{ type: 1 | 2; user_id: Id }, RaterInformation>

  /** `type`: 1 a recruiter rates a worker, 0 a worker a recruiter. */
  '/user/rate_user_score': Path<
    RatingBody & {
      type: 0 | 1
      rate_user_id: Id
      /** The job that is rated. Ours: a backend may leave it unread. */
      order_people_id?: Id
    },
    null
  >
  '/gyq/add_gyq_rate': Path<RatingBody & { gyq_id: Id }, null>
  '/weixiu/scoring_process': Path<RatingBody & { order_people_id: Id }, null>
  '/device/scoring_process': Path<RatingBody & { order_people_id: Id }, null>

  /** The signed-in user's own rating of somebody. */
  '/user/score_info': Path<{ type: 1; to_user_id: Id }, RatingRecord>
  /** `from_user_role_type`: 0 given by a worker, 1 by a recruiter. Of several it tells one. */
  '/user/score_info_by_user_id': Path<
    { type: 1; to_user_id: Id; from_user_id: Id; from_user_role_type: 0 | 1 },
    RatingRecord
  >
  /** Names no rater: it may tell any rating of the circle. */
  '/gyq/get_gyq_rate_details': Path<{ gyq_id: Id }, RatingRecord>
  '/weixiu/scoring_echo': Path<{ order_people_id: Id }, RatingRecord>
  '/device/scoring_echo': Path<{ order_people_id: Id }, RatingRecord>

  /** `type`: 0 received as a recruiter, 1 as a worker. */
  '/my/rating_details': Path<{ type: 0 | 1; user_id: Id }, PersonRatingSummary>
  '/my/rating_list': Path<{ type: 0 | 1; page: number; user_id: Id }, RatingPage<PersonRatingRow>>
  '/gyq/rating_details': Path<{ gyq_id: Id }, CircleRatingSummary>
  '/gyq/rating_list': Path<{ page: number; gyq_id: Id }, RatingPage<CircleRatingRow>>
  '/weixiu/detail_get_evaluation_list': Path<
    { wx_id: Id; page: number; type: RatingSort },
    CustomerRatingPage<ServiceRatingRow>
  >
  /** Those of one service. */
  '/weixiu/get_detail_wx_evaluation_list': Path<
    { id: Id; page: number; type: RatingSort },
    CustomerRatingPage<ServiceRatingRow>
  >
  '/device/get_detail_sb_evaluation_list': Path<
    { id: Id; page: number; type: RatingSort },
    CustomerRatingPage
  >
}
