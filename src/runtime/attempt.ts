import type { ApiAnswer } from '@contract'
import { toast } from './feedback'

/** Runs what a tap asked for. A request that fails ends in a sentence for the user and answers nothing. */
export async function attempt<Result>(step: () => Result | Promise<Result>) {
  try {
    return await step()
  } catch (failure) {
    // A refused session comes with its own text.
    toast((failure as Partial<ApiAnswer> | undefined)?.msg || '网络不给力，请稍后重试', 3000)
  }
}
