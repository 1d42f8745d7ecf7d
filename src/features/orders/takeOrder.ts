import type { Id, JobPostingDetail } from '@contract'
import { isBoss } from '@/app/me'
import { apiPost } from '@/request/api'
import { checkUserAuth } from '@/features/account/checks'
import { take } from '@/request/ask'
import { openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    /** What a worker is about to take (1 a posting), or a boss to invite by (2 a job-seeker post). */
    takeOrderInfo: {
      id: number
      /** Whose it is. */
      user_id: number
      title: string
      city: string
      release_time: string
      list_type: 1 | 2
    }
  }
}

type Offer = Pick<JobPostingDetail, 'id' | 'user_id' | 'work' | 'city' | 'release_time' | 'is_show_mobile'>

/**
 * What the menu of a posting (1) offers to workers, and that of a job-seeker post (2) to bosses, once they have the phone
 * number: they may have agreed by phone. Everybody else agrees in the chat.
 */
export function orderEntries(offer: Offer, list_type: 1 | 2) {
  const { id, user_id, work, city, release_time, is_show_mobile } = offer
  if (is_show_mobile !== 1 || isBoss() !== (list_type === 2)) return []
  const open = () => {
    storage.set('takeOrderInfo', { id, user_id, title: work, city, release_time, list_type })
    return openPage('/pagesCommon/takeOrder')
  }
  const name = isBoss() ? '邀请接单' : '立即接单'
  return [{ icon: '/static/own/icon_take_40.png', name, run: () => checkUserAuth(open) }]
}

/** A worker takes a posting (1), or a boss invites by a job-seeker post (2). */
export const releaseTakeOrder = (list_id: Id = 0, type: Id = 1, entry_time = '') =>
  take('/release/take_order', { list_id, type, entry_time })

export const releaseCancelOrder = (list_id: Id = 0, type: Id = 1) =>
  apiPost('/release/cancel_order', { list_id, type })
