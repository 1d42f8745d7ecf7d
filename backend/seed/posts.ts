/*
 * Seeds the circle: topics, posts, comments, follows and drafts. Posts and drafts both pass
 * through writtenOf, which turns a short entry into the full form of a post. Comments come after
 * the posts, since they take their times and writers from them. The code relies on post ids, such
 * as popular, so the order of the list of posts matters.
 */
import { landmarks } from '../regions/landmarks'
import { nearestRegion, placeNames } from '../regions'
import type { WrittenPost } from '../posts/records'
import type { Store } from '../store'
import { DAY, HOUR, MINUTE } from '../time'
import { comments, drafts, everyday, popular, posts, remarks, replies, topics, type Written } from './talk'

const site = (number: number) => `/uploads/sites/${number}.png`

/**
 * Here topics is the entry's own list and hides the imported text of that name. A question title
 * decides the kind. Without a question, user 9 still shows just the city, as 9 % 5 = 4; only name
 * and address are replaced in the place.
 */
const writtenOf = ({
  user,
  text,
  pictures = [],
  question = '',
  topics = [],
  circle = 0,
}: Written): WrittenPost => {
  const place = landmarks[(user * 5) % 19]!
  const city = placeNames(nearestRegion(place.latitude, place.longitude).id).city
  return {
    kind: question ? 'question' : 'post',
    title: question,
    content: text,
    pictures: pictures.map(site),
    topics: pictures.length > 0 ? [...topics, everyday] : topics,
    circleId: circle,
    // Nobody tells with a question where he is, and not everybody does with a post.
    place: question || user % 5 === 4 ? { ...place, name: '', address: city } : place,
    city,
  }
}

function seedTopics(store: Store) {
  for (const line of topics.trim().split('\n')) {
    // Single spaces separate the three parts, so a space inside a title or content would shift or
    // cut what follows.
    const [title = '', views, content = ''] = line.split(' ')
    store.topics.add({ title, content, views: Number(views), at: store.now() - 90 * DAY })
  }
}

function seedComments(store: Store) {
  // Adds a comment under a post, or an answer if answeredId finds one. An answer to an answer
  // takes over the threadId, so a thread stays flat under its first comment. The time follows what
  // is answered, or else the post, by 6 to 42 minutes: user 26 comes (5 + 1) * 6 = 36 minutes
  // later.
  const say = (postId: number, userId: number, content: string, answeredId = 0, pictures: number[] = []) => {
    const answered = store.comments.get(answeredId)
    const { at } = answered ?? store.circlePosts.get(postId)!
    return store.comments.add({
      postId,
      userId,
      threadId: answered ? answered.threadId || answered.id : 0,
      answeredId,
      content,
      pictures: pictures.map(site),
      deleted: false,
      likedBy: answeredId ? [] : [7, 15, 23, 31].slice(userId % 5),
      at: at + ((userId % 7) + 1) * 6 * MINUTE,
    })
  }
  // An answer has to come after the comment it answers, because say looks that one up in the
  // store.
  for (const comment of comments) say(...comment)
  const { userId: writer } = store.circlePosts.get(popular)!
  let last = say(popular, 26, '在哪个工地拍的？').id
  // Carries the last id along, so that the words form one chain in which the writer of the post
  // speaks at odd places.
  replies.forEach((words, place) => (last = say(popular, place % 2 ? writer : 28 + place, words, last).id))
  for (const { id, userId, kind } of store.circlePosts.filter(({ id }) => id > 5))
    for (let place = 0; place < (id === popular ? 14 : (id * 7) % 4); place++) {
      // Speakers range from 5 to 44, which keeps the first four users out. Steps of 7 within 40
      // don't repeat a speaker under one post: post 6 hears 23 and then 30.
      const speaker = 5 + ((id * 3 + place * 7) % 40)
      if (speaker !== userId && kind === 'post') say(id, speaker, remarks[(id + place) % remarks.length]!)
    }
}

/** What the workers' circle talks about, and who follows whom. */
export function seedPosts(store: Store) {
  seedTopics(store)
  // The newest post is 30 hours old, which leaves its comments time to follow before now.
  posts.forEach((post, place) =>
    store.circlePosts.add({
      ...writtenOf(post),
      userId: post.user,
      likedBy: [3, 6, 10, 12, 16, 21, 27, 35].slice(place % 3, place < 5 ? 4 : 3 + ((place * 5) % 6)),
      deleted: false,
      at: store.now() - (place * 9 + 30) * HOUR,
    }),
  )
  seedComments(store)
  for (const [userId, followedId] of [
    [4, 1],
    [10, 1],
    [3, 2],
    [6, 2],
    [2, 3],
    [1, 4],
  ] as const)
    store.follows.add({ userId, followedId, at: store.now() - (userId + followedId) * HOUR })

  for (const { user: userId, ...form } of drafts)
    store.drafts.add({
      userId,
      type: form.question ? 'gyqTw' : 'gyq',
      form: writtenOf({ user: userId, ...form }),
      at: store.now() - 5 * HOUR,
    })
}
