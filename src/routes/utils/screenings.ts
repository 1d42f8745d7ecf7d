/*
 * Holds the choices that screening pages offer and the state of such a page while it is open.
 * useScreening starts from its own copy of the groups, lays the opener's last answer over it, and
 * may then preselect the fee choice. Completing sends the answer as an event and goes back.
 */
import { reactive, toRaw } from 'vue'
import {
  answerOf,
  choose,
  options,
  type Screening,
  type ScreeningAnswer,
  type ScreeningGroup,
} from '@/features/jobs/ScreeningPage/screening'
import { emit } from '@/runtime/events'
import { onEvent } from '@/runtime/page'
import { goBack } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** The answer that a screening page gave last, right after it was opened again. */
    screeningList: Partial<Screening>
    screeningListZP: Partial<Screening>
    /** True right after that: only posts with an introduction fee are wanted. */
    screeningShow: boolean
    qzcompletes: ScreeningAnswer
    completes: ScreeningAnswer
  }
}

export const fees: ScreeningGroup = {
  name: '介绍费',
  filed: 'introductionFee',
  childs: options({ 不限: 0, 收介绍费: 1, 无介绍费: 2 }, '不限'),
}

/** How many people there are. */
export const headCounts = {
  不限: 0,
  '1-2人': '1-2',
  '3-10人': '3-10',
  '11-20人': '11-20',
  '21-30人': '21-30',
  '30人以上': '30',
}
export const headSlider = { pair: 'priceValue', min: 0, max: 30, unit: '人', above: '30人以上' } as const

/**
 * A value is "low-high", a lone number has no upper end, and 0 sets no limit.
 */
const monthly = {
  不限: 0,
  '3k以下': '0-3000',
  '3-5k': '3000-5000',
  '5-10k': '5000-10000',
  '10-15k': '10000-15000',
  '15k以上': '15000',
}

const daily = { 不限: 0, '100以下': '0-100', '100-200': '100-200', '200-300': '200-300', '300以上': '300' }

/**
 * Both groups fill the field wages, so wages_unit tells them apart: 1 monthly, 2 daily. The
 * monthly slider's 15 times its scale of 1000 gives 15000, the bound of the top choice.
 */
export const wages: ScreeningGroup = {
  name: '薪资待遇',
  filed: 'wages_unit',
  childs: [
    {
      name: '按月薪',
      value: 1,
      is_show: true,
      filed: 'wages',
      childs: options(monthly, '不限'),
      slider: { pair: 'priceValueMonth', min: 0, max: 15, unit: 'K/月', above: '15K以上', scale: 1000 },
    },
    {
      name: '按日薪',
      value: 2,
      is_show: false,
      filed: 'wages',
      childs: options(daily),
      slider: { pair: 'priceValueDay', min: 0, max: 300, step: 50, unit: '天', above: '300以上' },
    },
  ],
}

/** A screening page: its opener hands the last answer over and waits for the next. */
export function useScreening(
  list: ScreeningGroup[],
  opened: 'screeningList' | 'screeningListZP',
  completed: 'qzcompletes' | 'completes',
) {
  // The groups are shared constants; without the copy, one page's choices would show up in the
  // next.
  const screening = reactive<Screening>(structuredClone({ list }))

  onEvent(opened, (last) => last.list && Object.assign(screening, structuredClone(last)))
  onEvent('screeningShow', (wanted) => {
    // Goes by position: the fee group must come first in the list, with 收介绍费 second in it.
    const [fee] = screening.list
    const charged = fee?.childs[1]
    if (wanted && charged) choose(screening, fee, charged)
  })

  return {
    screening,
    complete() {
      emit(completed, answerOf(toRaw(screening)))
      void goBack()
    },
  }
}
