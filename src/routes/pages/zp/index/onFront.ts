import { watch } from 'vue'
import { usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'

/** Runs a step when the page comes to the front, also for a view that is drawn while the page shows already. */
export function onFront(step: () => unknown) {
  const page = usePage()
  watch(
    () => frontPage.value === page,
    (isFront) => isFront && step(),
    { immediate: true },
  )
}
