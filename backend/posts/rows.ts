import type {
  CircleHomePostItem,
  CirclePostDetail,
  CirclePostItem,
  HotPostItem,
  QuestionDetail,
  SquarePostItem,
} from '@contract'
import { membersOf } from '../circles/members'
import { findFavourite } from '../contact/favourites'
import { workName } from '../jobs/workTypes'
import { ownerOf, resumeOf, shownName } from '../people'
import type { User } from '../records'
import type { Store } from '../store'
import { ago, flag } from '../wording'
import { commentsOn } from './comments'
import { follows } from './posts'
import type { CirclePost } from './records'

/** What every path tells of a post, and what each of them calls by a name of its own. */
function describe(store: Store, post: CirclePost, viewer?: User) {
  const owner = ownerOf(store, post)
  return {
    name: shownName(owner),
    avatar: owner.avatar,
    area: post.place?.name || post.city,
    circle: store.circles.get(post.circleId)?.title ?? '',
    record: {
      id: post.id,
      type: post.kind === 'question' ? 2 : 1,
      user_id: owner.id,
      work_name: workName(store, resumeOf(store, owner).workId),
      is_sub: follows(store, viewer, owner.id),
      title: post.title,
      content: post.content,
      release_time: ago(store.now(), post.at),
      is_like: flag(viewer && post.likedBy.includes(viewer.id)),
      up_num: post.likedBy.length,
    },
  } as const
}

const shownPlace = ({ place }: CirclePost) => ({
  address_name: place?.name ?? '',
  address: place?.address ?? '',
  lat: place?.latitude ?? '',
  lng: place?.longitude ?? '',
})

const listed = (store: Store, post: CirclePost) => ({
  ...shownPlace(post),
  files_url: post.pictures,
  commen_num: commentsOn(store, post.id).length,
})

export function postRow(store: Store, post: CirclePost, viewer?: User): CirclePostItem {
  const { record, name, avatar } = describe(store, post, viewer)
  return {
    ...record,
    ...listed(store, post),
    gyq_id: post.id,
    avatar,
    real_name: name,
    city: post.city,
    imgs: post.pictures,
  }
}

export function squareRow(store: Store, post: CirclePost, viewer?: User): SquarePostItem {
  const { record, name, avatar, area, circle } = describe(store, post, viewer)
  return {
    ...record,
    ...listed(store, post),
    avatar,
    user_name: name,
    release_area: area,
    workers_id: post.circleId,
    workers_name: circle,
  }
}

export function hotRow(store: Store, post: CirclePost, viewer?: User): HotPostItem {
  const topic = store.topics.find(({ title }) => title === post.topics[0])
  const circle = store.circles.get(post.circleId)
  return {
    ...squareRow(store, post, viewer),
    tag_id: String(topic?.id ?? ''),
    tag: topic?.title ?? '',
    ht_logo: topic ? `/uploads/sites/${topic.id}.png` : '',
    logo: circle?.logo ?? '',
    members_num: circle ? membersOf(store, circle).length : 0,
  }
}

export function circleHomeRow(store: Store, post: CirclePost, viewer?: User): CircleHomePostItem {
  const { commen_num: comment_num, ...row } = postRow(store, post, viewer)
  return { ...row, comment_num, logo: row.avatar, user_name: row.real_name }
}

export const isSaved = (store: Store, post: CirclePost, viewer?: User) =>
  flag(findFavourite(store, viewer, 'gyq', post.id))

const isFavourite =
  (post: CirclePost) =>
  ({ listType, listId }: { listType: string; listId: number }) =>
    listType === 'gyq' && listId === post.id

/** A post and a question on their own pages. */
function detail(store: Store, post: CirclePost, viewer?: User) {
  const { record, name, avatar, area, circle } = describe(store, post, viewer)
  const subject = {
    ...record,
    user_avatar: avatar,
    user_name: name,
    release_area: area,
    workers_id: post.circleId,
    is_collection: isSaved(store, post, viewer),
    collection_num: store.favourites.filter(isFavourite(post)).length,
  }
  return { subject, name, avatar, circle }
}

const firstWords = 20

export function postDetail(store: Store, post: CirclePost, viewer?: User): CirclePostDetail {
  const { subject, circle } = detail(store, post, viewer)
  return {
    ...subject,
    ...shownPlace(post),
    title: post.title || [...post.content].slice(0, firstWords).join(''),
    tag: post.topics,
    files_url: post.pictures,
    worker_name: circle,
  }
}

export function questionDetail(store: Store, post: CirclePost, viewer?: User): QuestionDetail {
  const { subject, name, avatar, circle } = detail(store, post, viewer)
  return {
    ...subject,
    avatar,
    userName: name,
    address: shownPlace(post).address,
    workers_name: circle,
  }
}
