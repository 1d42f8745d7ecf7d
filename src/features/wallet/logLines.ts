import type { BalanceLogEntry, CommissionKind, CommissionRecord, PointsLogEntry } from '@contract'
import { picture } from '@/picture'
import type { LogLine } from './LogRow.vue'

const coins = picture('/static/img/distribution/profit_type_2.png')

const entryLine = ({ id, icon, memo, remark, create_time, type }: PointsLogEntry | BalanceLogEntry) => ({
  id,
  picture: icon || coins,
  title: memo,
  isIncome: type === 1,
  remark,
  time: create_time,
})

export const pointsLine = (entry: PointsLogEntry): LogLine => ({
  ...entryLine(entry),
  amount: entry.yum_score,
})
export const balanceLine = (entry: BalanceLogEntry): LogLine => ({
  ...entryLine(entry),
  amount: entry.yum_money,
})

/** The head of a movement's details. */
export const entryHead = ({ picture, title, amount, isIncome }: LogLine) => ({
  image: picture,
  title,
  amount,
  state: isIncome ? '已到账' : '已支付',
  tone: 'done' as const,
})

export const commissionPicture = (kind: CommissionKind | '') =>
  kind === 'register' ? picture('/static/img/distribution/profit_type_1.png') : coins

export const commissionLine = ({
  id,
  type,
  title,
  amount,
  description,
  time,
}: CommissionRecord): LogLine => ({
  id,
  picture: commissionPicture(type),
  title,
  amount: `+${amount}`,
  isIncome: true,
  remark: description,
  time,
})
