import { emit } from '@/runtime/events'
import { loadCode } from '@/runtime/load'
import { topPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** A visitor wants what is for users: the app offers to sign in. */
    signInNeeded: undefined
  }
}

/** Runs a step, or offers a visitor to sign in. It runs also when he has gone on to another page meanwhile. */
export async function whenSignedIn(step: () => unknown) {
  const { checkToken } = await loadCode(() => import('@/app/checkToken'))
  if (await checkToken()) await step()
  else emit('signInNeeded', undefined)
}

/**
 * The same for what calls, opens a chat or asks for money: on another page that would seem to be about something else. A
 * step that loads code first asks `isHere` again.
 */
export function whenSignedInHere(step: (isHere: () => boolean) => unknown) {
  const asking = topPage()
  const isHere = () => topPage() === asking
  return whenSignedIn(() => isHere() && step(isHere))
}
