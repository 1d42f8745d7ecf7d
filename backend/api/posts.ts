/*
 * Serves the posts and questions of the workers' circle: lists, single pages, publishing, likes
 * and deleting. The lists share one course: pick posts with a condition, put them in order, cut
 * out a page and make rows for that page only. They differ in the condition and in the kind of
 * row. Opening a single post also records a view. Paths that take the signed-in user change or
 * list things in his name, while those that take a possibly missing user also serve visitors.
 */
import type { Api, PostType } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { ownDraft } from '../drafts/keeping'
import { view } from '../jobs/encounters'
import { pageOf } from '../lists'
import {
  byInterest,
  creativeStats,
  follows,
  latestPosts,
  likePost,
  ownPosts,
  postOf,
  searchPosts,
} from '../posts/posts'
import { nearestFirst } from '../posts/nearby'
import type { CirclePost } from '../posts/records'
import {
  circleHomeRow,
  followedRow,
  ownPostRow,
  personPostRow,
  postDetail,
  questionDetail,
  recommendedRow,
  squareRow,
} from '../posts/rows'
import { draftForm, release } from '../posts/writing'
import { choice, number, text } from '../read'
import { refuse } from '../refusal'

/**
 * Type 0 lets everything through, 2 keeps the questions and 1 keeps whatever is not a question.
 */
const isOfType = (type: PostType | 0) => (post: CirclePost) =>
  !type || (type === 2) === (post.kind === 'question')

/** A post that leads on, to a topic or a circle. */
const isLinked = ({ kind, topics, circleId }: CirclePost) =>
  kind === 'post' && (topics.length > 0 || circleId > 0)

/** Opens a post for its reader, which its writer sees in his figures. */
function read({ store, user }: Call, id: unknown) {
  // The post is looked up first, so an id that is refused leaves no view behind.
  const post = postOf(store, number(id))
  view(store, user, { listType: 'gyq', listId: post.id, ownerId: post.userId })
  return post
}

/** What people tell the workers' circle and ask it. */
export const posts = {
  '/gyq/get_list': ({ keyword, page, order, is_host }, call) => {
    const { store, user } = call
    // The keyword is prepared once, and the function that comes back is then asked about each
    // post.
    const mentions = searchPosts(store, keyword)
    // A non-zero is_host narrows the list to posts with a topic or a circle, which leaves the
    // questions out.
    const found = latestPosts(store, (post) => mentions(post) && (!number(is_host) || isLinked(post)))
    // 'fj' sorts by distance from the caller's position, and any other order by interest. Both
    // sort the whole list, so the pages follow on from each other.
    const sorted = text(order) === 'fj' ? nearestFirst(found, call.position) : byInterest(store, found)
    return pageOf(sorted, page).map((post) => squareRow(store, post, user))
  },
  '/gyq/gyq_release_dev_list': ({ gyq_id, type, page }, { store, user }) => {
    // The type is checked before the search starts, and only 1 and 2 are accepted, so this list
    // never mixes posts and questions.
    const isWanted = isOfType(choice(type, [1, 2]))
    const found = latestPosts(store, (post) => post.circleId === number(gyq_id) && isWanted(post))
    return pageOf(found, page).map((post) => circleHomeRow(store, post, user))
  },
  '/home/sub_user_dev_list': ({ keyword, page }, { store, caller }) => {
    // A visitor follows nobody, so he gets an empty list instead of a request to sign in.
    if (!caller) return []
    const mentions = searchPosts(store, keyword)
    const found = latestPosts(store, (post) => follows(store, caller, post.userId) === 1 && mentions(post))
    return pageOf(found, page).map((post) => followedRow(store, post, caller))
  },
  '/home/sub_recommend_dev_list': ({ page }, { store, user }) => {
    // Leaves out the user's own posts and those of people he follows. For a visitor the id is
    // undefined, which no writer's id equals, so nothing is left out as his own.
    const found = latestPosts(store, ({ userId }) => userId !== user?.id && !follows(store, user, userId))
    return pageOf(byInterest(store, found), page).map((post) => recommendedRow(store, post, user))
  },
  '/gyq/to_user_dev_list': ({ to_user_id, type, page }, { store, user }) => {
    const isWanted = isOfType(choice(type, [1, 2]))
    const found = latestPosts(store, (post) => post.userId === number(to_user_id) && isWanted(post))
    return pageOf(found, page).map((post) => personPostRow(store, post, user))
  },
  '/gyq/detail': ({ list_id }, call) => postDetail(call.store, read(call, list_id), call.user),
  '/gyq/wenti_detail': ({ dev_id }, call) => questionDetail(call.store, read(call, dev_id), call.user),

  '/gyq/release_workers': (body, call) => {
    // Drafts and finished posts both come through here, and is_release in the body tells them
    // apart.
    release(call, body)
    return null
  },
  '/dxbox/details': ({ id }, call) => {
    const draft = ownDraft(call, id)
    // A draft of the type 'busOppor' has another form, so it is refused here just like one that
    // does not exist.
    return draft && draft.type !== 'busOppor' ? draftForm(call, draft.form) : refuse('草稿不存在')
  },

  '/gyq/up_workers': ({ workers_list_id }, { store, me }) => {
    const post = postOf(store, number(workers_list_id))
    // The like is changed first and likedBy is read afterwards, so the answer names the state that
    // the post is left in. Building the answer earlier would tell the opposite.
    likePost(store, me, post)
    return new Reply(200, null, post.likedBy.includes(me.id) ? '已点赞' : '已取消点赞')
  },
  '/my/creative_center': (_body, { store, me }) => creativeStats(store, me),
  '/gyq/my_dev_list': ({ type }, { store, me }) =>
    ownPosts(store, me)
      .filter(isOfType(choice(type, [0, 1, 2])))
      .map((post) => ownPostRow(store, post, me)),
  '/gyq/del_my_dev': ({ dev_id }, { store, me }) => {
    // Asked again after a lost answer, it is gone already.
    const post = store.circlePosts.get(number(dev_id))
    // A post that is not found has no writer, so it meets the same refusal as somebody else's.
    if (post?.userId !== me.id) return refuse('只能删除自己的创作')
    // The record stays in the table with its mark. A repeated request therefore still finds it,
    // passes the check of the writer and succeeds again.
    post.deleted = true
    return new Reply(200, null, '删除成功')
  },
} satisfies Partial<Answers<Api>>
