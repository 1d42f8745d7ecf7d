/**
 * Turns touches on a scrolling body into movement of an indicator, and a long enough pull into a
 * refresh. The start of a touch decides whether it counts, moves set `pulled`, and the end either
 * runs the refresh or puts the indicator back. `start` stays undefined for touches that don't
 * count.
 */
const enough = 60
const furthest = 90

/**
 * Looks at every element from the finger up to the body, so an inner list that is scrolled down
 * keeps the gesture to itself.
 */
function isAtTop(touched: EventTarget | null, body: HTMLElement) {
  for (let element = touched as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false
    if (element === body) return true
  }
  return false
}

/** Refreshes a page when a finger pulls it down from its top. Gives the function that does so without a finger. */
export function attachPullDown(view: HTMLElement, body: HTMLElement, refresh: () => unknown[]) {
  const indicator = document.createElement('div')
  indicator.className = 'pull-down'
  indicator.innerHTML = '<i class="spinner"></i>'
  view.append(indicator)

  let refreshing = false
  let start: number | undefined
  let pulled = 0
  const show = (distance: number) => {
    pulled = distance
    indicator.style.transform = distance ? `translate(-50%, ${distance}px) rotate(${distance * 4}deg)` : ''
  }

  async function run() {
    // A call during a refresh returns at once and doesn't wait for the one under way.
    if (refreshing) return
    refreshing = true
    indicator.classList.add('on')
    show(enough)
    // A step that rejects still lets the indicator go away.
    await Promise.allSettled(refresh())
    refreshing = false
    indicator.classList.remove('on')
    show(0)
  }

  body.addEventListener(
    'touchstart',
    ({ target, touches }) => {
      start = !refreshing && isAtTop(target, body) ? touches[0]?.clientY : undefined
    },
    { passive: true },
  )
  body.addEventListener(
    'touchmove',
    ({ touches }) => {
      if (start === undefined) return
      // The indicator goes half as far as the finger: 120 px gives 60, just enough; from 180 px on
      // it stays at 90, and an upward move gives 0.
      show(Math.min(furthest, Math.max(0, ((touches[0]?.clientY ?? start) - start) / 2)))
    },
    { passive: true },
  )
  body.addEventListener('touchend', () => {
    if (start === undefined) return
    start = undefined
    if (pulled >= enough) void run()
    else show(0)
  })
  return run
}
