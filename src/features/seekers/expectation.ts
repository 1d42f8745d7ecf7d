import type { JobExpectation } from '@contract'
import { emit } from '@/runtime/events'
import { openPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** What the expectation editor that has just opened starts from. Its tags come as a list or as one text. */
    addExpectations: JobExpectation
  }
}

export async function editExpectation(expectation: JobExpectation) {
  if (await openPage('/pagesXiuGai/xiuGaiQiuZhiQiWang', { id: expectation.id }))
    emit('addExpectations', expectation)
}
