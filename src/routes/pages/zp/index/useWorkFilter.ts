import type { Api, CityRecord, Id, MyWorkExpectation, ScreeningWorkType, WorkTypeNode } from '@contract'
import { computed, shallowRef } from 'vue'
import { me } from '@/app/me'
import type { DropdownChoice, DropdownFilter } from '@/components/DornDropdown/filters'
import type { ScreeningAnswer } from '@/features/jobs/ScreeningPage/screening'
import { usePageAnswer } from '@/hooks/usePageAnswer'
import { attempt } from '@/runtime/attempt'
import { getWorkList } from '@/features/jobs/workTypes'
import { onEvent } from '@/runtime/page'
import { onFront } from './onFront'

declare global {
  interface AppEvents {
    /** From the balance page, once it has led here: 1 the jobs nearby are wanted, 2 who pays an introduction fee. */
    is_introductionFee: 1 | 2
  }
}

export type WorkQuery = Api['/zp/get_list_v2']['body'] & Api['/qz/get_list_v2']['body']

/** The user's own work types: a recruiter's, or a worker's with the cities that they are looked for in. */
export interface WorkTabs {
  menuList?: ScreeningWorkType[]
  myWork?: MyWorkExpectation[]
}

/** The screening page of a list, the event that hands it the last answer, and the one that brings the next. */
export interface ScreeningRoad {
  page: string
  opened: 'screeningList' | 'screeningListZP'
  completed: 'qzcompletes' | 'completes'
}

type City = Pick<CityRecord, 'id' | 'cityName'>

interface Work {
  id: Id
  city: City
}

const wholeCountry: City = { id: 0, cityName: '全国' }
export const NEAREST = 2

/** What narrows a list of the find-work tab. */
export function useWorkFilter(screening: ScreeningRoad, fetchTabs: () => Promise<WorkTabs>) {
  /** As its places at the top of the list: recommended, latest or nearest first. */
  const order = shallowRef(0)
  const city = shallowRef(wholeCountry)
  /** From a tab or from the panel with all work types. */
  const work = shallowRef<Work>()
  const answer = shallowRef<Partial<ScreeningAnswer>>({})

  const tabs = shallowRef<WorkTabs>({})
  /** In the order of the tabs, of which the first filters nothing. */
  const tabWorks = computed((): (Work | undefined)[] => [
    undefined,
    ...(tabs.value.menuList ?? []).map(({ id }) => ({ id, city: wholeCountry })),
    ...(tabs.value.myWork ?? []).map(({ work_id, city_id, city_name }) => ({
      id: work_id,
      city: city_name ? { id: city_id, cityName: city_name } : wholeCountry,
    })),
  ])
  /** What was picked in the panel is no tab: `menu` is -1. */
  const choice = computed((): DropdownChoice => ({
    menu: tabWorks.value.findIndex(
      (tab) => tab?.id === work.value?.id && tab?.city.id === work.value?.city.id,
    ),
    order: order.value,
  }))

  function chooseTab(menu: number) {
    work.value = tabWorks.value[menu]
    city.value = work.value?.city ?? wholeCountry
  }

  async function loadTabs() {
    const { menu } = choice.value
    const loaded = await fetchTabs().catch(console.error)
    if (!loaded) return
    tabs.value = loaded
    const isGone = menu > 0 && choice.value.menu < 0
    if (isGone) chooseTab(0)
  }
  onFront(loadTabs)
  onEvent('login_before', loadTabs)

  const workTypes = shallowRef<WorkTypeNode[]>([])
  let asked = false
  // The page stays for as long as the app runs: what got lost is asked for again. A refused visitor isn't sent to sign in twice.
  onFront(() => {
    if (workTypes.value.length || (asked && !me())) return
    asked = true
    return attempt(async () => (workTypes.value = (await getWorkList()) ?? []))
  })
  const panels = computed((): DropdownFilter[] => [
    {
      name: '工种',
      type: 1,
      // Offers carry a type of the last level.
      list: workTypes.value
        .flatMap(({ children }) => children)
        .map(({ text, children }) => ({
          name: text,
          childs: children.map(({ id, text }) => ({ id, name: text, chooseState: id === work.value?.id })),
        })),
    },
  ])

  const openFor = usePageAnswer()
  onEvent('is_introductionFee', (wanted) => {
    if (wanted === 1) {
      order.value = NEAREST
      answer.value = {}
      return
    }
    answer.value = {
      ...answer.value,
      selectionList: { ...answer.value.selectionList, introductionFee: 1 },
      is_show: true,
    }
  })

  return {
    query: computed(() => ({
      city_id: city.value.id,
      work_id: work.value?.id ?? '',
      order: order.value as WorkQuery['order'],
      ...answer.value.selectionList,
    })),
    tabs,
    choice,
    city,
    panels,
    isScreened: computed(() => answer.value.is_show),

    change(next: DropdownChoice) {
      order.value = next.order
      if (next.menu !== choice.value.menu) chooseTab(next.menu)
    },
    /** The panel was completed. */
    chooseWork({ list }: DropdownFilter) {
      const chosen = list.flatMap(({ childs }) => childs).find(({ chooseState }) => chooseState)
      work.value = chosen?.id ? { id: chosen.id, city: city.value } : undefined
    },
    screen: () =>
      openFor(screening.page, screening.completed, (next) => (answer.value = next), {
        [screening.opened]: answer.value,
        screeningShow: answer.value.selectionList?.introductionFee === 1,
      }),
    chooseCity: () =>
      openFor('/components/pavro-citySelect/pavro-citySelectQz', 'back_cityQz', (picked) => {
        if ('id' in picked) city.value = picked
      }),
  }
}
