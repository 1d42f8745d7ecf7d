import type { JobPostingDetail } from '@contract'
import { defaultDialog, dialog } from '@/app/dialog'
import { take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'
import { useActions } from '@/runtime/useAction'

type OwnPosting = Pick<JobPostingDetail, 'id' | 'is_gyq_type' | 'is_release' | 'is_top' | 'is_placed'>

/** What was paid for holds an open posting as it is. */
const isHeld = ({ is_release, is_placed }: OwnPosting) => is_release === 1 && is_placed === 1

/** Opens the form of one's own posting. A closed one can look for other work types, and is saved or published again. */
export function editPosting(posting: OwnPosting) {
  const { id, is_gyq_type, is_release, is_top } = posting
  if (isHeld(posting)) return toast(`${is_top ? '职位置顶权益生效中' : '职位已预约置顶'}，暂无法修改`, 3000)
  const form = is_release === 2 ? 'gbxiuGaiFaBuZhiWei' : 'xiuGaiFaBuZhiWei'
  return openPage(`/pagesQ/${form}`, { id, is_gyq_type })
}

/** What leads a posting on from each state. */
const moves = {
  0: { path: '/my/open_zp', text: '开放职位', to: 1, done: '职位开放成功' },
  1: { path: '/my/close_zp', text: '关闭职位', to: 2, done: '关闭职位成功' },
  2: { path: '/my/republish_zp', text: '重新发布', to: 1, done: '职位发布成功' },
} as const

interface Options<Posting> {
  /** The posting as it is from now on, and words for it. */
  onMove: (posting: Posting, done: string) => unknown
  onRemove: (posting: Posting, msg: string) => unknown
  /** Asks before it deletes. */
  asks?: boolean
  /** Reads how things stand after a lost answer. */
  look: () => Promise<unknown>
}

/** What the owner of a posting can do with it. */
export function useOwnerSteps<Posting extends OwnPosting>({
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
    if (!isHeld(posting)) return confirm()
    const title = posting.is_top ? '职位置顶权益生效期间' : '该职位已预约置顶'
    dialog.confirm({ title, content: '确定要关闭该职位吗？', confirm })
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
    { text: '修改', plain, run: () => editPosting(posting) },
    { text: moves[posting.is_release].text, run: () => askToMove(posting) },
  ]
  return { busy, buttons }
}
