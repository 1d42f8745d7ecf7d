import { BOSS, stepOfOrder, WORKER, type JobOrder, type Role } from '@contract'

interface Stage {
  /** Under the headline. */
  line: string
  /** What is waited for. */
  title: string
  /** What stands before and after the time that is left, or says what then follows without one. */
  before?: string
  after?: string
  then?: string
  /** Leads to the main step already here. */
  link?: string
}

type Sides = Record<Role, Stage>

const asked: Record<JobOrder['is_invitation'], Sides> = {
  0: {
    [BOSS]: {
      line: '牛人已申请接单，等待您的处理...',
      title: '等待您处理该接单申请',
      after: '后您未处理该申请，该接单将会失败',
    },
    [WORKER]: {
      line: '您已申请接单，请等待招聘者同意',
      title: '请等待招聘者同意',
      after: '后招聘者未处理，该接单将会失败',
    },
  },
  1: {
    [BOSS]: {
      line: '您已邀请接单，请等待牛人处理',
      title: '请等待求职者同意',
      after: '后牛人未处理，该接单将会失败',
    },
    [WORKER]: {
      line: '招聘者邀请你接单，请等待处理',
      title: '等待您处理该接单邀请',
      after: '后您未处理该申请，该接单将会失败',
    },
  },
}

const agreed = (invited: boolean): Sides => ({
  [BOSS]: {
    line: invited ? '牛人已同意你的的接单邀请，请确认上岗时间' : '您已同意牛人的接单申请，请确认上岗时间',
    title: '请您确认上岗时间',
    link: '选择时间',
    then: '上岗时间确认后，该牛人将接单成功',
  },
  [WORKER]: {
    line: invited
      ? '你已同意招聘者的接单邀请，请等待招聘者确认上岗时间'
      : '招聘者已同意您的接单申请，请等待招聘者确认上岗时间',
    title: '请等待招聘者确认上岗时间',
    then: '上岗时间确认后，该岗位接单成功',
  },
})

const feeDue = (fee: string): Sides => ({
  [BOSS]: {
    line: '您已同意接单，等待牛人支付介绍费',
    title: `待牛人支付介绍费${fee}元`,
    after: '后牛人未支付费用，接单将会失败',
  },
  [WORKER]: {
    line: '招聘者已同意您的接单，请确认信息并支付介绍费完成接单',
    title: `请支付介绍费${fee}元`,
    link: '支付介绍费',
    before: '请尽快支付费用，',
    after: '后未支付，接单将会失败',
  },
})

/** What an order waits for: an answer, the start date, or the fee. */
export function stageOf(order: JobOrder) {
  const { is_invitation, fee, role_status } = order
  const step = stepOfOrder(order)
  if (step === 'waiting') return asked[is_invitation][role_status]
  return (step === 'feeDue' ? feeDue(fee) : agreed(is_invitation === 1))[role_status]
}
