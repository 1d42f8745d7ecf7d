/*
 * Keeps who follows whom and who follows which topic, and lists both for the caller. Each follow
 * is a record with the time it began, and the lists are made by filtering these records on the
 * caller's id, sorting them, and turning them into rows. Sorting has to come before the rows are
 * made, because these no longer carry the time. Paging comes after the keyword filter, so a page
 * is cut from the matches alone.
 */
import type { Api, FollowUserItem } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { workName } from '../jobs/workTypes'
import { keywordFilter, pageOf } from '../lists'
import { notifyWhile } from '../notices/notify'
import { resumeOf, shownName } from '../people'
import { follows } from '../posts/posts'
import { topicOf } from '../posts/topics'
import { choice, number } from '../read'
import { refuse } from '../refusal'
import { findUser } from '../users'
import { yearsSince } from '../wording'

/**
 * The user must exist, since the lookup is not checked. Here is_sub tells whether the caller
 * follows this person, also in the list of fans, where it marks those followed back.
 */
const followRow = ({ store, me }: Call, userId: number): FollowUserItem => {
  const person = store.users.get(userId)!
  const { workId, startedOn } = resumeOf(store, person)
  return {
    user_id: person.id,
    avatar: person.avatar,
    real_name: shownName(person),
    sex: person.sex,
    age: yearsSince(store.now(), person.birthday),
    work_name: workName(store, workId),
    join_web_time: startedOn,
    is_sub: follows(store, me, person.id),
  }
}

/** 0 what interests most first, 1 the latest first, 2 the earliest first. */
function inOrder<Row extends { at: number }>(rows: Row[], order: unknown, interest: (row: Row) => number) {
  // The order picks a rank by its position, and the highest rank comes first. Negating the time
  // turns that round: times 5 and 9 rank as -5 and -9 under order 2, so 5 leads. The array passed
  // in is itself sorted.
  const rank = [interest, ({ at }: Row) => at, ({ at }: Row) => -at][choice(order, [0, 1, 2])]!
  return rows.sort((one, other) => rank(other) - rank(one))
}

/** Who follows whom, and which topics. */
export const following = {
  '/home/update_sub_user': ({ sub_user_id }, { store, me }) => {
    const followed = findUser(store, number(sub_user_id)) ?? refuse('该用户不存在')
    if (followed.id === me.id) refuse('不能关注自己')
    const follow = store.follows.find(
      ({ userId, followedId }) => userId === me.id && followedId === followed.id,
    )
    // The same request follows and unfollows, depending on what is found.
    if (follow) store.follows.remove(follow.id)
    else store.follows.add({ userId: me.id, followedId: followed.id, at: store.now() })
    // The variable still holds what was found before the change, so its negation is the new state:
    // true once the follow has been added.
    notifyWhile(store, !follow, followed.id, { kind: 'follow', fromId: me.id })
    const is_sub = follows(store, me, followed.id)
    return new Reply(1, { is_sub }, is_sub ? '关注成功' : '已取消关注')
  },
  '/my/my_sub': ({ keyword, order, page }, call) => {
    const { store, me } = call
    const followed = store.follows.filter(({ userId }) => userId === me.id)
    const mentions = keywordFilter(keyword)
    const rows = inOrder(followed, order, ({ followedId }) => store.users.get(followedId)!.seenAt)
      .map(({ followedId }) => followRow(call, followedId))
      .filter(({ real_name }) => mentions(real_name))
    return { list: pageOf(rows, page) }
  },
  '/my/my_fans': ({ keyword, page }, call) => {
    const { store, me } = call
    const mentions = keywordFilter(keyword)
    const rows = store.follows
      .filter(({ followedId }) => followedId === me.id)
      .sort((one, other) => other.at - one.at)
      .map(({ userId }) => followRow(call, userId))
      .filter(({ real_name }) => mentions(real_name))
    return { list: pageOf(rows, page) }
  },
  '/my/my_ht': ({ keyword, order, page }, { store, me }) => {
    const mentions = keywordFilter(keyword)
    const followed = store.topicFollows.filter(
      ({ userId, topicId }) => userId === me.id && mentions(store.topics.get(topicId)!.title),
    )
    const rows = inOrder(followed, order, ({ topicId }) => store.topics.get(topicId)!.views)
    // The page is cut first, so followers are counted just for the topics on it. The count takes
    // in all users, and is_sub is fixed at 1 because the caller follows each topic listed here.
    return {
      list: pageOf(rows, page).map(({ topicId }) => {
        const { id, title, views } = store.topics.get(topicId)!
        const followers = store.topicFollows.filter((each) => each.topicId === id)
        return { id, title, views_num: views, follow_people: followers.length, is_sub: 1 }
      }),
    }
  },
  '/user/topic_operation': ({ id, status }, { store, me }) => {
    const topic = topicOf(store, id)
    const follow = store.topicFollows.find(({ userId, topicId }) => userId === me.id && topicId === topic.id)
    // Unlike the request for users this one is no toggle: 0 ends the follow, another number starts
    // it, and starting twice adds no second record.
    if (number(status) === 0) store.topicFollows.remove(follow?.id ?? 0)
    else if (!follow) store.topicFollows.add({ userId: me.id, topicId: topic.id, at: store.now() })
    return null
  },
} satisfies Partial<Answers<Api>>
