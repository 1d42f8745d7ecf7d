/*
 * Writes job postings and moves them between their states. Forms are read into one posting for
 * each work type, and then either added as new records or laid over an existing one. A posting
 * that goes public gets a new release time and, when it belongs to a circle, is announced there.
 * Closing, opening and republishing share one handler factory, and the owner's list shows the
 * result.
 */
import { placeFields, type Api, type JobPostingEditInfo, type ReleaseState } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { announceJob } from '../circles/jobs'
import { circleOf, ownCircle } from '../circles/access'
import { refuse } from '../refusal'
import { topSince } from '../boosts/lifting'
import { readPostings } from '../jobs/form'
import { pageOf } from '../lists'
import { feeTerms, isOnTab, latestFirst, ownPosting, ownPostingRow } from '../jobs/postings'
import { shownWages, wageLine } from '../jobs/wages'
import { choice, number } from '../read'
import type { Posting, Span } from '../jobs/records'
import { workName } from '../jobs/workTypes'

/** Publishing moves a posting to the front of the lists. A dissolved circle takes no more. */
function setState({ store }: Call, posting: Posting, state: ReleaseState, changes: Partial<Posting> = {}) {
  // True only for the step into state 1. Saving a posting that is already public neither moves it
  // to the front nor announces it again.
  const opens = state === 1 && posting.state !== 1
  // Comes before the assignment, so that a refusal leaves the posting as it was.
  if (opens && posting.circleId) circleOf(store, posting.circleId)
  // The state overrides one that the changes may carry. When the posting does not open, the last
  // argument is false, which Object.assign passes over, and the old release time stays.
  Object.assign(posting, changes, { state }, opens && { releasedAt: store.now() })
  // Announced after the assignment, so the announcement is made from the new content.
  if (opens && posting.circleId) announceJob(store, posting)
}

/**
 * A draft gets a release time too, as the lists sort by it, but only a public posting is announced
 * in its circle.
 */
function publish({ store }: Call, posting: Omit<Posting, 'id' | 'releasedAt'>) {
  const added = store.postings.add({ ...posting, releasedAt: store.now() })
  if (added.circleId && added.state === 1) announceJob(store, added)
}

/** The answer of a path that moves a posting from one state to another. */
const move =
  (from: ReleaseState, to: ReleaseState): Answers<Api>['/my/close_zp'] =>
  ({ zp_id }, call) => {
    const posting = ownPosting(call, zp_id)
    // A request sent twice finds the state already changed and is refused the second time.
    if (posting.state !== from) refuse('职位状态已变化，请刷新后重试')
    setState(call, posting, to)
    return null
  }

/**
 * [3, 5] becomes '3-5'. An unfilled range of zeros becomes '0-0', and its unit is then 0.
 */
const pair = ([low, high]: Span) => `${low}-${high}`
/** A range that was never filled in has no unit. */
const unitOf = <Unit>([, high]: Span, unit: Unit) => (high ? unit : 0)

/**
 * The way back from a stored posting to the form's fields, so what the form sends and what is
 * given here have to stay in step. The wages read '面议' when they are negotiable, whatever range is
 * stored.
 */
function editInfo({ store }: Call, posting: Posting): JobPostingEditInfo {
  const { place, project } = posting
  return {
    type: posting.type,
    work_id: posting.workId,
    work_name: workName(store, posting.workId),
    job_tag_id: posting.tagIds.join(),
    content: posting.content,
    is_fee: posting.isFee,
    is_release: posting.state,
    ...feeTerms(posting),
    fee_ceil: posting.feePercent,
    ...placeFields(place),
    time_limit_unit: unitOf(posting.period, posting.periodUnit),
    jobs: {
      work_id: posting.workId,
      wages: posting.negotiable ? '面议' : pair(shownWages(posting)),
      wages_unit: unitOf(shownWages(posting), posting.wagesUnit),
      wages_view: wageLine(posting),
      people_num: pair(posting.people),
      time_limit: pair(posting.period),
      settlement: posting.settlement,
      is_ex: posting.experience,
    },
    eng: project ?? [],
  }
}

/** Writing postings and looking after them. */
export const posting = {
  '/zp/release': (body, call) => {
    // A new posting starts as 0 or 1. State 2 is accepted only when one is edited.
    const state = choice(body.is_release, [0, 1])
    for (const form of readPostings(call.store, body))
      publish(call, { ...form, userId: call.me.id, circleId: 0, state, deleted: false })
    return null
  },
  '/gyq/release_zp': (body, call) => {
    // The posting belongs to the circle's owner, as the circle check returns him, and goes public
    // at once.
    const { id: circleId, ownerId: userId } = ownCircle(call.store, call.me, number(body.gyq_id))
    for (const form of readPostings(call.store, body))
      publish(call, { ...form, userId, circleId, state: 1, deleted: false })
    return new Reply(200, null, '发布成功')
  },
  '/zp/get_zp_info': ({ zp_id }, call) => editInfo(call, ownPosting(call, zp_id)),
  /** Further work types become postings of their own. */
  '/zp/edit_zp_info': (body, call) => {
    const edited = ownPosting(call, body.id)
    // Only a public posting is held back by being on top. In another state it can be edited.
    if (edited.state === 1 && topSince(call.store, edited)) refuse('职位置顶期间无法修改')
    const state = choice(body.is_release, [0, 1, 2])
    // All forms are read before anything changes. With three work types, the first goes into the
    // edited posting and the other two become new ones.
    const [form, ...others] = readPostings(call.store, body)
    setState(call, edited, state, form)
    // The new postings take writer and circle from the edited one, so work types added to a
    // circle's posting stay in that circle.
    const { userId, circleId } = edited
    for (const other of others) publish(call, { ...other, userId, circleId, state, deleted: false })
    return null
  },
  '/zp/delete_release': ({ id }, call) => {
    // Only marked, so the record stays in the store for what still refers to its id.
    ownPosting(call, id).deleted = true
    return new Reply(200, null, '删除成功')
  },
  '/my/close_zp': move(1, 2),
  '/my/open_zp': move(0, 1),
  '/my/republish_zp': move(2, 1),

  '/my/my_release_list': ({ status_type, type, page }, { store, me }) => {
    // Below 2 everything is listed. 3 keeps the postings made in a circle, and 2 those outside
    // one.
    const kind = number(type)
    const found = store.postings.filter(
      (posting) =>
        posting.userId === me.id &&
        isOnTab(posting, number(status_type)) &&
        (kind < 2 || (kind === 3) === posting.circleId > 0),
    )
    return pageOf(found.sort(latestFirst), page).map((posting) => ownPostingRow(store, posting))
  },
} satisfies Partial<Answers<Api>>
