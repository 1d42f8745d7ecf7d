import { shallowRef } from 'vue'
import type { ScreeningAnswer } from '@/features/jobs/ScreeningPage/screening'
import { usePageAnswer } from '@/hooks/usePageAnswer'
import { emit } from '@/runtime/events'

/** What narrows a list of circles. It is chosen on a page of its own, which begins with the last choice. */
export function useCircleScreening(onChosen: () => unknown) {
  const screening = shallowRef<Partial<ScreeningAnswer>>({})
  const openFor = usePageAnswer()

  async function screen() {
    const isOpen = await openFor('/utils/gerenquansaixuan', 'completes', (answer) => {
      screening.value = answer
      onChosen()
    })
    if (isOpen) emit('screeningList', screening.value)
  }
  return { screening, screen }
}
