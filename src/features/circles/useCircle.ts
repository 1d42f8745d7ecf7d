import type { Id } from '@contract'
import { shallowRef } from 'vue'
import { whenSignedIn } from '@/app/whenSignedIn'
import { useFavouriteToggle } from '@/features/contact/favourites'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'
import { useJoining } from './useJoining'

/**
 * The circle that a page is about, as fresh as the page shows, and what can be done with it everywhere. A page that `stays`
 * has more to show, and `LoadAgain` for the circle.
 */
export function useCircle(gyq_id: Id, { stays }: { stays?: boolean } = {}) {
  async function fetchCircle() {
    const answer = await apiPost('/gyq/personal_gyq_detail', { gyq_id })
    if (stays && answer.code !== 200) toast(answer.msg, 3000)
    return answer
  }
  const { detail: info, failed, load, change } = useDetail(fetchCircle, { fresh: true, told: 3000, stays })

  const { run: toggleFavourite } = useFavouriteToggle('gyq_qz', () => info.value!, change, load)
  const { run: favourite } = useAction(() => whenSignedIn(toggleFavourite))
  const { run: showCode } = useAction(() => {
    const { id: gyqId, title, logo } = info.value!
    return whenSignedIn(() => openPage('/gyq/qrcode/index', { gyqId, title, logo }))
  })

  /** The owner has just got the user's request: `JoinNotice` says so. */
  const hasAsked = shallowRef(false)
  const {
    busy: isAsking,
    join,
    askFirst,
  } = useJoining(() => info.value!, {
    onSent() {
      change({ is_join: 3 })
      hasAsked.value = true
    },
    look: load,
  })
  return { info, failed, load, favourite, showCode, isAsking, join, askFirst, hasAsked }
}
