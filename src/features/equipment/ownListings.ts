import type { Flag, Id } from '@contract'
import { defaultDialog } from '@/app/dialog'
import { take } from '@/request/ask'
import { emit } from '@/runtime/events'

/** Puts a listing on the shelf or takes it off. Answers whether that was done; the lists below load anew. */
export async function shelve(id: Id, is_release: Flag) {
  const answer = await take('/device/edit_release_status', { id, is_release })
  if (answer) emit('refresh', 'ok')
  return !!answer
}

/** Deletes a listing, or those that were chosen, once their owner has confirmed it. */
export const askToDelete = (ids: Id | Id[], run: (step: () => unknown) => unknown, done: () => unknown) =>
  defaultDialog.confirm({
    title: Array.isArray(ids) ? '确认删除选中的数据吗？' : '确认删除该条数据吗？',
    content: '',
    confirm: () =>
      run(async () => {
        if (!(await take('/device/delete', { ids: String(ids) }))) return
        emit('refresh', 'ok')
        await done()
      }),
  })
