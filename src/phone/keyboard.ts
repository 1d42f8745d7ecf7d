import { readonly, shallowRef } from 'vue'
import { emit } from '@/runtime/events'

declare global {
  interface AppEvents {
    /** The on-screen keyboard came up, changed or went down: its height in px. */
    'keyboard-height': number
  }
}

const height = shallowRef(0)

/** The height of the on-screen keyboard in px; 0 while it is down. */
export const keyboardHeight = readonly(height)

const typesText = (target: Element | null) =>
  !!target?.matches('textarea, input, [contenteditable]:not([contenteditable=false])')

const view = window.visualViewport
/** Free of pinch zoom. */
const visibleHeight = () => (view ? view.height * view.scale : innerHeight)

let heightWithout = visibleHeight()

/** A keyboard tells of itself only by the room that it takes while a field is being typed in. */
function measure() {
  if (!typesText(document.activeElement)) heightWithout = visibleHeight()
  const taken = Math.max(0, Math.round(heightWithout - visibleHeight()))
  if (taken === height.value) return
  height.value = taken
  emit('keyboard-height', taken)
}

view?.addEventListener('resize', measure)

export const hideKeyboard = () => (document.activeElement as HTMLElement | null)?.blur()
