import type { Api } from '@contract'
import { isRefusal } from '@/runtime/attempt'
import type { Body } from './api'
import { take } from './ask'

/** Runs a step that does no harm when it happens twice. After a lost answer it runs once more. */
export const again = <Answer>(step: () => Promise<Answer>) =>
  step().catch((failure: unknown) => {
    if (isRefusal(failure)) throw failure
    return step()
  })

/** `take` for such a step, for example a deletion. */
export const takeAgain = <P extends keyof Api>(url: P, ...body: Body<P>) => again(() => take(url, ...body))
