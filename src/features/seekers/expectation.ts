import type { JobExpectation } from '@contract'
import { openPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** What the expectation editor that has just opened starts from. Its tags come as a list or as one text. */
    addExpectations: JobExpectation
  }
}

export const editExpectation = (expectation: JobExpectation) =>
  openPage('/pagesXiuGai/xiuGaiQiuZhiQiWang', { id: expectation.id }, { addExpectations: expectation })
