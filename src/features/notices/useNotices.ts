import type { Id, RedDotKind } from '@contract'
import type { PagedListOf } from '@/hooks/usePagedList'
import { apiPost } from '@/request/api'
import { take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'

/** Deletes notices of a list, a row that goes by another id than its notice with that. */
export const useDeletion = <Row extends { id: Id }>(list: PagedListOf<Row>) =>
  useAction(async (row: Row, id: Id = row.id) => {
    if (!(await take('/my/deletion_notice', { id }))) return
    toast('删除成功', 3000)
    list.remove(row)
  }, list.renew).run

/** A notice that was opened is read, whatever becomes of the request. */
export const markRead = (id: Id) => void apiPost('/my/set_read_by_id', { id }).catch(() => {})

/** Loads a list of notices anew. Whoever sees it has read what it tells. Answers whether the backend knows. */
export async function reloadAndRead(list: { reload: () => Promise<boolean> }, type: RedDotKind) {
  if (!(await list.reload())) return false
  return !!(await apiPost('/my/setTheRedDotRead', { type }).catch(() => undefined))
}

/** What a page shows was also told in a conversation, which counts as read then. */
export const readConversation = (to_user?: string) =>
  void apiPost('/chat/set_msg_read', { to_user }).catch(() => {})
