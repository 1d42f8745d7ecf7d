/*
 * Finds the postings or job-seeker posts that suit a query and puts them in order. Both searches
 * build their tests from the query once, filter the whole table with them, and hand the matches to
 * `sorted` with a function that describes each item by the same four ranking figures. A figure of
 * 0 in the query leaves its filter out. The results are stored records, not rows for display, and
 * nothing is cut into pages here.
 */
import { distance, type JobStatus, type SettlementType, type UserLatLng } from '@contract'
import type { JobPaths } from '@contract/paths/jobs'
import type { Call, Unchecked } from '../answering'
import { freshSince, topSince, urgentSince } from '../boosts/lifting'
import { keywordFilter, meets, originOf, readSpan } from '../lists'
import { number, text } from '../read'
import type { Posting, SeekerPost, Span } from './records'
import { within } from '../regions'
import type { Store } from '../store'
import { tagNames, workPath } from './workTypes'
import { ownerOf, resumeOf } from '../people'
import { isPublic } from './postings'
import { wagesInYuan, isStated } from './wages'
import { yearsSince } from '../wording'

type Query = Unchecked<JobPaths['/zp/get_list_v2']['body'] & JobPaths['/qz/get_list_v2']['body']>

/** The filter's own order of the settlement types. */
const settlementFilter: Partial<Record<number, SettlementType>> = { 1: 1, 2: 3, 3: 2, 4: 4, 5: 5 }

/** The slider's ends stand for any number of people and for thirty and more. */
const peopleFilter: Partial<Record<string, string>> = { '0_30': '', '30_30': '30' }

/** The filters that postings and job-seeker posts share. */
function offerFilter(query: Query) {
  const workId = number(query.work_id)
  // 1 asks for offers with a fee, any other figure but 0 for those without.
  const fee = number(query.introductionFee)
  const wages = readSpan(query.wages)
  const monthly = number(query.wages_unit) !== 2
  // Monthly ranges come in thousands: 5 to 8 asks for 5000 to 8000 yuan. A query without a unit
  // counts as monthly, and only unit 2 is compared as it stands.
  const wanted: Span | undefined = wages && monthly ? [wages[0] * 1000, wages[1] * 1000] : wages
  return (offer: Posting | SeekerPost) =>
    (!workId || offer.workId === workId) &&
    (!fee || (fee === 1) === (offer.isFee === 1)) &&
    (!wanted ||
      (isStated(offer) && offer.wagesUnit === (monthly ? 1 : 2) && meets(wagesInYuan(offer), wanted)))
}

interface Ranked {
  /** Since when it is placed at the top, or urgent. The latest comes first. */
  first: number
  place: UserLatLng
  /**
   * Filled from `freshSince`, so a refresh can move an item up among equals.
   */
  releasedAt: number
  views: number
}

/** The lists and the search have codes of their own. */
const isNearestFirst = ({ order }: Query) => text(order) === '2' || text(order) === 'distance'

/** What puts an item before others. Of equals the latest comes first. */
function rankBy(query: Query, from: UserLatLng | undefined): (item: Ranked) => number {
  const order = text(query.order)
  // The distance is negated because the highest rank comes first. Without a known origin this
  // order falls through to the last one, by `first`.
  if (from && isNearestFirst(query)) return ({ place }) => -distance(from, place)
  if (order === 'hot') return ({ views }) => views
  // One rank for all leaves the order to `releasedAt`.
  if (order === '1' || order === 'new') return () => 0
  return ({ first }) => first
}

function sorted<Item>(items: Item[], query: Query, call: Call, describe: (item: Item) => Ranked) {
  const rankOf = rankBy(query, originOf(query, call))
  // Each item is described once, before sorting, since finding its figures searches other tables
  // and a comparison would repeat that many times. The mapping also makes a new array, so sorting
  // leaves the one passed in as it was.
  return items
    .map((item) => {
      const ranked = describe(item)
      return { item, rank: rankOf(ranked), at: ranked.releasedAt }
    })
    .sort((one, other) => other.rank - one.rank || other.at - one.at)
    .map(({ item }) => item)
}

/**
 * `view` keeps one row for each user and item, so this counts different users, not openings.
 */
const viewsOf = (store: Store, listType: 'zp' | 'qz', id: number) =>
  store.views.filter((view) => view.listType === listType && view.listId === id).length

export function findPostings(query: Query, call: Call) {
  const { store } = call
  const suits = offerFilter(query)
  const mentions = keywordFilter(query.keyword)
  const cityId = number(query.city_id)
  // The code is translated through `settlementFilter`: 2 finds postings with settlement 3. A code
  // without an entry, such as 9, finds nothing.
  const settlement = number(query.settlement)
  const peopleText = text(query.people_num)
  // Ranges with an entry in the table are replaced before they are read: "30_30" is read as "30",
  // others as they came.
  const people = readSpan(peopleFilter[peopleText] ?? peopleText)

  // A posting placed at the top for the queried city passes even if it lies elsewhere. The other
  // filters still hold for it.
  const found = store.postings.filter(
    (posting) =>
      isPublic(posting) &&
      suits(posting) &&
      (within(posting.regionId, cityId) || topSince(store, posting, cityId) > 0) &&
      (!settlement || posting.settlement.some((each) => each === settlementFilter[settlement])) &&
      meets(posting.people, people) &&
      mentions(
        workPath(store, posting.workId),
        ...tagNames(store, posting.tagIds),
        posting.content,
        posting.place.name,
        posting.place.address,
      ),
  )
  return sorted(found, query, call, (posting) => ({
    first: topSince(store, posting, cityId),
    place: posting.place,
    releasedAt: freshSince(store, posting, 'BOSS_REFRESH_POSITION'),
    views: viewsOf(store, 'zp', posting.id),
  }))
}

/** All that one worker looks for is equally near: his first post comes before anybody's second one. */
function inTurns(posts: SeekerPost[]) {
  const turns = new Map<number, number>()
  const taken = posts.map((post) => {
    // Posts in the order A1, A2, B1 get the turns 0, 1, 0 and come out as A1, B1, A2. The sort is
    // stable, so within a turn the order by distance stays.
    const turn = turns.get(post.userId) ?? 0
    turns.set(post.userId, turn + 1)
    return { post, turn }
  })
  return taken.sort((one, other) => one.turn - other.turn).map(({ post }) => post)
}

export function findSeekerPosts(query: Query, call: Call) {
  const { store } = call
  const suits = offerFilter(query)
  const mentions = keywordFilter(query.keyword)
  const cityId = number(query.city_id)
  const status = number(query.type) as JobStatus | 0
  const sex = number(query.sex)
  const ages = readSpan(query.age)

  // The region test runs both ways: a post for a place inside the queried one passes, and so does
  // one for a place around it. Age, sex, status and strengths belong to the worker, so they are
  // looked up for each post.
  const found = store.seekerPosts.filter((post) => {
    const owner = ownerOf(store, post)
    const { jobStatus, strengths } = resumeOf(store, owner)
    const age = yearsSince(store.now(), owner.birthday)
    return (
      suits(post) &&
      (post.cityId === 0 ||
        within(post.cityId, cityId) ||
        within(cityId, post.cityId) ||
        urgentSince(store, post, cityId) > 0) &&
      (!status || jobStatus === status) &&
      (!sex || owner.sex === sex) &&
      meets([age, age], ages) &&
      mentions(workPath(store, post.workId), ...tagNames(store, post.tagIds), strengths, owner.realName)
    )
  })
  // The place is the worker's own, not the city of the post, which is why all his posts are
  // equally far away.
  const posts = sorted(found, query, call, (post) => ({
    first: urgentSince(store, post, cityId),
    place: ownerOf(store, post),
    releasedAt: freshSince(store, post, 'NR_REFRESH_YOUR_RESUME'),
    views: viewsOf(store, 'qz', post.id),
  }))
  return isNearestFirst(query) ? inTurns(posts) : posts
}
