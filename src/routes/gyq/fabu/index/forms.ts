/*
 * Holds the state and the rules of the two kinds of post: a text post with pictures and a place,
 * and a question with a title. Both offer the same `canBeSubmit`, `written`, `fields` and `fill`,
 * told apart by `type`. Topics live inside the text while it is edited; `fields` separates them
 * from the words, and `fill` puts them back.
 */
import type { PostDraft, WorkAddress } from '@contract'
import { shallowReactive, shallowRef } from 'vue'
import { storedPath, wholeAddress } from '@/app/globalData'
import { usePictures } from '@/hooks/usePictures'
import { useHeld } from '@/phone/held'
import { asList } from '@/tool'
import { getLocalPosition, hereFields } from './here'
import { addMarks, readMarks, toMark } from './marks'

/** The pictures of a draft. Its `imgList` may hold paths of the phone that saved it, which show nothing here. */
export function picturesOf({ files_url, imgList }: Partial<PostDraft>) {
  // An array turns into the same comma-joined text as a string does, and the filter drops the
  // empty piece that a missing value leaves.
  const uploaded = String(files_url ?? '')
    .split(',')
    .filter(Boolean)
  return uploaded.length
    ? uploaded.map(wholeAddress)
    : asList(imgList).filter((address) => /^https?:/.test(address))
}

/** A post that is being written. */
export function usePost(topic?: string) {
  const text = shallowRef(topic ? addMarks('', [toMark(topic)]) : '')
  const pictures = usePictures({ most: 9 })
  const position = shallowRef<WorkAddress>()
  /** The phone's own, which goes by another name, too. */
  let own: WorkAddress | undefined
  const isLocating = shallowRef(false)
  useHeld(
    () => (position.value === own ? undefined : position.value),
    (chosen) => (position.value = chosen),
  )

  async function placeFields() {
    // Without a place, `hereFields` may give nothing; spreading that adds no fields.
    if (!position.value) return { position: null, ...(await hereFields()), address_name: '' }
    const { name, address, latitude: lat, longitude: lng } = position.value
    // The comparison is by identity: a restored place with the same name and address is another
    // object and gets no `recommend`.
    const shown = { name, address, lat, lng, ...(position.value === own && { recommend: name }) }
    return { position: shown, ...shown, address_name: name }
  }

  return {
    type: 1 as const,
    text,
    pictures,
    position,
    isLocating,
    /** Begins with the place that the phone is at. */
    async locate() {
      isLocating.value = true
      own = await getLocalPosition()
      // A place that was picked or restored during the wait stays.
      position.value ??= own
      isLocating.value = false
    },
    // A text of topics alone, such as "#封顶#", has no content and can't be submitted.
    canBeSubmit: () => !!readMarks(text.value).content,
    written: () => [text.value, ...pictures.items.map(({ shown }) => shown)],
    async fields() {
      const imgList = await pictures.uploaded()
      // Without a list there are no fields at all; an empty list goes on, just without
      // `files_url`.
      if (!imgList) return
      return {
        title: '',
        ...readMarks(text.value),
        imgList,
        ...(imgList.length > 0 && { files_url: imgList.map(storedPath).join() }),
        ...(await placeFields()),
      }
    },
    fill(draft: Partial<PostDraft>) {
      const { content, topics, position: place } = draft
      // Topics that already stand in the content aren't added twice.
      text.value = addMarks(content ?? '', topics ?? [])
      pictures.restore(picturesOf(draft))
      const { name, address, lat, lng } = place ?? {}
      position.value = name
        ? { name, address: address!, latitude: Number(lat), longitude: Number(lng) }
        : undefined
    },
  }
}

/** A question that is being written. */
export function useQuestion() {
  const question = shallowReactive({ title: '', content: '' })

  return {
    type: 2 as const,
    question,
    canBeSubmit: () => !!question.title.trim(),
    written: () => [question.title, question.content],
    fields: async () => ({ ...question, ...(await hereFields()), address_name: '' }),
    fill: ({ title = '', content = '' }: Partial<PostDraft>) => Object.assign(question, { title, content }),
  }
}
