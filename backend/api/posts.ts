import type { FollowUserItem } from '@contract'
import type { PostPaths } from '@contract/paths/posts'
import { onceByName } from '../once'
import { Reply, type Answers, type Call } from '../answering'
import { keywordFilter, pageOf } from '../lists'
import { resumeOf } from '../people'
import { yearsSince } from '../wording'
import { creativeStats, follows, likePost, ownPosts, postOf, postRow } from '../posts/posts'
import { choice, number } from '../read'
import { refuse } from '../refusal'
import { workName } from '../jobs/workTypes'

const followRow = ({ store, me }: Call, userId: number): FollowUserItem => {
  const person = store.users.get(userId)!
  const { workId, startedOn } = resumeOf(store, person)
  return {
    user_id: person.id,
    avatar: person.avatar,
    real_name: person.realName || person.nickname,
    sex: person.sex,
    age: yearsSince(store.now(), person.birthday),
    work_name: workName(store, workId),
    join_web_time: startedOn,
    is_sub: follows(store, me, person.id),
  }
}

/** 0 what interests most first, 1 the latest first, 2 the earliest first. */
function inOrder<Row extends { at: number }>(rows: Row[], order: unknown, interest: (row: Row) => number) {
  const rank = [interest, ({ at }: Row) => at, ({ at }: Row) => -at][choice(order, [0, 1, 2])]!
  return rows.sort((one, other) => rank(other) - rank(one))
}

export const posts: Answers<PostPaths> = {
  '/gyq/up_workers': ({ workers_list_id, request_id }, { store, me }) => {
    const post = postOf(store, number(workers_list_id))
    onceByName(store, me.id, request_id, () => likePost(store, me, post))
    return new Reply(200, null, post.likedBy.includes(me.id) ? '已点赞' : '已取消点赞')
  },
  '/my/creative_center': (_body, { store, me }) => creativeStats(store, me),
  '/gyq/my_dev_list': ({ type }, { store, me }) => {
    const kind = choice(type, [0, 1, 2])
    return ownPosts(store, me)
      .map((post) => postRow(store, post, me))
      .filter((row) => !kind || row.type === kind)
  },
  '/gyq/del_my_dev': ({ dev_id }, { store, me }) => {
    const post = postOf(store, number(dev_id))
    if (post.userId !== me.id) refuse('只能删除自己的创作')
    post.deleted = true
    return new Reply(200, null, '删除成功')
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
    return {
      list: pageOf(rows, page).map(({ topicId }) => {
        const { id, title, views } = store.topics.get(topicId)!
        const followers = store.topicFollows.filter((each) => each.topicId === id)
        return { id, title, views_num: views, follow_people: followers.length, is_sub: 1 }
      }),
    }
  },
  '/user/topic_operation': ({ id, status }, { store, me }) => {
    const topic = store.topics.get(number(id)) ?? refuse('该话题不存在')
    const follow = store.topicFollows.find(({ userId, topicId }) => userId === me.id && topicId === topic.id)
    if (number(status) === 0) store.topicFollows.remove(follow?.id ?? 0)
    else if (!follow) store.topicFollows.add({ userId: me.id, topicId: topic.id, at: store.now() })
    return null
  },
}
