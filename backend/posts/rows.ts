/*
 * Builds the rows and detail pages for posts and questions, one function for each shape that a
 * client expects. Everything starts from describe, which gathers the common facts in small groups;
 * a row spreads the groups that it wants and renames the rest. The two detail pages share a
 * further step, subject, which adds what concerns saving. The viewer is handed through because
 * likes, follows and saves depend on him.
 */
import type {
  CircleHomePostItem,
  CirclePostDetail,
  FollowedPostItem,
  OwnPostItem,
  PersonPostItem,
  QuestionDetail,
  RecommendedPostItem,
  SavedPostItem,
  SquarePostItem,
  TopicPostItem,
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

/** What there is to tell of a post. Each path has its own choice of it, under names of its own. */
function describe(store: Store, post: CirclePost, viewer?: User) {
  // The groups owner, kind, text and place already carry the names that clients read, so a row can
  // spread them whole; renaming a key here changes every row that does. Without pictures the
  // pictures group is false, and spreading false adds nothing, so files_url is then missing rather
  // than empty. Without a place the coordinates are empty strings, not zeros.
  const owner = ownerOf(store, post)
  const { place } = post
  return {
    name: shownName(owner),
    avatar: owner.avatar,
    work_name: workName(store, resumeOf(store, owner).workId),
    city: post.city,
    area: place?.name || post.city,
    circle: store.circles.get(post.circleId)?.title ?? '',
    owner: { user_id: owner.id, is_sub: follows(store, viewer, owner.id) },
    kind: { type: post.kind === 'question' ? 2 : 1, title: post.title },
    text: {
      content: post.content,
      release_time: ago(store.now(), post.at),
      is_like: flag(viewer && post.likedBy.includes(viewer.id)),
      up_num: post.likedBy.length,
    },
    pictures: post.pictures.length > 0 && { files_url: post.pictures },
    commen_num: commentsOn(store, post.id).length,
    place: {
      address_name: place?.name ?? '',
      address: place?.address ?? '',
      lat: place?.latitude ?? '',
      lng: place?.longitude ?? '',
    },
  } as const
}

/**
 * Taken from what describe returns, so that the two can't drift apart.
 */
type Described = ReturnType<typeof describe>

/** A post with its writer, as most lists show it. */
const written = ({ name, avatar, work_name, city, text, pictures, commen_num }: Described) => ({
  ...text,
  ...pictures,
  avatar,
  real_name: name,
  work_name,
  city,
  commen_num,
})

/**
 * The shared signature lets a list take any of these rows as a parameter. Without a viewer nothing
 * counts as liked by him.
 */
type Row<Item> = (store: Store, post: CirclePost, viewer?: User) => Item

export const topicPostRow: Row<TopicPostItem> = (store, post, viewer) => {
  const known = describe(store, post, viewer)
  return { id: post.id, ...known.owner, ...written(known) }
}

/**
 * Differs from topicPostRow only in the key of the id: gyq_id instead of id.
 */
export const savedPostRow: Row<SavedPostItem> = (store, post, viewer) => {
  const known = describe(store, post, viewer)
  return { gyq_id: post.id, ...known.owner, ...written(known) }
}

/**
 * Leaves out the owner group, so this row has no user_id and no is_sub.
 */
export const followedRow: Row<FollowedPostItem> = (store, post, viewer) => {
  const known = describe(store, post, viewer)
  return { id: post.id, ...known.kind, ...known.place, ...written(known) }
}

/**
 * The same row with user_id and is_sub added.
 */
export const recommendedRow: Row<RecommendedPostItem> = (store, post, viewer) => ({
  ...followedRow(store, post, viewer),
  ...describe(store, post, viewer).owner,
})

/**
 * The owner stands in the viewer's place, so is_like tells whether he likes his own post. The
 * pictures go under imgs here, which is why the ready group with files_url isn't used.
 */
export const ownPostRow: Row<OwnPostItem> = (store, post, owner) => {
  const { kind, text, commen_num } = describe(store, post, owner)
  const imgs = post.pictures
  return { id: post.id, ...kind, ...text, ...(imgs.length > 0 && { imgs }), commen_num }
}

/** On its writer's page: the list says by itself whether it holds posts or questions. */
export const personPostRow: Row<PersonPostItem> = (store, post, viewer) => {
  const { name, avatar, work_name, area, text, pictures, commen_num } = describe(store, post, viewer)
  return {
    id: post.id,
    ...text,
    ...pictures,
    title: post.title,
    avatar,
    user_name: name,
    work_name,
    release_area: area,
    commen_num,
  }
}

export const squareRow: Row<SquarePostItem> = (store, post, viewer) => {
  const known = describe(store, post, viewer)
  // Just the first topic is shown, found by its title because posts keep titles and not ids. If no
  // topic has that title, tag_id, tag and ht_logo are all left out; for a topic with id 12 the
  // logo is /uploads/sites/12.png.
  const topic = store.topics.find(({ title }) => title === post.topics[0])
  // When no circle is found, its four keys are left out together.
  const circle = store.circles.get(post.circleId)
  return {
    id: post.id,
    ...known.owner,
    ...known.kind,
    ...known.text,
    ...known.pictures,
    ...known.place,
    avatar: known.avatar,
    user_name: known.name,
    work_name: known.work_name,
    release_area: known.area,
    commen_num: known.commen_num,
    ...(topic && { tag_id: topic.id, tag: topic.title, ht_logo: `/uploads/sites/${topic.id}.png` }),
    ...(circle && {
      workers_id: circle.id,
      workers_name: circle.title,
      logo: circle.logo,
      members_num: membersOf(store, circle).length,
    }),
  }
}

/**
 * Here logo is the writer's avatar, whereas in squareRow it is the circle's picture.
 */
export const circleHomeRow: Row<CircleHomePostItem> = (store, post, viewer) => {
  const known = describe(store, post, viewer)
  return {
    id: post.id,
    ...known.owner,
    ...known.kind,
    ...known.text,
    ...known.pictures,
    logo: known.avatar,
    user_name: known.name,
    work_name: known.work_name,
    city: known.city,
    comment_num: known.commen_num,
  }
}

/**
 * Tells of this one viewer; collection_num in subject counts everybody's saves.
 */
export const isSaved = (store: Store, post: CirclePost, viewer?: User) =>
  flag(findFavourite(store, viewer, 'gyq', post.id))

/**
 * Both parts have to match: favourites of other kinds lie in the same table, and their listId can
 * be the same number.
 */
const isFavourite =
  (post: CirclePost) =>
  ({ listType, listId }: { listType: string; listId: number }) =>
    listType === 'gyq' && listId === post.id

/** What the pages of a post and of a question share. */
function subject(store: Store, post: CirclePost, viewer?: User) {
  // Takes only the address from the place. The page of a post adds the name and coordinates by
  // itself, the page of a question goes without them.
  const { name, avatar, work_name, area, owner, text, place } = describe(store, post, viewer)
  return {
    ...owner,
    ...text,
    id: post.id,
    user_avatar: avatar,
    user_name: name,
    work_name,
    release_area: area,
    address: place.address,
    title: post.title,
    workers_id: post.circleId,
    is_collection: isSaved(store, post, viewer),
    collection_num: store.favourites.filter(isFavourite(post)).length,
  }
}

const firstWords = 20

/**
 * The title comes after subject is spread and so replaces the one from there. A post without a
 * title gets the first 20 characters of its content; spreading the string splits it by code
 * points, so an emoji at the edge isn't cut in half.
 */
export function postDetail(store: Store, post: CirclePost, viewer?: User): CirclePostDetail {
  // No viewer is needed for this call, because circle, place and pictures are the same for
  // everybody. What depends on him comes from subject.
  const { circle, place, pictures } = describe(store, post)
  return {
    ...subject(store, post, viewer),
    ...place,
    ...pictures,
    title: post.title || [...post.content].slice(0, firstWords).join(''),
    ...(post.topics.length > 0 && { tag: post.topics }),
    worker_name: circle,
  }
}

export function questionDetail(store: Store, post: CirclePost, viewer?: User): QuestionDetail {
  // Renamed to the key that the question page uses. The avatar and the name then go out twice,
  // under the keys from subject and under avatar and userName.
  const { circle: workers_name } = describe(store, post)
  const known = subject(store, post, viewer)
  return { ...known, avatar: known.user_avatar, userName: known.user_name, workers_name }
}
