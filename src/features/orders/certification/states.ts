import { BOSS, WORKER, type EntryCertification, type Role } from '@contract'

interface State {
  icon: 'time' | 'succeed' | 'failed'
  /** What the boss and the worker read. */
  words: Record<Role, string>
  lines: Record<Role, string>
}

/** How a proof of the start of work stands, by `entry_audit_status`. */
export const states: Record<EntryCertification['entry_audit_status'], State> = {
  0: {
    icon: 'time',
    words: { [BOSS]: '等待审核', [WORKER]: '等待审核' },
    lines: { [BOSS]: '上岗认证提交成功，等待您的审核', [WORKER]: '上岗认证提交成功，等待招聘者审核' },
  },
  1: {
    icon: 'succeed',
    words: { [BOSS]: '已通过', [WORKER]: '已审核' },
    lines: { [BOSS]: '您已完成审核', [WORKER]: '招聘者已完成审核' },
  },
  2: {
    icon: 'failed',
    words: { [BOSS]: '不通过', [WORKER]: '审核失败' },
    lines: { [BOSS]: '您已完成审核', [WORKER]: '认证不通过，请查看原因重新提交' },
  },
  4: {
    icon: 'time',
    words: { [BOSS]: '已撤销', [WORKER]: '已撤销' },
    lines: { [BOSS]: '牛人已撤销申请，请等待重新提交', [WORKER]: '您已撤销申请，可修改后重新提交' },
  },
}
