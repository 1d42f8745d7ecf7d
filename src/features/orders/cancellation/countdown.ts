import { onScopeDispose, shallowRef, watch } from 'vue'

const parts = [
  [86_400, '天'],
  [3600, '时'],
  [60, '分'],
  [1, '秒'],
] as const

/** "剩余01天23时": parts that are 0 are left out. */
export function countdownText(seconds: number) {
  let left = Math.max(0, seconds)
  const shown = parts.map(([size, name]) => {
    const count = Math.floor(left / size)
    left -= count * size
    return count ? String(count).padStart(2, '0') + name : ''
  })
  return `剩余${shown.join('') || '0秒'}`
}

/** Counts the seconds down from whatever `start` says, and tells when they are over. */
export function useCountdown(start: () => number, onEnd: () => unknown) {
  const countdown = shallowRef(0)
  let timer: ReturnType<typeof setInterval> | undefined
  watch(
    start,
    (seconds) => {
      clearInterval(timer)
      countdown.value = seconds
      // Time also passes while the phone sleeps.
      const end = Date.now() + seconds * 1000
      if (seconds > 0)
        timer = setInterval(() => {
          countdown.value = Math.max(0, Math.round((end - Date.now()) / 1000))
          if (countdown.value) return
          clearInterval(timer)
          onEnd()
        }, 1000)
    },
    { immediate: true },
  )
  onScopeDispose(() => clearInterval(timer))
  return countdown
}
