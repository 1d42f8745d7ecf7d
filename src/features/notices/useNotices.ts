import type { Id } from '@contract'
import { ask } from '@/request/ask'
import { toast } from '@/runtime/feedback'

/** Deletes a notice. Answers whether it is gone. */
export async function deleteNotice(id: Id) {
  if ((await ask('/my/deletion_notice', { id })) === undefined) return false
  toast('删除成功', 3000)
  return true
}

/** A notice that was opened is read, whatever becomes of the request. */
export const markRead = (id: Id) => void ask('/my/set_read_by_id', { id }).catch(() => {})
