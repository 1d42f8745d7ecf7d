import type { Ref } from 'vue'
import { defaultDialog } from '@/app/dialog'
import { onBackPress } from '@/runtime/page'
import { goBack } from '@/runtime/stack'

/**
 * For a form: asks whoever leaves it before what they changed is lost. `content` gives what the form holds, or false
 * when all of it is saved.
 */
export function useUnsaved(busy: Readonly<Ref<boolean>>, content: () => unknown) {
  const before = JSON.stringify(content())

  onBackPress(() => {
    // Whoever left now would not learn how the saving ended.
    if (busy.value) return true
    const now = content()
    if (!now || JSON.stringify(now) === before) return false
    defaultDialog.confirm({
      title: '还没有保存',
      content: '离开后，刚才填写的内容会丢失',
      confirmText: '离开',
      cancelText: '继续填写',
      confirm: () => goBack(),
    })
    return true
  })
}
