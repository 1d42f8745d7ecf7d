import type { Api, ApiAnswer } from '@contract'
import type { Body } from './api'
import { take } from './ask'

/** `take` for what does no harm when it happens twice, such as a deletion: after a lost answer it is asked for once more. */
export const takeAgain = <P extends keyof Api>(url: P, ...body: Body<P>) =>
  take(url, ...body).catch((failure: Partial<ApiAnswer> | undefined) => {
    // A refused session comes with its own text.
    if (failure?.msg) throw failure as Error
    return take(url, ...body)
  })
