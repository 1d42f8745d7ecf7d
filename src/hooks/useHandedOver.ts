import { nextTick, shallowRef } from 'vue'
import { toast } from '@/runtime/feedback'
import { onEvent, usePage, type Page } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'

/** How the page of a form makes sure that it is about the latest record. */
const latest = new WeakMap<Page, () => Promise<boolean>>()

/**
 * The page's form isn't sent before `load` has brought the latest record, or it would undo what another phone has changed
 * meanwhile.
 */
export const loadBeforeSending = (load: () => Promise<boolean>) =>
  latest.set(usePage(), async () => {
    const hasCome = await load()
    // The form follows first.
    await nextTick()
    return hasCome
  })
export const hasLatest = async (page: Page) => (await latest.get(page)?.()) ?? true

/**
 * What the page is about. Its opener hands over what it knows, so that the page has it at once; that may be old, so the
 * latest is fetched every time. `useRecordForm` lets a form follow it.
 */
export function useHandedOver<Name extends keyof AppEvents>(
  event: Name,
  fetchSubject: () => Promise<AppEvents[Name] | undefined>,
) {
  const page = usePage()
  const subject = shallowRef<AppEvents[Name]>()
  onEvent(event, (given) => (subject.value ??= given))

  let hasCome = false
  async function load() {
    const fetched = await fetchSubject()
    if (fetched === undefined) toast('内容已被删除或无法读取', 3000)
    else subject.value = fetched
    return (hasCome = fetched !== undefined)
  }
  loadBeforeSending(load)

  const loadQuietly = () => load().catch(() => false)
  onSecondChance(() => hasCome || loadQuietly())
  page.complete = loadQuietly().then(() => {
    if (subject.value === undefined) page.fail()
    return true
  })
  return subject
}
