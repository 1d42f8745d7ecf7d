import { isRefusal } from '@/runtime/attempt'

/** The answer to a request that adds something got lost: nobody knows whether it arrived. */
export class MayBeAdded extends Error {
  readonly msg = '网络不稳定，可能已提交成功'
  /** `see` opens the list where the user finds out. */
  constructor(readonly see?: () => unknown) {
    super()
  }
}

/**
 * For a request that adds something, such as a post or a comment. It goes out once: a second one would add the same again,
 * so its user decides. What he typed has to stay; `useForm` asks before it is sent again.
 */
export function adding<Answer>(request: Promise<Answer>, see?: () => unknown) {
  const wasOffline = !navigator.onLine
  return request.catch((failure: unknown) => {
    throw wasOffline || isRefusal(failure) ? failure : new MayBeAdded(see)
  })
}
