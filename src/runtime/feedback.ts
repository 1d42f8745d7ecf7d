import { shallowRef } from 'vue'

interface Toast {
  text: string
  icon?: 'success'
}

export const currentToast = shallowRef<Toast>()
export const currentLoading = shallowRef<{ text: string; mask: boolean }>()

let timer: ReturnType<typeof setTimeout>

/** A short text over everything. A new one replaces the one that shows. */
export function toast(text: string, duration = 2000, icon?: Toast['icon']) {
  clearTimeout(timer)
  currentToast.value = text ? { text, icon } : undefined
  timer = setTimeout(() => (currentToast.value = undefined), duration)
}

/** `mask` blocks taps until `hideLoading`. */
export function showLoading(text = '', { mask = false } = {}) {
  currentLoading.value = { text, mask }
}

export function hideLoading() {
  currentLoading.value = undefined
}
