import type { Id, RedDotKind } from '@contract'
import { apiPost } from '@/request/api'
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

/** Loads a list of notices anew. Whoever sees it has read what it tells. Answers whether he does. */
export async function reloadAndRead(list: { reload: () => Promise<boolean> }, type: RedDotKind) {
  if (!(await list.reload())) return false
  return (await ask('/my/setTheRedDotRead', { type }).catch(() => undefined)) !== undefined
}

/** What a page shows was also told in a conversation, which counts as read then. */
export const readConversation = (to_user?: string) =>
  void apiPost('/chat/set_msg_read', { to_user }).catch(() => {})
