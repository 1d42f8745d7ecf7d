import type { Ref } from 'vue'
import { defaultDialog } from '@/app/dialog'
import { useLeave } from '@/app/leave'
import { holdInput } from '@/app/unsaved'
import { onBackPress, usePage } from '@/runtime/page'

/**
 * Asks whoever leaves a form before what they changed is lost. For a page that sends nothing yet; others have it from
 * `useForm`.
 */
export function useUnsaved(content: () => unknown, busy?: Readonly<Ref<boolean>>) {
  /** What the form held when its user first touched the page. An opener or an answer may have filled it in until then. */
  let before: string | undefined
  const begin = () => (before ??= JSON.stringify(content()))
  const { element } = usePage()
  for (const touch of ['pointerdown', 'focusin']) element!.addEventListener(touch, begin, { capture: true })

  function isChanged() {
    const now = content()
    return !!now && JSON.stringify(now) !== begin()
  }
  holdInput(isChanged)

  const { back } = useLeave()

  onBackPress(() => {
    // Whoever left now would not learn how the saving ended.
    if (busy?.value) return true
    if (!isChanged()) return false
    defaultDialog.confirm({
      title: '还没有保存',
      content: '离开后，刚才填写的内容会丢失',
      isEquity: false,
      confirmText: '离开',
      cancelText: '继续填写',
      confirm: () => back(),
    })
    return true
  })
}
