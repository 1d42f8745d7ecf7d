/*
 * Chooses the title, text and link that describe the proof of the start of work. The reader's role
 * picks one of two tables, and the order's authentication_status picks the entry. The result is
 * undefined where there is nothing to show.
 */
import { WORKER, type JobOrder } from '@contract'
import { certify, openCertificate, reviewCertificate } from '@/features/orders/openOrder'

interface Certificate {
  title: string
  /** Days past the start date, said after the title. */
  late?: number
  link?: string
  /**
   * Gets the order when the link is used; entries without a link have neither.
   */
  open?: (order: JobOrder) => unknown
  lines: string[]
}

/**
 * Shared by entries that merely show the proof. Spread first, it leaves title and lines to each
 * entry.
 */
const details = { link: '认证详情', open: openCertificate }

/** How the proof of the start of work stands, for the side that reads it. A withdrawn one says nothing. */
export function certificateOf(order: JobOrder): Certificate | undefined {
  const { authentication_status: status, authentication_day: days, is_fee } = order
  // Put before several lines as it stands; a missing time becomes '' so that "undefined" is not
  // printed.
  const since = order.order_agree_time ?? ''
  if (order.role_status === WORKER)
    return {
      5: {
        title: '请进行上岗认证',
        link: '立即认证',
        open: certify,
        lines: days
          ? [`上岗日期已过${days}天，您还未提交上岗认证`, '未及时提交上岗认证可能会影响您的评价和后续接单']
          : [
              '与招聘方沟通好上岗时间，当您到达工地（单位）且上岗后，填写上岗认证资料',
              ...(is_fee === 1 ? ['已充值的介绍费15天或30天后到达招聘方余额账户'] : []),
            ],
      },
      0: { ...details, title: '待上岗审核', lines: ['你提交上岗认证，请等待招聘者审核认证信息'] },
      1: { ...details, title: '已完成上岗认证', lines: [`${since} 你已完成上岗认证`] },
      2: { ...details, title: '上岗认证被拒绝', lines: [`${since} 上岗认证被拒`] },
      4: undefined,
    }[status]
  // For the other side, status 5 depends on the days: 3 gives the title 牛人上岗认证 with late 3, while
  // 0 falls through to a title that depends on is_fee.
  return {
    5: {
      title: days ? '牛人上岗认证' : is_fee === 1 ? '牛人已支付介绍费' : '已同意牛人接单',
      late: days,
      lines: [`${since} 牛人接单成功，等待牛人上岗认证`],
    },
    0: {
      title: '待上岗审核',
      link: '上岗审核',
      open: reviewCertificate,
      lines: ['牛人提交上岗认证，请您审核认证信息'],
    },
    1: { ...details, title: '已同意上岗认证', lines: [`${since} 已同意牛人的上岗认证申请`] },
    2: { ...details, title: '已拒绝上岗认证', lines: [`${since} 已拒绝牛人的上岗认证申请`] },
    4: undefined,
  }[status]
}
