import type { Api, ApiAnswer } from '@contract'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { usePage } from '@/runtime/page'

type DetailPath =
  '/my/score_log_details' | '/my/money_log_details' | '/my/withdrawalDetails' | '/user_distribution/details'

/** The record that the page's `id` names, read again whenever the user comes back to the page. */
export function useEntry<P extends DetailPath>(path: P) {
  const { id = '' } = usePage().query
  const { detail: entry, load } = useDetail(
    () => apiPost(path, { id } as Api[P]['body']) as Promise<ApiAnswer<Api[P]['data']>>,
    { fresh: true },
  )
  return { entry, load }
}
