import { emit } from '@/runtime/events'
import { loadCode } from '@/runtime/load'

declare global {
  interface AppEvents {
    /** A visitor wants what is for users: the app offers to sign in. */
    signInNeeded: undefined
  }
}

/** For a page with actions for signed-in users. */
export const useLoginAuth = () => ({
  /** Runs a step, or offers a visitor to sign in. */
  async whenSignedIn(step: () => unknown) {
    const { checkToken } = await loadCode(() => import('@/app/checkToken'))
    if (await checkToken()) await step()
    else emit('signInNeeded', undefined)
  },
})
