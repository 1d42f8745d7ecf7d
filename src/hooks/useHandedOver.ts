import { shallowRef } from 'vue'
import { onEvent, onShow, usePage } from '@/runtime/page'

/** What the page is about: its opener hands it over by an event; when nobody does, as after a reload, it is fetched. */
export function useHandedOver<Name extends keyof AppEvents>(
  event: Name,
  fetchSubject: () => Promise<AppEvents[Name] | undefined>,
) {
  const page = usePage()
  const subject = shallowRef<AppEvents[Name]>()
  onEvent(event, (given) => (subject.value = given))

  async function load() {
    if (subject.value !== undefined) return
    const fetched = await fetchSubject().catch(() => undefined)
    subject.value ??= fetched
    if (subject.value === undefined) page.fail()
  }
  // The opener speaks as soon as the page shows.
  onShow(() => setTimeout(load))
  return subject
}
