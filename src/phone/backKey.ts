import { loadCode } from '@/runtime/load'
import { pressBack, swipeBack } from '@/runtime/stack'
import { onPhone } from './device'
import { platform } from './system'

/** How near to the left edge a swipe back begins, and how far it goes, in px. */
const EDGE = 24
const FAR = 80

/** An iPhone has no back key: a finger that comes in from the left edge stands for it. */
function followSwipes() {
  let from: Touch | undefined
  addEventListener('touchstart', ({ touches }) => {
    const [finger, another] = touches
    from = finger && !another && finger.clientX < EDGE ? finger : undefined
  })
  addEventListener('touchend', ({ changedTouches: [finger] }) => {
    if (!from || !finger) return
    const across = finger.clientX - from.clientX
    if (across > FAR && across > 2 * Math.abs(finger.clientY - from.clientY)) swipeBack()
    from = undefined
  })
}

/** Lets the phone's own way back do what a browser's does. */
export async function followBackKey() {
  if (!onPhone) return
  if (platform === 'ios') return followSwipes()
  const { App } = await loadCode(() => import('@capacitor/app'))
  await App.addListener('backButton', () => void pressBack())
}
