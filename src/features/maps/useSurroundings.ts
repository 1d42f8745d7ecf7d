import type { Id, UserLatLng } from '@contract'
import { onScopeDispose, shallowRef, watch } from 'vue'
import { refreshLocation } from '@/app/position'
import { usePagedList } from '@/hooks/usePagedList'
import { onSecondChance } from '@/runtime/secondChance'
import { onLoad, usePage } from '@/runtime/page'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'

/** The middle of the country, while nobody knows where the phone is. */
export const anywhere: UserLatLng = { latitude: 39.916527, longitude: 116.397128 }

/** How long a map rests before it asks anew, in ms. */
const rest = 300
/** How long it stays blank while the phone looks where it is. Indoors that can take half a minute. */
const patience = 5000

type Question = UserLatLng & { keyword: string }

interface Loads<Row, Point> {
  rows: (question: Question, page: number) => Promise<Row[] | undefined>
  points: (question: Question) => Promise<Point[] | undefined>
}

/** What lies around the middle of a map, as a list and as points. It follows wherever the map comes to rest. */
export function useSurroundings<Row extends { id: Id }, Point>(
  { rows, points: fetchPoints }: Loads<Row, Point>,
  /** That of the list. */
  end?: 'short',
) {
  const { query } = usePage()
  const [latitude, longitude] = [query.latitude ?? query.lat, query.longitude ?? query.lng].map(Number)
  /** What the map begins with: the place of whoever opened it, else the phone's. */
  const start = shallowRef(
    latitude && longitude ? { latitude, longitude } : storage.get('userLatLng') || undefined,
  )
  /** Where the phone is. */
  const here = shallowRef<UserLatLng>()
  const keyword = shallowRef('')

  let middle = start.value ?? anywhere
  /** What the list answers, page by page, wherever the map is moved meanwhile. */
  let question: Question = { ...middle, keyword: '' }
  const list = usePagedList((page) => rows(question, page), { followsPage: false, end })

  const points = shallowRef<Point[]>([])
  let request = 0
  let isStale = false
  /** What the map shows stays until its successor is there; an answer that a newer question has overtaken is dropped. */
  async function loadPoints() {
    const mine = ++request
    const answer = await fetchPoints(question).catch(() => undefined)
    if (mine !== request) return
    isStale = !answer
    points.value = answer ?? points.value
  }
  const retryPoints = () => isStale && loadPoints()
  onSecondChance(retryPoints)
  // The user may have asked once more for the list.
  watch(() => list.rows, retryPoints)

  let timer = 0
  function load() {
    clearTimeout(timer)
    question = { ...middle, keyword: keyword.value.trim() }
    return Promise.all([list.reload(), loadPoints()])
  }
  /** Loads anew what has been read so far. */
  const renew = () => Promise.all([list.renew(), loadPoints()])
  function moved(next: UserLatLng) {
    middle = next
    clearTimeout(timer)
    timer = window.setTimeout(load, rest)
  }
  onScopeDispose(() => clearTimeout(timer))
  // An emptied field shows everything again.
  watch(keyword, (word) => !word && question.keyword && load())

  /** Answers where the phone is, unless it can't or may not tell. */
  const locate = async () => (here.value = await refreshLocation())

  onLoad(async () => {
    const begun = start.value && load()
    await Promise.race([locate(), wait(patience)])
    if (begun) return
    middle = start.value = here.value ?? anywhere
    return load()
  })

  /** It shows no place of anybody's, and the user hasn't moved it. */
  const isAnywhere = () => middle === anywhere

  return { start, here, isAnywhere, locate, keyword, list, points, load, renew, moved }
}

export type Surroundings<Row extends { id: Id }, Point> = ReturnType<typeof useSurroundings<Row, Point>>
