import { createHash } from 'node:crypto'
import { issuePass, usePass } from '../account/passes'
import { text } from '../read'
import type { Store } from '../store'

/** The carrier's name for a phone number. */
const openidOf = (mobile: string) => createHash('sha256').update(`carrier:${mobile}`).digest('hex')

export const carrier = {
  '/carrier/verify'({ mobile }: { mobile?: unknown }, store: Store) {
    const number = text(mobile)
    return { access_token: issuePass(store, 'carrier', number), openid: openidOf(number) }
  },
}

/** What the backend asks the carrier: whose phone was checked? */
export function checkedNumber(store: Store, accessToken: string, openid: string) {
  const mobile = usePass(store, 'carrier', accessToken)
  return mobile && openidOf(mobile) === openid ? mobile : undefined
}
