import { onBeforeUnmount, onMounted } from 'vue'
import { usePage, type Page } from '@/runtime/page'
import { onPhone } from './device'

/** What the user has put into each part of a page's form, in the order in which these were set up. */
const parts = new WeakMap<Page, (() => unknown)[]>()
/** What forms held when the phone ended the app, by their pages' addresses, until these are drawn again. */
export const heldBefore = new Map<string, unknown[]>()
/** The same for pages that are drawn, until its part takes it. */
const given = new WeakMap<Page, unknown[]>()

/** Missing for a page without a form. */
export const heldOn = (page: Page) => heldBefore.get(page.address) ?? parts.get(page)?.map((read) => read())

/**
 * Keeps a part of a form while a phone ends the app, and gives it back. `read` gives nothing while the user has changed
 * nothing. What is kept can be read on the phone: never a password, a code or a number that proves who somebody is.
 */
export function useHeld<Value>(read: () => Value | undefined, take: (value: Value) => void) {
  if (!onPhone) return
  const page = usePage()
  if (!parts.has(page)) {
    parts.set(page, [])
    given.set(page, heldBefore.get(page.address) ?? [])
    heldBefore.delete(page.address)
  }
  const all = parts.get(page)!
  const place = all.push(read) - 1
  const before = given.get(page)!
  const value = before[place] as Value | null | undefined
  before[place] = undefined
  onBeforeUnmount(() => all.splice(all.indexOf(read), 1))
  onMounted(() => {
    if (value == null) return
    // As if the user came to the form: the page asks before this is lost.
    page.element!.dispatchEvent(new FocusEvent('focusin'))
    take(value)
  })
}

export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * The same for the fields of a form. Those that the user hasn't changed follow the latest record: `known` gives what they
 * would hold without him, else it is what they began with.
 */
export function useHeldForm<Fields extends object>(form: Fields, known?: () => Fields) {
  // As text: some forms change in place.
  const first = JSON.stringify(form)
  function changed() {
    const start = known?.() ?? (JSON.parse(first) as Fields)
    const fields = Object.entries(form).filter(([key, value]) => !isSame(value, start[key as keyof Fields]))
    return fields.length ? Object.fromEntries(fields) : undefined
  }
  useHeld(changed, (fields) => Object.assign(form, fields))
}
