import { readonly, shallowRef } from 'vue'
import { emit } from '@/runtime/events'
import { loadCode } from '@/runtime/load'
import { onPhone } from './device'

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

function tell(taken: number) {
  if (taken === height.value) return
  height.value = taken
  emit('keyboard-height', taken)
}

/** In a browser a keyboard tells of itself only by the room that it takes while a field is being typed in. */
function measure() {
  if (!typesText(document.activeElement)) heightWithout = visibleHeight()
  tell(Math.max(0, Math.round(heightWithout - visibleHeight())))
}

async function listen() {
  const { Keyboard } = await loadCode(() => import('@capacitor/keyboard'))
  await Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => tell(keyboardHeight))
  await Keyboard.addListener('keyboardWillHide', () => tell(0))
}

if (onPhone) void listen()
else view?.addEventListener('resize', measure)

export const hideKeyboard = () => (document.activeElement as HTMLElement | null)?.blur()
