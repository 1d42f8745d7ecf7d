import type { ApiAnswer } from '@contract'
import { toast } from './feedback'

/** A refused session comes with its own text: nothing has happened. */
export const isRefusal = (failure: unknown) => !!(failure as Partial<ApiAnswer> | undefined)?.msg

/** Runs what a tap asked for. A request that fails ends in a sentence for the user and answers nothing. */
export async function attempt<Result>(step: () => Result | Promise<Result>) {
  try {
    return await step()
  } catch (failure) {
    toast((failure as Partial<ApiAnswer> | undefined)?.msg || '网络不给力，请稍后重试', 3000)
  }
}
