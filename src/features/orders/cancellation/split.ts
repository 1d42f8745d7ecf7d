import { BOSS, type FeeSplit, type Role } from '@contract'

export const percent = (scale: number) => `${Math.round(scale * 100)}%`

/** Where a paid introduction fee goes. A boss who applies pays what he owes on top. */
export function splitRows(split: FeeSplit, applicant: Role, liable: boolean) {
  const { total_amount, boss_scale, boss_amount, platform_scale, platform_amount, days_duty } = split
  const total = { label: '总支付介绍费金额', value: `￥${total_amount}` }
  if (!liable) return [total]
  const service = `平台收取${percent(platform_scale)}服务费`
  if (applicant === BOSS) return [total, { label: `${service}（老板支付）`, value: `￥${platform_amount}` }]
  const days = days_duty > 0 ? `（上岗${days_duty}天）` : ''
  return [
    total,
    { label: `老板收取${percent(boss_scale)}介绍费${days}`, value: `-￥${boss_amount}` },
    { label: service, value: `-￥${platform_amount}` },
  ]
}
