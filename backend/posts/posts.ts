/*
 * Finds, orders and searches the posts of the circle, switches likes, and counts the figures for a
 * writer. Lists start from latestPosts, which drops deleted posts, and searchPosts gives back a
 * test that fits its wanted parameter. Ranking by interest works on a list that the caller has
 * already chosen.
 */
import type { CreativeCenterStats } from '@contract'
import { shownName } from '../people'
import { DAY, MINUTE } from '../time'
import { dateText, dayNumber, flag } from '../wording'
import { keywordFilter } from '../lists'
import { notifyWhile } from '../notices/notify'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { commentsOn, toggleLike } from './comments'
import type { CirclePost } from './records'

export function findPost(store: Store, id: number) {
  const post = store.circlePosts.get(id)
  return post?.deleted ? undefined : post
}

/**
 * Since refuse doesn't return, callers get a post without having to check for undefined.
 */
export const postOf = (store: Store, id: number) => findPost(store, id) ?? refuse('该动态已被删除')

/** What is there to read, the latest first. */
export const latestPosts = (store: Store, wanted: (post: CirclePost) => boolean = () => true) =>
  store.circlePosts.filter((post) => !post.deleted && wanted(post)).sort((a, b) => b.at - a.at || b.id - a.id)

export const ownPosts = (store: Store, { id }: User) => latestPosts(store, ({ userId }) => userId === id)

/** What moves people comes first, the sooner it did the further. A new post starts at the top. */
export function byInterest(store: Store, posts: CirclePost[]) {
  // Reactions per time, with a comment worth two likes. Nine minutes after it was written, a post
  // with 3 likes and 2 comments has (1 + 3 + 4) / 10 minutes, or 0.8 a minute; one written just
  // now has 1 / 1 and goes above it. The leading 1 lets posts without reactions still rank by age,
  // and MINUTE keeps the divisor from being zero.
  const interest = (post: CirclePost) =>
    (1 + post.likedBy.length + 2 * commentsOn(store, post.id).length) / (store.now() - post.at + MINUTE)
  // The rank is worked out once per post, before sorting, because each one searches the comments.
  const ranked = posts.map((post) => ({ post, rank: interest(post) }))
  return ranked.sort((one, other) => other.rank - one.rank).map(({ post }) => post)
}

/** Finds words in what was written, its topics and its writer's name. */
export function searchPosts(store: Store, keyword: unknown) {
  const mentions = keywordFilter(keyword)
  return ({ userId, title, content, topics }: CirclePost) => {
    return mentions(title, content, ...topics, shownName(store.users.get(userId)!))
  }
}

/**
 * Without a viewer the id is undefined, which matches no follow.
 */
export const follows = (store: Store, user: User | undefined, followedId: number) =>
  flag(store.follows.find((follow) => follow.userId === user?.id && follow.followedId === followedId))

export function likePost(store: Store, user: User, post: CirclePost) {
  const likes = toggleLike(post, user.id)
  const like = { kind: 'like', fromId: user.id, listType: 'gyq', listId: post.id } as const
  notifyWhile(store, likes, post.userId, like)
}

export function creativeStats(store: Store, user: User): CreativeCenterStats {
  // Views are counted by the owner stored with them, comments by going through his posts that
  // aren't deleted.
  const views = store.views.filter(({ listType, ownerId }) => listType === 'gyq' && ownerId === user.id)
  const comments = ownPosts(store, user).flatMap(({ id }) => commentsOn(store, id))
  const fans = store.follows.filter(({ followedId }) => followedId === user.id)
  const yesterday = dayNumber(store.now() - DAY)
  const ofYesterday = (records: { at: number }[]) =>
    records.filter(({ at }) => dayNumber(at) === yesterday).length
  return {
    create_time: dateText(user.joinedAt),
    view_count: views.length,
    yesterday_view_count: ofYesterday(views),
    comments_count: comments.length,
    yesterday_comments_count: ofYesterday(comments),
    fans_count: fans.length,
    yesterday_fans_count: ofYesterday(fans),
  }
}
