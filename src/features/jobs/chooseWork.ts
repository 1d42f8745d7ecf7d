import type { WorkTypeChoice, WorkTypeNode } from '@contract'
import { usePageAnswer } from '@/hooks/usePageAnswer'
import { emit } from '@/runtime/events'
import { goBack } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** What the chooser marks: the present choice, or an empty list. */
    expectations: WorkTypeChoice | never[]
    /** The work type that the user has chosen. */
    selectList: WorkTypeNode
  }
}

/** For a form with one work type, which is chosen on a page of its own. */
export function useWorkChoice() {
  const openFor = usePageAnswer()
  return (current: WorkTypeChoice | undefined, take: (work: WorkTypeChoice) => void) =>
    openFor('/pagesM/xuanZeLeiXing', 'selectList', take, { expectations: current ?? [] })
}

/** Ends a page on which several types are chosen. */
export function answerWithTypes(types: WorkTypeChoice[]) {
  emit('zpWorkSelectList', types)
  return goBack()
}
