/*
 * Gives each withdrawal status its wording and tone. `Record` over the status type makes the
 * compiler demand an entry for every status.
 */
import type { WithdrawalStatus } from '@contract'

interface State {
  /** As the list of withdrawals calls it. */
  text: string
  tone: 'waiting' | 'done' | 'failed'
}

export const withdrawalStates: Record<WithdrawalStatus, State> = {
  0: { text: '待审核', tone: 'waiting' },
  1: { text: '待用户确认', tone: 'waiting' },
  2: { text: '成功', tone: 'done' },
  3: { text: '审核拒绝', tone: 'failed' },
  4: { text: '失败', tone: 'failed' },
  5: { text: '已过期', tone: 'failed' },
}
