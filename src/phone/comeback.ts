import { watch } from 'vue'
import { loadCode } from '@/runtime/load'
import type { Page } from '@/runtime/page'
import { whenSettled } from '@/runtime/settled'
import { draw, frontPage, openPages, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'
import { heldBefore, heldOn } from './held'
import type { Part, Typed, Visit } from './lastVisit'
import { takeRestored } from './pictures'
import { appVersion, platform } from './system'

type Field = HTMLInputElement | HTMLTextAreaElement

const fields = 'textarea, input:not([type=checkbox], [type=radio], [type=range], [type=file])'
const secrets = '[type=password], [autocomplete$=password], [autocomplete=one-time-code], [data-secret]'

const nameOf = (part: Element) =>
  part.getAttribute('placeholder') ?? part.getAttribute('aria-label') ?? part.textContent.trim()

const partsOf = ({ element }: Page, kind: string, wanted: string) =>
  [...(element?.querySelectorAll<HTMLElement>(kind) ?? [])].filter((part) => nameOf(part) === wanted)

const describe = (page: Page, kind: string, part: HTMLElement): Part => {
  const name = nameOf(part)
  return { name, place: partsOf(page, kind, name).indexOf(part) }
}

const touched = new Set<Field>()
let tapped: HTMLElement | undefined

/** What has yet to be filled in on pages that aren't drawn, by their addresses. */
const waiting = new Map<string, Typed[]>()

const typedOn = (page: Page): Typed[] =>
  waiting.get(page.address) ??
  [...touched]
    .filter((field) => page.element?.contains(field) && field.value && !field.matches(secrets))
    .map((field) => ({ ...describe(page, fields, field), text: field.value }))

/** Remembers what is open and what was filled in, but no passwords, codes or numbers that prove who somebody is. */
function keepVisit() {
  for (const field of touched) if (!field.isConnected) touched.delete(field)
  const pages = openPages()
  const top = pages.at(-1)
  storage.set('lastVisit', {
    at: Date.now(),
    pages: pages.map((page) => ({ address: page.address, typed: typedOn(page), held: heldOn(page) })),
    tapped: top && tapped ? describe(top, 'button', tapped) : { name: '', place: -1 },
    appVersion,
  })
}

const PATIENCE = 5000

/** What a page shows may depend on what it loads first. */
async function find<Found>(look: () => Found | undefined) {
  for (const end = Date.now() + PATIENCE; Date.now() < end; await wait(100)) {
    const found = look()
    if (found) return found
  }
}

async function fill(page: Page, typed: Typed[]) {
  for (const { name, place, text } of typed) {
    const field = (await find(() => partsOf(page, fields, name)[place])) as Field | undefined
    // Its user may have gone on there.
    if (!field || field.value === text || touched.has(field)) continue
    // As if the user came to the field: the page asks before this is lost.
    field.dispatchEvent(new FocusEvent('focusin', { bubbles: true }))
    field.value = text
    field.dispatchEvent(new InputEvent('input', { bubbles: true }))
  }
}

/** What was left for good doesn't come back on the next page with its address. */
function forgetClosed() {
  const open = openPages().map(({ address }) => address)
  for (const kept of [waiting, heldBefore])
    for (const address of kept.keys()) if (!open.includes(address)) kept.delete(address)
}

/** The page on top may be about a part of the form below it, which takes over what is saved there. */
async function drawForm(top: Page) {
  const below = openPages().at(-2)
  if (!below || !heldBefore.has(below.address)) return
  // Its user had come to it before: what it holds without the part is what it began with.
  const touch = () => below.element?.dispatchEvent(new FocusEvent('focusin'))
  top.element!.addEventListener('pointerdown', touch, { capture: true })
  await draw(below)
  // What it is about is gone: drawn when its user comes to it, it says so and closes, which it can't do down there.
  if ((await below.complete) !== false || topPage() === below) return
  below.close()
  below.element = undefined
}

/** Other pages below the top one are drawn when the user goes back to them. */
function fillPages() {
  watch(
    frontPage,
    (page) => {
      const typed = page && waiting.get(page.address)
      if (!typed) return
      waiting.delete(page.address)
      void fill(page, typed)
    },
    { immediate: true },
  )
}

/** The photo that the camera took meanwhile goes where it was asked for: the button is tapped again, and has it at once. */
async function takePhoto({ tapped }: Visit) {
  const { App } = await loadCode(() => import('@capacitor/app'))
  await App.addListener('appRestoredResult', async ({ methodName, success, data }) => {
    if (methodName !== 'getPhoto' || !success) return
    const page = await find(() => frontPage.value)
    const button = page && (await find(() => partsOf(page, 'button', tapped.name)[tapped.place]))
    if (!button) return
    takeRestored(data)
    button.click()
  })
}

/** Brings back what the user had typed before the phone ended the app, and remembers it for the next time. */
export function followVisit(visit?: Visit) {
  addEventListener('input', ({ target }) => touched.add(target as Field), true)
  const noteTap = ({ target }: Event) => {
    const button = (target as Element).closest<HTMLElement>('.page:not(.dialog) button')
    if (button) tapped = button
  }
  addEventListener('click', noteTap, true)
  document.addEventListener('visibilitychange', () => document.hidden && keepVisit())
  // What has been sent, or left, is over.
  watch(frontPage, () => (document.hidden ? keepVisit() : storage.remove('lastVisit')))
  if (!visit) return
  for (const { address, typed } of visit.pages) waiting.set(address, typed)
  const followFront = (page?: Page) => {
    forgetClosed()
    if (page) void drawForm(page)
  }
  watch(frontPage, followFront, { immediate: true })
  // What the page loads first would undo it.
  whenSettled(() => {
    fillPages()
    if (platform === 'android') void takePhoto(visit)
  })
}
