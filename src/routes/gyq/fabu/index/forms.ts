import type { PostDraft, WorkAddress } from '@contract'
import { shallowReactive, shallowRef } from 'vue'
import { usePictures } from '@/hooks/usePictures'
import { getLocalCity, getLocalPosition } from './here'
import { addMarks, readMarks, toMark } from './marks'

/** Where a post shows no place, and with every question, its writer's city is all that others learn. */
async function placeFields(place?: WorkAddress) {
  if (!place) return { position: null, address_name: '', address: await getLocalCity() }
  const { name, address, latitude: lat, longitude: lng } = place
  return { position: { name, address, lat, lng }, address_name: name, address, lat, lng }
}

/** A post that is being written. */
export function usePost(topic?: string) {
  const text = shallowRef(topic ? addMarks('', [toMark(topic)]) : '')
  const pictures = usePictures({ most: 9 })
  const position = shallowRef<WorkAddress>()
  const isLocating = shallowRef(false)

  return {
    type: 1 as const,
    text,
    pictures,
    position,
    isLocating,
    /** Begins with the place that the phone is at. */
    async locate() {
      isLocating.value = true
      const place = await getLocalPosition()
      position.value ??= place
      isLocating.value = false
    },
    canBeSubmit: () => !!readMarks(text.value).content,
    written: () => [text.value, ...pictures.items.map(({ shown }) => shown)],
    async fields() {
      const imgList = await pictures.uploaded()
      if (!imgList) return
      const files_url = imgList.map((address) => new URL(address).pathname).join()
      return {
        title: '',
        ...readMarks(text.value),
        imgList,
        files_url,
        ...(await placeFields(position.value)),
      }
    },
    fill({ content, topics, imgList, position: place }: Partial<PostDraft>) {
      text.value = addMarks(content ?? '', topics ?? [])
      pictures.restore(imgList ?? [])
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
    fields: async () => ({ ...question, ...(await placeFields()) }),
    fill: ({ title = '', content = '' }: Partial<PostDraft>) => Object.assign(question, { title, content }),
  }
}
