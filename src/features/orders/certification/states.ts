import { BOSS, type EntryCertification, type Role } from '@contract'

/** 4: the worker has withdrawn it. */
export type CertificateState = EntryCertification['entry_audit_status'] | 4

interface State {
  icon: 'time' | 'succeed' | 'failed'
  word: string
  line: string
}

/** How a proof of the start of work stands, on the page where the boss reviews it. */
const reviewed: Record<CertificateState, State> = {
  0: { icon: 'time', word: '等待审核', line: '上岗认证提交成功，等待您的审核' },
  1: { icon: 'succeed', word: '已通过', line: '您已完成审核' },
  2: { icon: 'failed', word: '不通过', line: '您已完成审核' },
  4: { icon: 'time', word: '已撤销', line: '牛人已撤销申请，请等待重新提交' },
}

/** On the worker's page, which his boss can open, too. */
const followed: Record<CertificateState, State> = {
  0: { icon: 'time', word: '等待审核', line: '上岗认证提交成功，等待招聘者审核' },
  1: { icon: 'succeed', word: '已审核', line: '招聘者已完成审核' },
  2: { icon: 'failed', word: '审核失败', line: '认证不通过，请查看原因重新提交' },
  4: { icon: 'time', word: '已撤销', line: '您已撤销申请，可修改后重新提交' },
}

export function stateOf(state: CertificateState, role: Role, reviews: boolean): State {
  if (reviews || (role === BOSS && state === 4)) return reviewed[state]
  return role === BOSS && state === 2 ? { ...followed[2], line: '您已拒绝牛人的上岗认证' } : followed[state]
}
