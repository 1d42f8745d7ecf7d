import type { Flag, Id, ReleaseState } from '@contract'
import { defaultDialog, dialog } from '@/app/dialog'
import { take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'
import { useActions } from '@/runtime/useAction'

interface OwnPosting {
  id: number
  /** Also as the text of a page's query. */
  is_gyq_type?: Id
  /** The circle that it is looked after in. */
  gyq_id?: Id
  is_top?: Flag
}

/** A placement at the top that was paid for holds an open posting as it is. */
const isHeld = ({ is_top }: OwnPosting, state?: ReleaseState) => state === 1 && is_top === 1

/** Opens the form of one's own posting. That for `closed` ones can look for other work types, and publishes them again. */
export function editPosting(posting: OwnPosting, state?: ReleaseState, closed = false) {
  const { id, is_gyq_type, gyq_id } = posting
  if (isHeld(posting, state)) return toast('职位置顶权益生效中，暂无法修改', 3000)
  return openPage(`/pagesQ/${closed ? 'gbxiuGaiFaBuZhiWei' : 'xiuGaiFaBuZhiWei'}`, {
    id,
    is_gyq_type,
    gyq_id,
  })
}

/** The states of a posting's own page, as lists have them. */
export const stateOfOrder = (order_state: number) => (({ 5: 0, 3: 1, 4: 2 }) as const)[order_state]

/** What leads a posting on from each state. */
const moves = {
  0: { path: '/my/open_zp', text: '开放职位', to: 1, done: '职位开放成功' },
  1: { path: '/my/close_zp', text: '关闭职位', to: 2, done: '关闭职位成功' },
  2: { path: '/my/republish_zp', text: '重新发布', to: 1, done: '职位发布成功' },
} as const

interface Options<Posting> {
  /** The state of a posting. Without one there is nothing to do. */
  stateOf: (posting: Posting) => ReleaseState | undefined
  /** Whether only closed postings show. */
  closed?: () => boolean
  /** A posting is in another state from now on; with words for that. */
  onMove: (posting: Posting, state: ReleaseState, done: string) => unknown
  onRemove: (posting: Posting, msg: string) => unknown
  /** Asks before it deletes. */
  asks?: boolean
  /** Reads how things stand after a lost answer. */
  look: () => Promise<unknown>
}

/** What the owner of a posting can do with it. */
export function useOwnerSteps<Posting extends OwnPosting>({
  stateOf,
  closed,
  onMove,
  onRemove,
  asks,
  look,
}: Options<Posting>) {
  const { busy, run } = useActions(look)

  const move = (posting: Posting, state: ReleaseState) =>
    run(async () => {
      const { id: zp_id, is_gyq_type } = posting
      const { path, to, done } = moves[state]
      if (await take(path, { zp_id, is_gyq_type })) await onMove(posting, to, done)
    })
  function askToMove(posting: Posting, state: ReleaseState) {
    const confirm = () => move(posting, state)
    if (!isHeld(posting, state)) return confirm()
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
  function buttons(posting: Posting) {
    const state = stateOf(posting)
    if (state === undefined) return []
    return [
      ...(state === 2 ? [{ text: '删除', plain, run: () => askToRemove(posting) }] : []),
      { text: '修改', plain, run: () => editPosting(posting, state, closed?.()) },
      { text: moves[state].text, run: () => askToMove(posting, state) },
    ]
  }
  return { busy, buttons }
}
