/*
 * Answers the openid that the phone sends with a code, a 'wechat' pass from issuePass.
 */
import { issuePass } from '../account/passes'
import { text } from '../read'
import type { Store } from '../store'

export const wechat = {
  '/wechat/authorize': ({ openid }: { openid?: unknown }, store: Store) => ({
    code: issuePass(store, 'wechat', text(openid)),
  }),
}
