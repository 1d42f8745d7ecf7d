import type { UserLatLng } from '@contract'
import { onScopeDispose, shallowRef } from 'vue'
import { refreshLocation } from '@/app/position'
import { usePagedList } from '@/hooks/usePagedList'
import { onSecondChance } from '@/runtime/secondChance'
import { onLoad, usePage } from '@/runtime/page'

/** The middle of the country, while nobody knows where the phone is. */
export const anywhere: UserLatLng = { latitude: 39.916527, longitude: 116.397128 }

/** How long a map rests before it asks anew, in ms. */
const rest = 300

/** The middle of the map, and the word that is searched for. */
type Where = UserLatLng & { keyword: string }

interface Loads<Row, Point> {
  rows: (where: Where, page: number) => Promise<Row[] | undefined>
  points: (where: Where) => Promise<Point[] | undefined>
}

/** What lies around the middle of a map, as a list and as points. It follows wherever the map comes to rest. */
export function useSurroundings<Row, Point>({ rows, points: fetchPoints }: Loads<Row, Point>) {
  const { query } = usePage()
  const [latitude, longitude] = [query.latitude ?? query.lat, query.longitude ?? query.lng].map(Number)
  /** What the map begins with: the place of whoever opened it, else the phone's. */
  const start = shallowRef(latitude && longitude ? { latitude, longitude } : undefined)
  /** Where the phone is. */
  const here = shallowRef<UserLatLng>()
  let middle = start.value
  const keyword = shallowRef('')
  const where = () => ({ ...middle!, keyword: keyword.value.trim() })

  const list = usePagedList((page) => rows(where(), page), { followsPage: false })

  const points = shallowRef<Point[]>([])
  let asked = 0
  let isStale = false
  /** What the map shows stays until its successor is there; an answer that a newer question has overtaken is dropped. */
  async function loadPoints() {
    const mine = ++asked
    const answer = await fetchPoints(where()).catch(() => undefined)
    if (mine !== asked) return
    isStale = !answer
    points.value = answer ?? points.value
  }
  onSecondChance(() => isStale && loadPoints())

  const load = () => Promise.all([list.reload(), loadPoints()])

  let timer = 0
  function moved(next: UserLatLng) {
    middle = next
    clearTimeout(timer)
    timer = window.setTimeout(load, rest)
  }
  onScopeDispose(() => clearTimeout(timer))

  /** Answers where the phone is, unless it can't or may not tell. */
  const locate = async () => (here.value = await refreshLocation())

  onLoad(async () => {
    const begun = start.value && load()
    await locate()
    if (begun) return
    middle = start.value = here.value ?? anywhere
    return load()
  })

  return { start, here, keyword, locate, list, points, load, moved }
}
