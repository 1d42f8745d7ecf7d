/*
 * Turns the entries of a user's points or money into the logs that the app shows. An entry's cause
 * picks its remark and picture, its sign makes it income or expense, and its purse decides how the
 * amount is written. The filters and the monthly sums share the same tests, so a list and its
 * totals agree on what counts as income. entriesOf gives the entries in order, the row functions
 * shape them, and byMonth groups one page.
 */
import type {
  BalanceLogEntry,
  BalanceLogFilter,
  LatestBalanceEntry,
  PointsLogEntry,
  PointsLogFilter,
} from '@contract'
import { timeText } from '../wording'
import { amountText } from '../purse'
import type { Entry, Purse } from '../payment/records'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'

type Cause = Entry['cause']

const coins = '/static/img/distribution/profit_type_2.png'
const wallet = '/static/images/icon_Payment_balance.png'
const friend = '/static/img/distribution/profit_type_1.png'
const wechat = '/static/img/generalPurpose/icon_weChat.png'
const payout = '/static/img/my/icon_recharge_details.png'
const rocket = '/static/img/my/icon_improv@2x.png'

/** What an entry says of its cause, and its picture. */
const causes: Record<Cause, [remark: string, icon: string]> = {
  welcome: ['新用户注册奖励', coins],
  signIn: ['每日签到奖励', coins],
  task: ['完成任务奖励', coins],
  invitation: ['邀请的好友已注册', friend],
  commission: ['邀请好友获得的收益', friend],
  call: ['查看对方联系电话', coins],
  chat: ['与对方在线沟通', coins],
  points: ['余额购买积分', coins],
  topUp: ['充值到余额', wechat],
  storePurchase: ['充值到余额', wallet],
  conversion: ['余额转换为积分', coins],
  withdrawal: ['从余额提现', payout],
  refund: ['款项已退回', payout],
  feeIncome: ['介绍费已到账', wallet],
  opportunityIncome: ['他人解锁了您的商机', wallet],
  circleIncome: ['圈友支付了入圈费', wallet],
  wages: ['工资已到账', wallet],
  introductionFee: ['支付接单介绍费', wallet],
  cancellationFee: ['取消接单支付的服务费', wallet],
  tradeFee: ['支付设备介绍费', wallet],
  circle: ['支付圈子入圈费', wallet],
  deposit: ['缴纳维修押金', wallet],
  deduction: ['违约扣除', wallet],
  publishing: ['缴纳商机保证金', wallet],
  opportunity: ['解锁商机详情', wallet],
  tender: ['解锁公告详情', wallet],
  boost: ['购买推广权益', rocket],
}

/**
 * The causes that count as gifts, both for filter 3 of the points log and for gift_sum.
 */
const gifts: Cause[] = ['welcome', 'signIn', 'task', 'invitation']

type Test = (entry: Entry) => boolean

const isIncome: Test = ({ amount }) => amount > 0
const isExpense: Test = ({ amount }) => amount < 0
const isGift: Test = ({ cause }) => gifts.includes(cause)
/**
 * Makes a test that passes entries with one of the given causes, whatever their sign.
 */
const of =
  (...wanted: Cause[]): Test =>
  ({ cause }) =>
    wanted.includes(cause)

export const pointsFilters: Record<PointsLogFilter, Test> = {
  '': () => true,
  '1': isIncome,
  '2': isExpense,
  '3': isGift,
}

/**
 * Unlike the points filters, 3 to 5 go by cause: 3 takes fees paid as well as fees earned.
 */
export const balanceFilters: Record<BalanceLogFilter, Test> = {
  0: () => true,
  1: isIncome,
  2: isExpense,
  3: of('introductionFee', 'tradeFee', 'feeIncome'),
  4: of('commission'),
  5: of('topUp', 'storePurchase'),
}

/** Newest first. */
export const entriesOf = (store: Store, user: User, purse: Purse) =>
  store.entries
    .filter((entry) => entry.userId === user.id && entry.purse === purse)
    .sort((one, other) => other.at - one.at || other.id - one.id)

export const entryOf = (store: Store, user: User, purse: Purse, id: number) => {
  const entry = store.entries.get(id)
  // An entry of somebody else, or of the other purse, gets the same refusal as one that doesn't
  // exist.
  return entry?.userId === user.id && entry.purse === purse ? entry : refuse('该记录不存在')
}

/**
 * The memo is the title that was booked with the entry; the fixed remark for its cause is added by
 * movement.
 */
const shown = ({ cause, title, at }: Entry, origin: string) => ({
  icon: `${origin}/wxapp${causes[cause][1]}`,
  memo: title,
  create_time: timeText(at),
})
/** What logs and details say of a movement, but for its amount. */
export const movement = (entry: Entry, origin: string) => ({
  ...shown(entry, origin),
  remark: causes[entry.cause][0],
  type: entry.amount > 0 ? (1 as const) : (2 as const),
})

/**
 * Without its sign, so that each row can decide whether to show one.
 */
const sizeOf = ({ purse, amount }: Entry) => amountText(purse, Math.abs(amount))
export const signed = (entry: Entry) => (entry.amount > 0 ? '+' : '-') + sizeOf(entry)

/**
 * The score is a number without a sign and yum_score is text with one: an amount below zero gives
 * a positive score and a '-' in the text. Number must be able to read what amountText writes, so
 * that may hold no separators or units.
 */
export const pointsRow = (entry: Entry, origin: string): PointsLogEntry => ({
  ...movement(entry, origin),
  id: entry.id,
  score: Number(sizeOf(entry)),
  yum_score: signed(entry),
})

/**
 * The other way round from balanceRow: here yum_money is a number, there it is text. It has no
 * remark or type either, as it builds on shown and not on movement.
 */
export const latestBalanceRow = (entry: Entry, origin: string): LatestBalanceEntry => ({
  ...shown(entry, origin),
  id: entry.id,
  money: sizeOf(entry),
  yum_money: Number(signed(entry)),
})

export const balanceRow = (entry: Entry, origin: string): BalanceLogEntry => ({
  ...movement(entry, origin),
  id: entry.id,
  money: sizeOf(entry),
  yum_money: signed(entry),
})

/**
 * Relies on timeText starting with a four-digit year, a separator and a two-digit month: 2031-05
 * is the month, and its part from place 5 on, 05, becomes the short month 5.
 */
const monthOf = ({ at }: Entry) => timeText(at).slice(0, 7)

/**
 * The keys become fields of each month in the answer, so they must keep the names that the app
 * reads.
 */
const balanceSums = { income_sum: isIncome, expenditure_sum: isExpense }
export const sums = { money: balanceSums, points: { ...balanceSums, gift_sum: isGift } }

/** The entries of one page under their months, each with the sums of all its entries. */
export const byMonth = <Row, Sum extends string>(
  page: Entry[],
  all: Entry[],
  sums: Record<Sum, Test>,
  toRow: (entry: Entry) => Row,
) =>
  [...new Set(page.map(monthOf))].map((month) => {
    // Sums over all entries and not over the page, so a month that is split between two pages
    // shows the same totals on both. Absolute values are added: expenses of -3 and -5 give 8.
    const sum = (test: Test) => {
      const entries = all.filter((entry) => monthOf(entry) === month && test(entry))
      // All entries must share one purse, as the first one decides how the sum is written. There
      // is a first one whenever the page is taken from them, because an empty page has no months
      // and never gets here.
      return amountText(
        all[0]!.purse,
        entries.reduce((total, { amount }) => total + Math.abs(amount), 0),
      )
    }
    const summed = Object.entries<Test>(sums).map(([name, test]) => [name, sum(test)])
    return {
      ...(Object.fromEntries(summed) as Record<Sum, string>),
      month,
      short_month: String(Number(month.slice(5))),
      list: page.filter((entry) => monthOf(entry) === month).map(toRow),
    }
  })
