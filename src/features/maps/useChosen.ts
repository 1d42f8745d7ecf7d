import type { Id } from '@contract'
import { shallowReactive, shallowRef } from 'vue'
import { onReturn } from '@/hooks/onReturn'
import { useBackToClose } from '@/hooks/useBackToClose'
import { attempt } from '@/runtime/attempt'
import { swallowSecondTap } from '@/runtime/secondTap'

type Fetch<Detail> = (id: Id) => Promise<Detail | undefined>

/** What a card shows. Its buttons act on nothing else, however late an answer comes. `gone`: it can't be read any more. */
function newCard<Detail extends object>(id: Id, fetchDetail: Fetch<Detail>, gone: () => undefined) {
  const card = shallowReactive({
    id,
    detail: undefined as Detail | undefined,
    failed: false,
    /** Answers whether the record came. */
    async load() {
      const answer = await attempt(async () => (await fetchDetail(id)) ?? gone())
      card.detail = answer ?? card.detail
      card.failed = !card.detail
      return !!answer
    },
    change: (part: Partial<Detail>) => (card.detail = { ...card.detail!, ...part }),
  })
  return card
}

export type Card<Detail extends object> = ReturnType<typeof newCard<Detail>>

/** What was chosen on a map has a card in the list's place. When it turns out to be gone, `renew` loads what is there. */
export function useChosen<Detail extends object>(fetchDetail: Fetch<Detail>, renew: () => unknown) {
  const card = shallowRef<Card<Detail>>()
  const isOpen = shallowRef(false)
  useBackToClose(isOpen)
  function choose(id: Id) {
    // The card's buttons come to lie where the row was.
    if (!isOpen.value) swallowSecondTap()
    function gone() {
      if (card.value?.id === id) isOpen.value = false
      void renew()
      return undefined
    }
    if (card.value?.id !== id) card.value = newCard(id, fetchDetail, gone)
    isOpen.value = true
    return card.value!.load()
  }
  // What was paid for on its own page is paid for here, too.
  onReturn(() => isOpen.value && card.value?.load())
  return { card, isOpen, choose }
}
