import { BOSS, type CancelInfo } from '@contract'
import { percent } from './shares'

export const bossLabel = (scale: number, days: number) =>
  `老板收取${percent(scale)}介绍费${days > 0 ? `（上岗${days}天）` : ''}`
export const platformLabel = (scale: number) => `平台收取${percent(scale)}服务费`

/** Where the introduction fee of a cancelled job goes. */
export function splitRows(info: CancelInfo) {
  const total = { label: '总支付介绍费金额', value: `￥${info.total_amount}` }
  if (info.liability_state === 0) return [total]
  const boss = {
    label: bossLabel(info.boss_scale, info.days_duty),
    value: `-￥${info.boss_amount}`,
  }
  return [
    { label: '退还金额', value: `￥${info.nr_amount}` },
    total,
    // A boss who applies gets nothing of it.
    ...(info.application_information_role === BOSS ? [] : [boss]),
    { label: platformLabel(info.platform_scale), value: `-￥${info.platform_amount}` },
  ]
}
