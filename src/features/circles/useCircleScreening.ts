import { shallowRef } from 'vue'
import type { ScreeningAnswer } from '@/features/jobs/ScreeningPage/screening'
import { usePageAnswer } from '@/hooks/usePageAnswer'

/** Nothing was chosen yet. */
const everything = { city_id: '', order_num: '', rate_type: '', member_num: '' }

/** What narrows a list of circles. It is chosen on a page of its own, which begins with the last choice. */
export function useCircleScreening(onChosen: () => unknown) {
  const screening = shallowRef<Partial<ScreeningAnswer>>({ selectionList: everything })
  const openFor = usePageAnswer()

  function screen() {
    const take = (answer: ScreeningAnswer) => {
      screening.value = answer
      onChosen()
    }
    return openFor('/utils/gerenquansaixuan', 'completes', take, { screeningList: screening.value })
  }
  return { screening, screen }
}
