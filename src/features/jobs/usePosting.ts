/*
 * Loads the posting named in the page's query and offers what its page shows together with the
 * steps its readers or its owner can take. All of it derives from the computed `posting`, which is
 * empty until the detail has arrived. The flags allow for that, but the steps assert a value with
 * `!`, so they may run only once it is loaded.
 */
import { computed } from 'vue'
import type { Id, JobPostingDetail } from '@contract'
import { isMe } from '@/app/me'
import { whenSignedInHere } from '@/app/whenSignedIn'
import { checkUserAuth } from '@/features/account/checks'
import { apiPost } from '@/request/api'
import type { Asks } from '@/features/contact/contact'
import { openReport } from '@/features/reports/report'
import { usePage } from '@/runtime/page'
import { openPage } from '@/runtime/stack'
import { useDetail } from '@/hooks/useDetail'
import { loadCode } from '@/runtime/load'
import { asList } from '@/tool'
import { editPosting, stateOfOrder } from './useOwnerSteps'

function reportSubject(posting: Omit<JobPostingDetail, 'is_gyq_type'>) {
  // Only the first entry of `zp_infos` gives the wages. `wages_view` stands in when wages and
  // description are both empty, and without an entry the text is empty.
  const [job] = asList(posting.zp_infos)
  return {
    id: posting.id,
    type: 1,
    title: `招${posting.work}`,
    city: [posting.city, posting.position_name].filter(Boolean).join('.'),
    wages: job ? [job.wages, job.wages_desc].join('') || job.wages_view : '',
    is_fee: posting.is_fee,
    tag: asList(posting.job_tag),
    content: posting.content,
    release_time: posting.release_time,
  } as const
}

/** The posting that the page was opened with, and what its readers can do. */
export function usePosting({ closes }: { closes?: boolean } = {}) {
  // `is_gyq_type` goes out with the request and also into `posting`, where a field of that name in
  // the loaded detail overrides it.
  const { id = '', is_gyq_type } = usePage().query
  // Its owner may come back from changing it, and anybody to a posting that has closed.
  const { detail, load, change } = useDetail(() => apiPost('/zp/detail', { id, is_gyq_type }), {
    fresh: true,
    closes,
  })
  /** Whether it is a circle's is known from its opener. */
  const posting = computed(
    () => detail.value && { is_gyq_type: is_gyq_type as Id | undefined, ...detail.value },
  )
  const isOpen = computed(() => posting.value?.is_delete === 0 && posting.value.is_release === 1)
  const isOwn = computed(() => isMe(posting.value?.user_id))

  return {
    posting,
    load,
    change,
    isOpen,
    isOwn,
    /** Who has paid for the number keeps it. */
    canCall: computed(() => !isOwn.value && (isOpen.value || posting.value?.is_show_mobile === 1)),
    call: (type: 'zp' | 'gyq_zp', asks?: Asks) =>
      whenSignedInHere(async (isHere) => {
        const { callOwner } = await loadCode(() => import('@/features/contact/contact'))
        // Loading the code takes time, so this is asked again before anything happens on the page.
        if (!isHere()) return
        // `users` is taken apart because the call wants `mobile` beside the posting's own fields.
        // The callback spreads it again, so that the new number does not drop its other fields;
        // `is_show_mobile` 1 then keeps `canCall` true after the posting closes.
        const { users, ...post } = posting.value!
        return callOwner(
          { ...post, mobile: users.mobile },
          type,
          (mobile) => change({ is_show_mobile: 1, user_status: 1, users: { ...users, mobile } }),
          asks,
          // It may have been closed since it was loaded.
          load,
        )
      }),
    chat: () =>
      whenSignedInHere(async (isHere) => {
        const { chatWithOwner } = await loadCode(() => import('@/features/contact/contact'))
        if (!isHere()) return
        return chatWithOwner(posting.value!, posting.value!.list_type)
      }),
    /** What the share sheet offers. */
    share: (title: string) => ({
      type: 'work' as const,
      shardId: posting.value!.id,
      path: '/pagesZ/zhaoPingXiangQin',
      title,
    }),
    // An `order_state` of 3 becomes state 1, in which a posting with `is_top` 1 gets a toast
    // instead of the form.
    edit: () => editPosting(posting.value!, stateOfOrder(posting.value!.order_state)),
    openPublisher: () =>
      checkUserAuth(() => openPage('/pagesZ/faBuRenXiangQing', { id: posting.value!.users.id })),
    report: (check?: Parameters<typeof openReport>[1]) => openReport(reportSubject(posting.value!), check),
  }
}
