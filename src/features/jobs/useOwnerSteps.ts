import type { Flag, ReleaseState } from '@contract'
import { defaultDialog, dialog } from '@/app/dialog'
import { take } from '@/request/ask'
import { useActions } from '@/runtime/useAction'

interface OwnPosting {
  id: number
  is_gyq_type: Flag
  is_release: ReleaseState
  /** 1 it is placed at the top. */
  is_top: Flag
}

/** What leads a posting on from each state. */
const moves = {
  0: { path: '/my/open_zp', text: '开放职位', to: 1, done: '职位开放成功' },
  1: { path: '/my/close_zp', text: '关闭职位', to: 2, done: '关闭职位成功' },
  2: { path: '/my/republish_zp', text: '重新发布', to: 1, done: '职位发布成功' },
} as const

interface Options<Posting> {
  edit: (posting: Posting) => unknown
  /** The posting as it is from now on, and words for it. */
  onMove: (posting: Posting, done: string) => unknown
  onRemove: (posting: Posting, msg: string) => unknown
  /** Asks before what can't be undone, or was paid for in vain. */
  asks?: boolean
  /** Reads how things stand after a lost answer. */
  look: () => Promise<unknown>
}

/** What the owner of a posting can do with it. */
export function useOwnerSteps<Posting extends OwnPosting>({
  edit,
  onMove,
  onRemove,
  asks,
  look,
}: Options<Posting>) {
  const { busy, run } = useActions(look)

  const move = (posting: Posting) =>
    run(async () => {
      const { id: zp_id, is_gyq_type, is_release } = posting
      const { path, to, done } = moves[is_release]
      if (await take(path, { zp_id, is_gyq_type })) await onMove({ ...posting, is_release: to }, done)
    })
  function askToMove(posting: Posting) {
    const confirm = () => move(posting)
    if (!asks || posting.is_release !== 1 || posting.is_top !== 1) return confirm()
    dialog.confirm({ title: '职位置顶权益生效期间', content: '确定要关闭该职位吗？', confirm })
  }

  const remove = (posting: Posting) =>
    run(async () => {
      const { id, is_gyq_type } = posting
      const answer = await take('/zp/delete_release', { id, is_gyq_type })
      if (answer) onRemove(posting, answer.msg)
    })
  function askToRemove(posting: Posting) {
    const confirm = () => remove(posting)
    if (!asks) return confirm()
    defaultDialog.confirm({ title: '确定删除该职位？', content: '', confirmText: '删除', confirm })
  }

  const plain = true as const
  const buttons = (posting: Posting) => [
    ...(posting.is_release === 2 ? [{ text: '删除', plain, run: () => askToRemove(posting) }] : []),
    { text: '修改', plain, run: () => edit(posting) },
    { text: moves[posting.is_release].text, run: () => askToMove(posting) },
  ]
  return { busy, buttons }
}
