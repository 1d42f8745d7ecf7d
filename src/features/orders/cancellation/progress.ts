/*
 * Turns the state of a cancellation into the three texts that one side reads. `progressOf` first
 * works out who applied and whether the reader is that side, then returns at the first step that
 * matches: below 2 the other side has to answer, at 2 the platform, and 5 is a refusal. The refund
 * texts come last because they serve step 3 as well as each step that no branch before has caught.
 */
import { BOSS, WORKER, type CancellationDetail } from '@contract'

interface Progress {
  /** Right below the headline. */
  line: string
  heading: string
  text: string
}

const names = { [BOSS]: 'Boss', [WORKER]: '牛人' } as const

/** What a side reads about an application to cancel. */
export function progressOf({ role_status, cancel_info }: CancellationDetail): Progress {
  // `other` is the side that didn't apply, whoever reads: after a worker's application it is
  // "Boss" on both pages. Only `isMine` depends on the reader.
  const { current_step, application_information_role: applicant } = cancel_info
  const isMine = applicant === role_status
  const other = names[applicant === BOSS ? WORKER : BOSS]
  const hasFee = Number(cancel_info.nr_amount) > 0
  /** Then only the platform is asked. */
  const isFree = cancel_info.liability_state === 0
  /** The platform does where the other side has refused, or said nothing. */
  const stepsIn = cancel_info.is_platform_intervention

  if (current_step < 2)
    return isMine
      ? {
          line: `${other}审核中，请耐心等待哟~`,
          heading: `${other}审核中`,
          text: `申请已提交，待${other}审核申请。等待${other}同意，1-2个工作日内予以处理，可主动联系${other}处理哟~`,
        }
      : {
          line: '麻烦您在2日内，处理该申请。',
          heading: `${names[applicant]}申请取消接单`,
          text: `超时未处理，平台将介入审核${names[applicant]}提交的申请资料。`,
        }
  if (current_step === 2)
    return {
      line: '平台审核中，请耐心等待哟~',
      heading: '平台审核信息中',
      text: [
        isFree && `${applicant === BOSS ? '老板' : '牛人'}在12小时内，无责任取消接单。现由平台直接审核。`,
        !isFree && !stepsIn && `${isMine ? other : '您'}已同意申请，现移交平台审核，请耐心等待。`,
        stepsIn && '申请已提交，平台介入中，1-2个工作日内予以处理，请耐心等待哟~',
      ]
        .filter(Boolean)
        .join(''),
    }
  if (current_step === 5) {
    // Without either flag the refusal came from the other side, so a worker's heading reads
    // "Boss拒绝申请".
    const byPlatform = isFree || stepsIn
    return isMine
      ? {
          line: `${byPlatform ? '平台' : applicant === WORKER ? 'boss' : '牛人'}拒绝您的申请，可重新申请~`,
          heading: `${byPlatform ? '平台' : other}拒绝申请`,
          text: '取消申请未通过，接单继续进行。',
        }
      : {
          line: '对方的申请未通过，接单继续进行~',
          heading: '申请未通过',
          text: role_status === BOSS ? '接单继续进行。' : '接单继续进行，请按约定上岗。',
        }
  }
  const whose = role_status === BOSS ? '牛人的' : ''
  // Shared by the refund under way and the finished one. The finished one takes it only with an
  // `nr_amount` above 0, so "0.00" leads to the text without a fee.
  const refund = { heading: `退还${whose}介绍费`, text: `退回${whose}余额钱包中` }
  if (current_step === 3) return { line: '费用退还中，请耐心等待哟~', ...refund }
  return {
    line: isMine ? '您已成功取消接单，感谢使用Zentrovi平台。' : '接单已取消，感谢使用Zentrovi平台。',
    ...(hasFee ? refund : { heading: '接单已取消', text: '该接单没有需要退还的费用。' }),
  }
}
