/*
 * Reads the form for a post or question and either publishes it or keeps it as a draft, and turns
 * a kept form back into what the editor shows. The form is checked and normalised by readPost
 * first, so both ways store the same shape. What only a published post needs is checked after the
 * draft has branched off.
 */
import type { PostDraft } from '@contract'
import type { PostPaths } from '@contract/paths/posts'
import type { Call, Unchecked } from '../answering'
import { isMember } from '../circles/access'
import { dropDraft, keepDraft } from '../drafts/keeping'
import { list, number, text } from '../read'
import { refuse } from '../refusal'
import { nearestRegion, placeNames } from '../regions'
import { uploadPath } from '../uploads'
import type { WrittenPost } from './records'
import { cityNamed } from './nearby'
import { nameTopics } from './topics'

type Body = Unchecked<PostPaths['/gyq/release_workers']['body']>

const mostPictures = 9

/** "#title#" */
const readTopic = (mark: unknown) => /^#([^\s#]+)#$/.exec(text(mark, 100))?.[1] ?? refuse('话题格式有误')

function readPlace(body: Body): Pick<WrittenPost, 'place' | 'city'> {
  const latitude = number(body.lat)
  const longitude = number(body.lng)
  const address = text(body.address, 200)
  // A zero or missing coordinate means that no place was chosen, and the address is then taken as
  // a city. A known name is brought to its short form, so 厦门市 becomes 厦门; an unknown one stays as
  // typed.
  if (!latitude || !longitude) return { place: undefined, city: cityNamed(address)?.cityName ?? address }
  const { city } = placeNames(nearestRegion(latitude, longitude).id)
  return { place: { name: text(body.address_name, 100), address, latitude, longitude }, city }
}

function readPost({ store, me }: Call, body: Body): WrittenPost {
  const circleId = number(body.workers_id)
  if (circleId && !isMember(store, circleId, me.id)) refuse('您不在这个圈子里，请重新选择')
  // Splitting an empty text gives one empty part, and filter(Boolean) drops it, so no pictures
  // means an empty list.
  const pictures = text(body.files_url).split(',').filter(Boolean).map(uploadPath)
  if (pictures.length > mostPictures) refuse(`最多上传${mostPictures}张图片`)
  return {
    kind: number(body.type) === 2 ? 'question' : 'post',
    title: text(body.title, 20).trim(),
    content: text(body.content, 1500).trim(),
    pictures,
    topics: [...new Set(list(body.topics, readTopic))],
    circleId,
    ...readPlace(body),
  }
}

/** Publishes what was written, or keeps it as a draft. */
export function release(call: Call, body: Body) {
  const { store, me } = call
  const form = readPost(call, body)
  const type = form.kind === 'post' ? 'gyq' : 'gyqTw'
  // A draft returns before the checks below and may lack its title or content. A wrong topic, too
  // many pictures or a circle that he isn't in are refused for drafts as well, in readPost.
  if (number(body.is_release) === 0) return keepDraft(call, body, { type, form })
  if (form.kind === 'question' && !form.title) refuse('请输入问题')
  if (form.kind === 'post' && !form.content) refuse('请输入动态内容')
  // Comes after every refusal in this function, so a form that is turned down doesn't cost the
  // writer his draft.
  dropDraft(call, body, type)
  nameTopics(store, form.topics)
  store.circlePosts.add({ ...form, userId: me.id, likedBy: [], deleted: false, at: store.now() })
}

export function draftForm({ store, origin }: Call, form: WrittenPost): PostDraft {
  // Undoes what readPost did: topics get their # marks back, and the paths are joined with commas
  // as files_url is read. The pictures in imgList carry the origin so that they can be shown.
  const { title, content, topics, pictures, place, circleId } = form
  const circle = store.circles.get(circleId)
  return {
    title,
    content,
    topics: topics.map((topic) => `#${topic}#`),
    imgList: pictures.map((path) => origin + path),
    ...(pictures.length > 0 && { files_url: pictures.join() }),
    position: place?.name
      ? { name: place.name, address: place.address, lat: place.latitude, lng: place.longitude }
      : null,
    workers: circle ? { id: circle.id, name: circle.title } : null,
  }
}
