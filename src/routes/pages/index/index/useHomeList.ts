import { BOSS, type ApiAnswer } from '@contract'
import { computed, shallowReactive, shallowRef } from 'vue'
import { usePagedList } from '@/hooks/usePagedList'
import { apiPost } from '@/request/api'
import { askList } from '@/request/ask'
import { rateLimit, wait } from '@/tool'
import { onEvent, onPullDownRefresh, onReachBottom, onShow, onTabTap, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { bossChips, isSameChip, workerChips, type Chip, type City } from './chips'
import type { HomeAddress } from './useHomeAddress'

export interface Filter {
  /** 0 recommended, 2 nearest first. */
  order: 0 | 2
  chip?: Chip
  city: City
}

const wholeCountry: City = { id: 0, cityName: '全国' }
const unfiltered = (): Filter => ({ order: 0, chip: undefined, city: wholeCountry })

const rowsOf = <Row>({ code, data }: ApiAnswer<Row[]>) => (code === 200 || code === 1 ? data : undefined)

/** What Home lists: job seekers for a boss, jobs for everybody else. Each role's list has pages of its own. */
export function useHomeList(addressInfo: HomeAddress) {
  const page = usePage()
  const roleStatus = shallowRef(storage.get('roleStatus'))
  const isBoss = computed(() => roleStatus.value === BOSS)
  const filter = shallowReactive(unfiltered())
  const chips = shallowRef<Chip[]>([])

  const question = (page: number) => ({
    city_id: filter.city.id,
    work_id: filter.chip?.workId ?? '',
    page,
    order: filter.order,
    ...(filter.order === 2 && {
      userLatLng: { longitude: addressInfo.longitude, latitude: addressInfo.latitude },
    }),
  })
  const own = { followsPage: false } as const
  const zpList = usePagedList(async (page) => rowsOf(await apiPost('/zp/get_list_v2', question(page))), own)
  const qzList = usePagedList(async (page) => rowsOf(await apiPost('/qz/get_list_v2', question(page))), own)
  const list = computed(() => (isBoss.value ? qzList : zpList))

  async function loadChips() {
    const role = roleStatus.value
    const read = isBoss.value
      ? askList('/user/get_type_of_job_screening').then((types) => types && bossChips(types))
      : askList('/my/get_my_work_id', { type: 'qz' }).then((works) => works && workerChips(works))
    const found = await read.catch(() => undefined)
    if (!found || role !== roleStatus.value) return
    chips.value = found
    const { chip } = filter
    if (chip && !found.some((other) => isSameChip(other, chip))) choose(unfiltered())
  }

  /** Another role begins with its own list, unfiltered. */
  function followRole() {
    const stored = storage.get('roleStatus')
    if (stored === roleStatus.value) return false
    roleStatus.value = stored
    chips.value = []
    Object.assign(filter, unfiltered())
    void list.value.restart()
    return true
  }

  /** Begins again with the same filter. Under a chip that means the recommended order. */
  function renew() {
    if (!followRole()) {
      if (filter.chip) filter.order = 0
      void list.value.reload()
    }
    void loadChips()
  }

  function choose(change: Partial<Filter>) {
    Object.assign(filter, change)
    void list.value.restart()
  }

  // The pictures of the page would hold up the first list, so they wait for it, but not for long.
  const isReady = shallowRef(false)
  void Promise.race([list.value.reload(), wait(1500)]).then(() => (isReady.value = true))
  onShow(() => {
    followRole()
    void loadChips()
  })
  // One sign-in may announce both.
  const renewOnce = rateLimit(renew, 0)
  onEvent('refresh', renewOnce)
  onEvent('login_before', renewOnce)
  // The answer may be for another page that asks for a city.
  onEvent('back_city', (city) => {
    if (city !== 'no' && frontPage.value === page) choose({ city })
  })
  onPullDownRefresh(loadChips)
  onPullDownRefresh(() => list.value.reload())
  onReachBottom(() => list.value.more())
  onTabTap(() => {
    page.body.scrollTop = 0
    if (filter.chip) filter.order = 0
    void page.refresh?.()
  })

  return {
    isReady,
    isBoss,
    filter,
    chips,
    list,
    zpList,
    qzList,
    chooseOrder: (order: Filter['order']) =>
      choose({ order, chip: undefined, city: isBoss.value ? filter.city : wholeCountry }),
    chooseChip: (chip: Chip) => choose({ chip, city: chip.city ?? wholeCountry }),
    /** Shows the number of everybody's posts as paid for who was just called. */
    markRevealed: (user_id: number) =>
      qzList.change((row) => (row.user_id === user_id ? { ...row, is_show_mobile: 1 } : row)),
  }
}
