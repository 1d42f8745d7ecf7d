import { list, number, text } from '../read'
import { refuse } from '../refusal'
import { uploadPath } from '../uploads'
import type { CancelWish, Side } from './records'

interface Reason {
  name: string
  /** No fault of who cancels: a paid fee comes back whole. */
  blameless?: true
}

/** What each side can cancel for. A reason's id is its place, from 1. */
export const cancelReasons: Record<Side, Reason[]> = {
  boss: [
    { name: '岗位已招满' },
    { name: '工期或进场时间有变' },
    { name: '信息填写有误' },
    { name: '双方协商一致' },
    { name: '牛人未按时到岗', blameless: true },
    { name: '其他原因' },
  ],
  worker: [
    { name: '已找到其他工作' },
    { name: '时间安排不开' },
    { name: '距离太远' },
    { name: '双方协商一致' },
    { name: '岗位与描述不符', blameless: true },
    { name: '其他原因' },
  ],
}

/** What somebody says who wants to cancel a taken job. */
export function readWish(
  side: Side,
  body: Partial<Record<'cancel_reason_id' | 'content' | 'imgs', unknown>>,
): CancelWish {
  const reason = cancelReasons[side][number(body.cancel_reason_id) - 1] ?? refuse('请选择取消原因')
  const wish = {
    reason: reason.name,
    blameless: !!reason.blameless,
    note: text(body.content, 200),
    pictures: list(body.imgs, uploadPath, 6),
  }
  if (wish.blameless && !(wish.note && wish.pictures.length)) refuse('请填写说明并上传图片')
  return wish
}
