/*
 * Turns entries of the points, balance and commission logs into the `LogLine` rows that a log
 * shows, plus the head of a movement's details. `entryLine` holds what points and balance rows
 * share, and the line builders add amount and direction to it. Log rows take the direction from
 * `type`, the latest movements from the sign of the number.
 */
import type {
  Amount,
  BalanceLogDetail,
  BalanceLogEntry,
  CommissionKind,
  CommissionRecord,
  LatestBalanceEntry,
  PointsLogDetail,
  PointsLogEntry,
} from '@contract'
import { picture } from '@/picture'
import type { LogLine } from './LogRow.vue'

const coins = picture('/static/img/distribution/profit_type_2.png')

const entryLine = ({ id, icon, memo, create_time }: LatestBalanceEntry | PointsLogEntry) => ({
  id,
  picture: icon || coins,
  title: memo,
  time: create_time,
})

/**
 * Type 1 is income; another type counts as spending, just as `entryHead` words it "已支付".
 */
const logged = (entry: PointsLogEntry | BalanceLogEntry) => ({
  ...entryLine(entry),
  isIncome: entry.type === 1,
  remark: entry.remark,
})
export const pointsLine = (entry: PointsLogEntry): LogLine => ({ ...logged(entry), amount: entry.yum_score })
export const balanceLine = (entry: BalanceLogEntry): LogLine => ({
  ...logged(entry),
  amount: entry.yum_money,
})

/**
 * `size` is appended to the sign as text, so it must not bring a sign of its own: true with 5
 * gives "+5".
 */
const signed = (isIncome: boolean, size: Amount) => ({ isIncome, amount: (isIncome ? '+' : '-') + size })

/** The latest movements have a sign in any case. */
export const latestPoints = (entry: PointsLogEntry): LogLine => ({
  ...entryLine(entry),
  remark: entry.remark,
  ...signed(Number(entry.yum_score) > 0, entry.score),
})
/**
 * Zero counts as income here and shows "+", whereas `latestPoints` gives zero a "-".
 */
export const latestBalance = (entry: LatestBalanceEntry): LogLine => ({
  ...entryLine(entry),
  ...signed(Number(entry.yum_money) >= 0, entry.money),
})

/** The head of a movement's details. */
export const entryHead = ({ icon, memo, type }: PointsLogDetail | BalanceLogDetail, amount: Amount) => ({
  image: icon || coins,
  title: memo,
  amount,
  state: type === 1 ? '已到账' : '已支付',
  tone: 'done' as const,
})

/**
 * Any kind but "register", the empty one included, gets the coins.
 */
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
  amount,
  isIncome: true,
  remark: description,
  time,
})
