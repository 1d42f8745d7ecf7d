import { DAY } from '../time'
import type { CirclePostItem, CreativeCenterStats } from '@contract'
import { ownerOf, resumeOf } from '../people'
import { ago, dateText, dayNumber, flag } from '../wording'
import { notifyWhile } from '../notices/notify'
import type { User } from '../records'
import { refuse } from '../refusal'
import { nearestRegion, placeNames } from '../regions'
import type { Store } from '../store'
import { workName } from '../jobs/workTypes'
import { toggleLike } from './comments'
import type { CirclePost } from './records'

export function findPost(store: Store, id: number) {
  const post = store.circlePosts.get(id)
  return post?.deleted ? undefined : post
}

export const postOf = (store: Store, id: number) => findPost(store, id) ?? refuse('该动态已被删除')

export const ownPosts = (store: Store, { id }: User) =>
  store.circlePosts.filter(({ userId, deleted }) => userId === id && !deleted).sort((a, b) => b.at - a.at)

export const follows = (store: Store, user: User | undefined, followedId: number) =>
  flag(store.follows.find((follow) => follow.userId === user?.id && follow.followedId === followedId))

const commentsOn = (store: Store, posts: CirclePost[]) =>
  store.comments.filter(({ postId, deleted }) => !deleted && posts.some(({ id }) => id === postId))

export function postRow(store: Store, post: CirclePost, viewer?: User): CirclePostItem {
  const owner = ownerOf(store, post)
  return {
    id: post.id,
    gyq_id: post.id,
    user_id: owner.id,
    avatar: owner.avatar,
    real_name: owner.realName || owner.nickname,
    work_name: workName(store, resumeOf(store, owner).workId),
    city: placeNames(nearestRegion(owner.latitude, owner.longitude).id).city,
    is_sub: follows(store, viewer, owner.id),
    type: post.kind === 'question' ? 2 : 1,
    title: post.title,
    content: post.content,
    files_url: post.pictures,
    imgs: post.pictures,
    release_time: ago(store.now(), post.at),
    is_like: flag(viewer && post.likedBy.includes(viewer.id)),
    up_num: post.likedBy.length,
    commen_num: commentsOn(store, [post]).length,
  }
}

export function likePost(store: Store, user: User, post: CirclePost) {
  const likes = toggleLike(post, user.id)
  const like = { kind: 'like', fromId: user.id, listType: 'gyq', listId: post.id } as const
  notifyWhile(store, likes, post.userId, like)
}

export function creativeStats(store: Store, user: User): CreativeCenterStats {
  const views = store.views.filter(({ listType, ownerId }) => listType === 'gyq' && ownerId === user.id)
  const comments = commentsOn(store, ownPosts(store, user))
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
