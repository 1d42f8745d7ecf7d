import type { Api, Id } from '@contract'
import { shallowRef } from 'vue'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { onShow, usePage } from '@/runtime/page'

type DetailPath =
  '/my/score_log_details' | '/my/money_log_details' | '/my/withdrawalDetails' | '/user_distribution/details'

/** The record that the page's `id` names, read again whenever the page shows. */
export function useEntry<P extends DetailPath>(path: P) {
  const id: Id | undefined = usePage().query.id
  const entry = shallowRef<Api[P]['data']>()
  const load = () =>
    attempt(async () => {
      if (id) entry.value = (await ask(path, { id } as Api[P]['body'])) ?? entry.value
    })
  onShow(load)
  return { entry, load }
}
