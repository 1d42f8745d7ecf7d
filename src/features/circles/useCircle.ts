import type { Id } from '@contract'
import { shallowRef } from 'vue'
import { whenSignedIn } from '@/app/whenSignedIn'
import { useFavouriteToggle } from '@/features/contact/favourites'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'
import { useJoining } from './useJoining'

/** The circle that a page is about, as fresh as the page shows, and what can be done with it everywhere. */
export function useCircle(gyq_id: Id) {
  const {
    detail: info,
    load,
    change,
  } = useDetail(() => apiPost('/gyq/personal_gyq_detail', { gyq_id }), { fresh: true, told: 3000 })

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
  return { info, load, favourite, showCode, isAsking, join, askFirst, hasAsked }
}
