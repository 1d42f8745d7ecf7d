/*
 * Finds and creates topics, orders them by views and turns them into rows with a coloured label.
 * Posts refer to topics by title, so a title has to exist here before it can be found from a post.
 */
import type { CircleTopic } from '@contract'
import { refuse } from '../refusal'
import { number } from '../read'
import type { Store } from '../store'
import { DAY } from '../time'
import type { Topic } from './records'

export const topicOf = (store: Store, id: unknown) => store.topics.get(number(id)) ?? refuse('该话题不存在')

/** Makes the topics that a writer has made up. */
export function nameTopics(store: Store, titles: string[]) {
  // Looking again before each add means that a title given twice is added once.
  for (const title of titles)
    if (!store.topics.find((topic) => topic.title === title))
      store.topics.add({ title, content: '', views: 0, at: store.now() })
}

export const popularTopics = (store: Store) => store.topics.all.sort((one, other) => other.views - one.views)

const manyViews = 8000

function labelOf(store: Store, { views, at }: Topic) {
  // Views are checked before age: a topic of two days with 8000 views is 热, with 7999 it is 新. At
  // exactly seven days the second label is gone.
  if (views >= manyViews) return ['热', '#ffffff', '#f5483b'] as const
  if (store.now() - at < 7 * DAY) return ['新', '#ffffff', '#2aaf6c'] as const
  return ['', '', ''] as const
}

export function topicRow(store: Store, topic: Topic): CircleTopic {
  const [tag_text, tag_text_color, tag_text_background_color] = labelOf(store, topic)
  return {
    id: topic.id,
    title: topic.title,
    content: topic.content,
    tag_text,
    tag_text_color,
    tag_text_background_color,
    views_num: topic.views,
  }
}
