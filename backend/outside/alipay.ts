/*
 * Answers the account that the phone sends with a code, an 'alipay' pass from issuePass.
 */
import { issuePass } from '../account/passes'
import { text } from '../read'
import type { Store } from '../store'

export const alipay = {
  '/alipay/authorize': ({ account }: { account?: unknown }, store: Store) => ({
    code: issuePass(store, 'alipay', text(account)),
  }),
}
