import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { heldBefore } from './held'
import { appVersion } from './system'

/** A part of a page: the first, second … that is called so there. */
export interface Part {
  name: string
  place: number
}

/** What the user typed into a field. */
export interface Typed extends Part {
  text: string
}

export interface Visit {
  /** When the app left the front. */
  at: number
  /** The addresses of the open pages, bottom to top, with what was typed on each and what its form held. */
  pages: { address: string; typed: Typed[]; held?: unknown[] }[]
  /** The button that the user tapped last on the top page. */
  tapped: Part
  /** That of the app that wrote this. */
  appVersion: string
}

declare global {
  interface AppStorage {
    /** A phone may end an app that nobody sees. This brings it back to where it was. */
    lastVisit: Visit
  }
}

const LONG_ABSENCE = 3_600_000

/** Where the app was ended, unless that was long ago and nothing was filled in. */
function takeVisit() {
  const visit = storage.get('lastVisit')
  storage.remove('lastVisit')
  if (!visit) return
  // A newer app may have other forms.
  if (visit.appVersion !== appVersion) for (const page of visit.pages) delete page.held
  const isWritten = visit.pages.some(({ typed, held }) => typed.length || held?.some((part) => part !== null))
  if (Date.now() - visit.at > LONG_ABSENCE && !isWritten) return
  return visit
}

/** Lets the app begin where it was ended. Answers what is left to do once its pages are open. */
export function resumeVisit() {
  const visit = takeVisit()
  if (visit) {
    for (const { address, held } of visit.pages) if (held) heldBefore.set(address, held)
    // The pages come back as they do after a reload.
    history.replaceState({ depth: 1, pages: visit.pages.map(({ address }) => address) }, '')
  }
  return async () => (await loadCode(() => import('./comeback'), Infinity)).followVisit(visit)
}
