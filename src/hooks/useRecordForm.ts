import { shallowReactive, watch } from 'vue'
import { isSame, useHeldForm } from '@/phone/held'

/**
 * The fields of a form that begins with a record. When a newer record comes, whatever the user hasn't changed follows
 * it.
 */
export function useRecordForm<Fields extends object>(read: () => Fields) {
  let known = read()
  const form = shallowReactive({ ...known })
  watch(read, (newer) => {
    const untouched = (Object.keys(newer) as (keyof Fields)[]).filter((key) => isSame(form[key], known[key]))
    for (const key of untouched) Object.assign(form, { [key]: newer[key] })
    known = newer
  })
  useHeldForm(form, () => known)
  return form
}
