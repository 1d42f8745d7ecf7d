import type { EntryCertification } from '@contract'

interface State {
  icon: 'time' | 'succeed' | 'failed'
  /** What the boss and the worker read. */
  words: Record<1 | 2, string>
  lines: Record<1 | 2, string>
}

/** How a proof of the start of work stands, by `entry_audit_status`. */
export const states: Record<EntryCertification['entry_audit_status'], State> = {
  0: {
    icon: 'time',
    words: { 1: '等待审核', 2: '等待审核' },
    lines: { 1: '上岗认证提交成功，等待您的审核', 2: '上岗认证提交成功，等待招聘者审核' },
  },
  1: {
    icon: 'succeed',
    words: { 1: '已通过', 2: '已审核' },
    lines: { 1: '您已完成审核', 2: '招聘者已完成审核' },
  },
  2: {
    icon: 'failed',
    words: { 1: '不通过', 2: '审核失败' },
    lines: { 1: '您已完成审核', 2: '认证不通过，请查看原因重新提交' },
  },
  4: {
    icon: 'time',
    words: { 1: '已撤销', 2: '已撤销' },
    lines: { 1: '牛人已撤销申请，请等待重新提交', 2: '您已撤销申请，可修改后重新提交' },
  },
}
