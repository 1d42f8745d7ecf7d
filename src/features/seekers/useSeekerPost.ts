/*
 * Loads the post named in the page's query and offers calling, chatting and reporting on it. The
 * three actions read `post.value!` when they run, so they may be offered only once the post has
 * loaded. Contact code is fetched on the first use.
 */
import { wagesText } from '@contract'
import { computed } from 'vue'
import { isMe } from '@/app/me'
import { whenSignedInHere } from '@/app/whenSignedIn'
import { apiPost } from '@/request/api'
import { openReport } from '@/features/reports/report'
import { usePage } from '@/runtime/page'
import { onReturn } from '@/hooks/onReturn'
import { useDetail } from '@/hooks/useDetail'
import { loadCode } from '@/runtime/load'
import { asList } from '@/tool'

/** The job-seeker post that the page was opened with, and what its readers can do. */
export function useSeekerPost() {
  const { id = '' } = usePage().query
  const { detail: post, change, load } = useDetail(() => apiPost('/qz/detail', { id }))
  const isOwn = computed(() => isMe(post.value?.user_id))
  // Its owner may come back from changing it.
  onReturn(() => isOwn.value && load())

  return {
    post,
    load,
    change,
    isOwn,
    call: () =>
      whenSignedInHere(async (isHere) => {
        // Loading takes time, so `isHere` is asked after it, and a no ends the tap quietly.
        const { callOwner } = await loadCode(() => import('@/features/contact/contact'))
        if (!isHere()) return
        // `callOwner` takes the mobile at the top level. The number it hands back goes into
        // `user_info` again, with the other fields spread first, because `change` gets that object
        // as a whole.
        const { user_info, ...rest } = post.value!
        return callOwner({ ...rest, mobile: user_info.mobile }, 'qz', (mobile) =>
          change({ is_show_mobile: 1, user_info: { ...user_info, mobile } }),
        )
      }),
    chat: () =>
      whenSignedInHere(async (isHere) => {
        const { chatWithOwner } = await loadCode(() => import('@/features/contact/contact'))
        if (!isHere()) return
        return chatWithOwner(post.value!, 2)
      }),
    report() {
      const { id, work, city, is_fee, job_tag, user_info, release_time } = post.value!
      return openReport({
        id,
        type: 2,
        title: work,
        city: city || '全国',
        wages: wagesText(post.value!),
        is_fee,
        tag: asList(job_tag),
        content: user_info.strengths ?? '',
        release_time,
      })
    },
  }
}
