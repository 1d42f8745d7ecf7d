/** A quick finger taps twice within this time, and nearly at the same place. */
const quick = 300
const near = 30

let last = { clientX: 0, clientY: 0 }
addEventListener('click', (tap) => (last = tap), true)

/** Keeps the second of two quick taps from the page below a dialog, or a phone's screen, that the first one closed. */
export function swallowSecondTap() {
  const { clientX, clientY } = last
  const swallow = (tap: MouseEvent) => {
    const isSecond = Math.hypot(tap.clientX - clientX, tap.clientY - clientY) < near
    // Another dialog may ask at the same place.
    if (!isSecond || (tap.target as Element).closest('.dialog')) return
    tap.stopPropagation()
    tap.preventDefault()
  }
  addEventListener('click', swallow, true)
  setTimeout(() => removeEventListener('click', swallow, true), quick)
}
