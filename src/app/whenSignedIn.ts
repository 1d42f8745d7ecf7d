import { emit } from '@/runtime/events'
import { loadCode } from '@/runtime/load'

declare global {
  interface AppEvents {
    /** A visitor wants what is for users: the app offers to sign in. */
    signInNeeded: undefined
  }
}

/** Runs a step, or offers a visitor to sign in. */
export async function whenSignedIn(step: () => unknown) {
  const { checkToken } = await loadCode(() => import('@/app/checkToken'))
  if (await checkToken()) await step()
  else emit('signInNeeded', undefined)
}
