import { attempt } from '@/runtime/attempt'
import { loadCode } from '@/runtime/load'

/** `stays`: the page below keeps what was typed, however its user signs in. */
export const offerSignIn = (options?: { stays: true }) =>
  attempt(async () => {
    const { toMobileLogin } = await loadCode(() => import('./login'))
    await toMobileLogin(options)
  })
