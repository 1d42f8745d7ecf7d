/** A quick finger taps twice within this time, and nearly at the same place. */
const quick = 300
const near = 30

let last = new MouseEvent('click')
/** The tap that changed what lies below the finger. */
let changing: MouseEvent | undefined

function isSecond(tap: MouseEvent) {
  const distance = Math.hypot(tap.clientX - last.clientX, tap.clientY - last.clientY)
  return tap.timeStamp - last.timeStamp < quick && distance < near
}

function onTap(tap: MouseEvent) {
  // Another dialog may ask at the same place.
  const isForNext = (tap.target as Element).closest('.dialog')
  if (changing !== last || !isSecond(tap) || isForNext) return void (last = tap)
  // An impatient finger goes on.
  changing = last = tap
  tap.stopPropagation()
  tap.preventDefault()
}
addEventListener('click', onTap, true)

/** Keeps the second of two quick taps from what the first one opened, and from what lies below what it closed. */
export const swallowSecondTap = () => (changing = last)
