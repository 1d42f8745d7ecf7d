import { shallowRef } from 'vue'
import { nextLevel } from './level'

interface Toast {
  text: string
  /** A mark above the text, or a place where it covers nothing that is written. */
  look?: 'success' | 'top'
}

interface Loading {
  text: string
  mask: boolean
  level: number
  cancel?: () => void
}

export const currentToast = shallowRef<Toast>()
export const currentLoading = shallowRef<Loading>()

let timer: ReturnType<typeof setTimeout>

/** A short text over everything. A new one replaces the one that shows. */
export function toast(text: string, duration = 2000, look?: Toast['look']) {
  clearTimeout(timer)
  currentToast.value = text ? { text, look } : undefined
  timer = setTimeout(() => (currentToast.value = undefined), duration)
}

/** `mask` blocks what lies below until `hideLoading`. The back key then does nothing, or what `cancel` says. */
export function showLoading(text = '', { mask = false, cancel }: Partial<Loading> = {}) {
  currentLoading.value = { text, mask, cancel, level: nextLevel() }
}

export function hideLoading() {
  currentLoading.value = undefined
}
