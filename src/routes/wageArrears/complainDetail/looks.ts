interface Look {
  /** The ground of the head. */
  ground: string
  icon: string
  /** Stands in place of the backend's own heading. */
  heading?: string
  title?: string
  text?: string
}

const icon = (name: string) => `/static/img/wageArrears/icon_${name}.png`
const ground = (name: string) => `/static/images/bg_${name}.png`

/** How it looks while it is under way. */
const open: Look = { ground: ground('onOrder'), icon: icon('time1') }
const lost = { ground: ground('failureOrder'), icon: icon('fail3x') }
const failed = {
  ...lost,
  heading: '您的投诉失败了！',
  text: '平台可为您提供法律援助，在记录里点击“法律援助”，一键咨询',
}
const reviewed = {
  ...open,
  title: '平台审核中',
  text: '平台将在1-3个个工作日内审核您的材料，请保持手机畅通，如需不充证据，工作人员会主动联系您。',
}

/** By the `status` of a complaint. */
const looks: Partial<Record<number, Look>> = {
  0: reviewed,
  1: reviewed,
  2: {
    ...open,
    title: '解决方案协商中，请耐心等待...',
    text: '在5个工作日内，给出解决方案，请保持手机畅通，有任何变动及意见询问，工作人员会主动联系您。',
  },
  3: { ...open, title: '请您确认处理，是否接受该协商方案' },
  4: { ground: ground('successfulOrder'), icon: icon('success3x'), title: '恭喜，您的欠薪问题已解决' },
  5: { ...lost, title: '平台审核不通过' },
  6: { ...failed, title: '失败' },
  7: { ...failed, title: '您拒绝协商方案' },
}

/** How a complaint's page tells where it stands. */
export const lookOf = (status: number) => looks[status] ?? open
