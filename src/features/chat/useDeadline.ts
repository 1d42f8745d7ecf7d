import { computed, shallowRef, watch, watchEffect } from 'vue'
import type { Id } from '@contract'
import { useDealings } from './dealings'
import { useChat } from './useMessages'

/**
 * The time that an order's next step has; `left` gives its seconds, and nothing while no step waits. Once it is over nobody
 * can take that step, whatever the backend still says, until it tells of more time or of another step.
 */
export function useDeadline(order_people_id: Id, left: () => number | undefined) {
  const chat = useChat()
  const job = useDealings()?.job
  const seconds = shallowRef<number>()
  // Each answer sets it. That time has passed since then only the countdown tells, by `end`.
  const look = () => (seconds.value = left())
  watchEffect(look)
  const isOver = computed(() => seconds.value === 0)
  const tell = (isOver: boolean, wasOver?: boolean) =>
    (isOver || wasOver) && job?.timeUp(order_people_id, isOver)
  watch(isOver, tell, { immediate: true })

  return {
    seconds: computed(() => seconds.value ?? 0),
    isOver,
    end() {
      if (look() !== undefined) chat.news++
    },
  }
}
