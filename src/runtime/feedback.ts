import { shallowRef } from 'vue'
import { nextLevel } from './level'

interface Toast {
  text: string
  /** A mark above the text, or a place where it covers nothing that is written. */
  look?: 'success' | 'top'
}

export const currentToast = shallowRef<Toast>()
export const currentLoading = shallowRef<{ text: string; mask: boolean; level: number }>()

let timer: ReturnType<typeof setTimeout>

/** A short text over everything. A new one replaces the one that shows. */
export function toast(text: string, duration = 2000, look?: Toast['look']) {
  clearTimeout(timer)
  currentToast.value = text ? { text, look } : undefined
  timer = setTimeout(() => (currentToast.value = undefined), duration)
}

/** `mask` blocks what lies below until `hideLoading`. */
export function showLoading(text = '', { mask = false } = {}) {
  currentLoading.value = { text, mask, level: nextLevel() }
}

export function hideLoading() {
  currentLoading.value = undefined
}
