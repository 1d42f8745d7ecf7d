/*
 * Takes ratings of people, circles, repairs and machines, and reads them back as single records,
 * lists and summaries. The handlers that take a rating first settle who or what is rated and
 * whether the caller may do it, then hand over to one shared function that checks the scores,
 * turns down a repeat and stores the record. A rating is identified by its rater, kind, subject
 * and order, and the reading handlers search by these same fields. Lists are filtered before they
 * are cut into pages, and rows are built only for the page asked for.
 */
import {
  ratingItems,
  ratingWord,
  type CustomerRatingPage,
  type RatingBody,
  type RatingKind,
  type RatingRecord,
  type RatingSort,
  type ServiceRatingRow,
} from '@contract'
import type { RatingPaths } from '@contract/paths/ratings'
import type { Answers, Call, Unchecked } from '../answering'
import { circleOf, isMember } from '../circles/access'
import { resumeOf, shownName } from '../people'
import { pageOf } from '../lists'
import { ago, yearsSince } from '../wording'
import { canRate } from '../equipment/trades'
import { serviceOffer } from '../maintenance/rows'
import { providerOfRepair } from '../maintenance/sides'
import { jobBetween } from '../ratings/jobs'
import type { Rating } from '../ratings/records'
import { itemScores, ratingsOf, summaryOf } from '../ratings/summary'
import { choice, number, text } from '../read'
import { refuse } from '../refusal'
import { uploadPath } from '../uploads'
import { nearestRegion, placeNames } from '../regions'
import { workName } from '../jobs/workTypes'
import { findUser } from '../users'

/** Half stars from 0.5 to 5. */
function readScore(value: unknown) {
  // Doubling the score turns the test for half steps into one for whole numbers: 1.5 becomes 3 and
  // passes, 1.3 becomes 2.6 and is refused. NaN fails the comparisons and is refused too.
  const score = number(value)
  return score >= 0.5 && score <= 5 && Number.isInteger(score * 2) ? score : refuse('请先打分')
}

/**
 * Shared by the four paths that take a rating. Callers must have checked the right to rate
 * beforehand, since nothing here looks at it.
 */
function rate(
  { store, me }: Call,
  about: Pick<Rating, 'kind' | 'subjectId' | 'orderId'>,
  body: Unchecked<RatingBody>,
) {
  const { kind, subjectId, orderId } = about
  // The whole rating is read before the search for an earlier one, so incomplete input is refused
  // with its own message even if the subject was already rated. Item scores are stored by
  // position, in the key order of ratingItems for this kind. Reordering those keys would attach
  // stored scores to the wrong items when recordOf reads them back.
  const rating = {
    ...about,
    raterId: me.id,
    score: readScore(body.rate_score),
    items: Object.keys(ratingItems[kind]).map((name) => readScore((body as Record<string, unknown>)[name])),
    comment: text(body.comments, Infinity).trim() || refuse('请输入您的评分描述'),
    pictures: text(body.imgs, 10_000).split(',').filter(Boolean).map(uploadPath),
  }
  // The order is part of the match, so two jobs between the same people can be rated separately. A
  // circle rating has order 0, which leaves a member one rating per circle.
  const earlier = store.ratings.find(
    (rating) =>
      rating.raterId === me.id &&
      rating.kind === kind &&
      rating.subjectId === subjectId &&
      rating.orderId === orderId,
  )
  if (earlier) refuse('您已经评价过了')
  store.ratings.add({ ...rating, at: store.now() })
  return null
}

function ownRepair({ store, me }: Call, id: unknown) {
  const repair = store.repairs.get(number(id))
  // A missing repair gives undefined here and gets the same refusal as somebody else's.
  if (repair?.customerId !== me.id) refuse('订单不存在')
  // Ownership was settled above, so only the customer himself learns that his repair isn't
  // finished yet.
  return repair.step === 'finished' ? repair : refuse('服务完成后才能评价')
}

function ownPurchase({ store, me }: Call, id: unknown) {
  const trade = store.trades.get(number(id))
  return trade && canRate(trade, me.id) ? trade : refuse('订单不存在')
}

/**
 * Takes undefined so that callers can pass on the result of a search as it is; the refusal for a
 * missing rating is kept in this one place.
 */
const recordOf = (rating: Rating | undefined): RatingRecord => {
  const { kind, score, items, comment, pictures } = rating ?? refuse('该评价不存在')
  // An item that has no stored score at its position is shown as 0.
  return {
    rate_score: score,
    comments: comment,
    imgs: pictures,
    ...itemScores(kind, (place) => items[place] ?? 0),
  }
}

/** The latest rating that one has given the other. */
const ratingBetween = ({ store }: Call, kinds: RatingKind[], raterId: number, subjectId: unknown) =>
  store.ratings.all.findLast(
    (rating) =>
      kinds.includes(rating.kind) && rating.raterId === raterId && rating.subjectId === number(subjectId),
  )

/** What every list tells of a rating. */
const rowBase = ({ store }: Call, { raterId, score, comment, pictures, at }: Rating) => ({
  avatar: store.users.get(raterId)!.avatar,
  rate_score_view: ratingWord(score),
  create_time: ago(store.now(), at),
  comments: comment,
  imgs: pictures.length ? pictures : undefined,
})

/**
 * One page of the ratings that a person received in one role. Looking up the resume and the region
 * for every row is kept to that page, because pageOf runs before map.
 */
const ofPerson = (call: Call, kind: RatingKind, subjectId: unknown, page: unknown) => ({
  list: pageOf(ratingsOf(call.store, kind, number(subjectId)), page).map((rating) => {
    // Relies on raters staying in the store: a rating whose rater is gone would break the whole
    // page.
    const rater = call.store.users.get(rating.raterId)!
    return {
      ...rowBase(call, rating),
      rate_score: String(rating.score),
      real_name: rater.realName,
      nickname: rater.nickname,
      work_name: workName(call.store, resumeOf(call.store, rater).workId),
      city: placeNames(nearestRegion(rater.latitude, rater.longitude).id).city,
      to_user_id: rater.id,
    }
  }),
})

/**
 * Sorts 1 to 3 split the scores without gap or overlap: 2.5 is negative, 3 and 3.5 are medium, 4
 * and above positive. Sort 4 cuts across them, so the counts of all tabs may add up to more than
 * the total.
 */
const ofSort: Record<RatingSort, (rating: Rating) => boolean> = {
  0: () => true,
  1: ({ score }) => score < 3,
  2: ({ score }) => score >= 3 && score < 4,
  3: ({ score }) => score >= 4,
  4: ({ pictures }) => pictures.length > 0,
}

/** What customers say of a repair or a machine. */
function fromCustomers(
  call: Call,
  ratings: Rating[],
  { page, type }: Unchecked<{ page: number; type: RatingSort }>,
): CustomerRatingPage {
  // The counts come from all given ratings, whichever tab is open, so the numbers on the tabs
  // don't change when the user switches between them. Only the list uses the chosen sort.
  const count = (sort: RatingSort) => ratings.filter(ofSort[sort]).length
  const found = ratings.filter(ofSort[choice(type, [0, 1, 2, 3, 4])])
  return {
    total: ratings.length,
    negative_review_total: count(1),
    medium_review_total: count(2),
    positive_review_total: count(3),
    video_with_pictures_total: count(4),
    list: pageOf(found, page).map((rating) => ({
      ...rowBase(call, rating),
      user_name: shownName(call.store.users.get(rating.raterId)!),
      rate: rating.score,
      order_people_id: rating.orderId,
    })),
  }
}

/** The same of repairs, with the service that each was about. */
function ofRepairs(
  call: Call,
  ratings: Rating[],
  query: Unchecked<{ page: number; type: RatingSort }>,
): CustomerRatingPage<ServiceRatingRow> {
  const { store } = call
  const found = fromCustomers(call, ratings, query)
  // Runs on the finished page, so services are looked up only for the rows that are shown.
  const list = found.list.map((rating) => {
    // For this kind the order id of a rating is the id of the repair, so the repair must still be
    // in the store.
    const { service } = store.repairs.get(rating.order_people_id)!
    const { id, name, amount_unit, amount } = serviceOffer(store, service)
    return { ...rating, wx_id: id, name, amount_unit, amount }
  })
  return { ...found, list }
}

/**
 * Anything other than 1 counts as 'qz', a missing type included. Writing and reading both go
 * through this, so they agree on the kind.
 */
const receivedAs = (type: unknown) => (number(type) === 1 ? 'zp' : 'qz')

export const ratings: Answers<RatingPaths> = {
  '/my/raterInformation': ({ user_id }, { store }) => {
    const user = findUser(store, number(user_id)) ?? refuse('该用户不存在')
    return {
      avatar: user.avatar,
      nickname: shownName(user),
      sex: user.sex,
      age: yearsSince(store.now(), user.birthday),
      ethnic: user.ethnic,
      strengths: resumeOf(store, user).strengths,
    }
  },

  '/user/rate_user_score': ({ type, rate_user_id, order_people_id, ...body }, call) => {
    const kind = receivedAs(type)
    const subjectId = number(rate_user_id)
    // The id of the job found is stored with the rating, not the number the request sent, which
    // may be absent.
    const order = jobBetween(call.store, kind, call.me.id, subjectId, number(order_people_id))
    return rate(call, { kind, subjectId, orderId: order.id }, body)
  },
  '/gyq/add_gyq_rate': ({ gyq_id, ...body }, call) => {
    const subjectId = number(gyq_id)
    // Membership comes first, so the owner's refusal below is reached only by members.
    if (!isMember(call.store, subjectId, call.me.id)) refuse('加入圈子后才能评价')
    if (circleOf(call.store, subjectId).ownerId === call.me.id) refuse('不能评价自己的圈子')
    // A circle has no order, and the fixed 0 makes a second rating by the same member count as a
    // repeat.
    return rate(call, { kind: 'circle', subjectId, orderId: 0 }, body)
  },
  '/weixiu/scoring_process': ({ order_people_id, ...body }, call) => {
    const repair = ownRepair(call, order_people_id)
    // The rating goes to the provider and not to the service. The service can be recovered through
    // the repair, whose id is kept as the order.
    const { id: subjectId } = providerOfRepair(call.store, repair)
    return rate(call, { kind: 'wx', subjectId, orderId: repair.id }, body)
  },
  '/device/scoring_process': ({ order_people_id, ...body }, call) => {
    // The machine is the subject, so the ratings from its different buyers come together, while
    // the trade id keeps repeated purchases apart.
    const { id, machine } = ownPurchase(call, order_people_id)
    return rate(call, { kind: 'sb', subjectId: machine.id, orderId: id }, body)
  },

  '/user/score_info': ({ to_user_id }, call) =>
    recordOf(ratingBetween(call, ['zp', 'qz'], call.me.id, to_user_id)),
  '/user/score_info_by_user_id': ({ to_user_id, from_user_id, from_user_role_type }, call) =>
    recordOf(ratingBetween(call, [receivedAs(from_user_role_type)], number(from_user_id), to_user_id)),
  '/gyq/get_gyq_rate_details': ({ gyq_id }, call) =>
    recordOf(ratingBetween(call, ['circle'], call.me.id, gyq_id)),
  '/weixiu/scoring_echo': ({ order_people_id }, { store }) =>
    recordOf(store.ratings.find(({ kind, orderId }) => kind === 'wx' && orderId === number(order_people_id))),
  '/device/scoring_echo': ({ order_people_id }, { store }) =>
    recordOf(store.ratings.find(({ kind, orderId }) => kind === 'sb' && orderId === number(order_people_id))),

  '/my/rating_details': ({ type, user_id }, { store }) => {
    const user = findUser(store, number(user_id)) ?? refuse('该用户不存在')
    return {
      user_name: shownName(user),
      avatar: user.avatar,
      reviews_number: ratingsOf(store, receivedAs(type), user.id).length,
      ...summaryOf(store, receivedAs(type), user.id),
    }
  },
  '/my/rating_list': ({ type, page, user_id }, call) => ofPerson(call, receivedAs(type), user_id, page),
  '/gyq/rating_details': ({ gyq_id }, { store }) => {
    const circle = store.circles.get(number(gyq_id)) ?? refuse('圈子不存在或已解散')
    return { title: circle.title, logo: circle.logo, ...summaryOf(store, 'circle', circle.id) }
  },
  '/gyq/rating_list': ({ page, gyq_id }, call) => ({
    list: pageOf(ratingsOf(call.store, 'circle', number(gyq_id)), page).map((rating) => ({
      ...rowBase(call, rating),
      rate_score: String(rating.score),
      real_name: shownName(call.store.users.get(rating.raterId)!),
      gyq_id: rating.subjectId,
    })),
  }),

  '/weixiu/detail_get_evaluation_list': ({ wx_id, ...query }, call) =>
    ofRepairs(call, ratingsOf(call.store, 'wx', number(wx_id)), query),
  '/weixiu/get_detail_wx_evaluation_list': ({ id, ...query }, call) => {
    const { store } = call
    const service = store.services.get(number(id)) ?? refuse('该服务已下架')
    // Ratings are stored under the provider, so those of one service are picked out by way of
    // their repairs. A rating whose repair is gone drops out here, before ofRepairs would need
    // that repair.
    const isAbout = ({ orderId }: Rating) => store.repairs.get(orderId)?.service.id === service.id
    return ofRepairs(call, ratingsOf(store, 'wx', service.providerId).filter(isAbout), query)
  },
  '/device/get_detail_sb_evaluation_list': ({ id, ...query }, call) =>
    fromCustomers(call, ratingsOf(call.store, 'sb', number(id)), query),
}
