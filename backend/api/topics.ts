/*
 * Lists topics by popularity, offers titles to writers, and shows one topic with its posts. Topics
 * and posts are joined by title: a post carries the titles of its topics, and both the count and
 * the post list look for them. Reading a topic's details also changes the store, as it counts the
 * view.
 */
import type { Api } from '@contract'
import type { Answers } from '../answering'
import { keywordFilter, pageOf } from '../lists'
import { byInterest, latestPosts } from '../posts/posts'
import { topicPostRow } from '../posts/rows'
import { popularTopics, topicOf, topicRow } from '../posts/topics'
import { choice, number } from '../read'
import { flag } from '../wording'

/** How many the square shows, and how many a writer is offered. */
const hot = 9
/**
 * Cuts the offer after filtering, so a rare title can still be found by its keyword.
 */
const offered = 30

/** What the posts of the workers' circle are about. */
export const topics = {
  '/gyq/get_ht_list': ({ keyword, page, limit, is_host_top }, { store }) => {
    const mentions = keywordFilter(keyword)
    const found = popularTopics(store).filter(({ title, content }) => mentions(title, content))
    // The square gets the first nine whatever page was asked for. Otherwise pages hold 10 or 30.
    const rows = number(is_host_top) ? found.slice(0, hot) : pageOf(found, page, choice(limit, [10, 30]))
    return { list: rows.map((topic) => topicRow(store, topic)) }
  },
  '/gyq/get_ht_tag': ({ keyword }, { store }) => {
    const mentions = keywordFilter(keyword)
    // Looks in the title alone, while the list above also searches the content.
    const found = popularTopics(store).filter(({ title }) => mentions(title))
    return found.slice(0, offered).map(({ title }) => ({ title }))
  },
  '/gyq/get_ht_detail': ({ id }, { store, user }) => {
    const topic = topicOf(store, id)
    // Counted before the answer is built, so the number shown includes this visit. Repeated visits
    // count again.
    topic.views++
    // Without a user the comparison is with undefined, and no follow is found.
    const isFollowed = store.topicFollows.find(
      ({ userId, topicId }) => userId === user?.id && topicId === topic.id,
    )
    return {
      id: topic.id,
      title: topic.title,
      content: topic.content,
      is_sub: flag(isFollowed),
      dev_num: latestPosts(store, ({ topics }) => topics.includes(topic.title)).length,
      views_num: topic.views,
    }
  },
  '/gyq/get_ht_dev_list': ({ tag_id, page, order }, { store, user }) => {
    const { title } = topicOf(store, tag_id)
    const latest = latestPosts(store, ({ topics }) => topics.includes(title))
    // Sorting comes before paging, so order 1 ranks all posts and not just those of one page.
    const sorted = choice(order, [1, 2]) === 1 ? byInterest(store, latest) : latest
    return pageOf(sorted, page).map((post) => topicPostRow(store, post, user))
  },
} satisfies Partial<Answers<Api>>
