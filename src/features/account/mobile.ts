import { isMobile } from '@contract'
import { toast } from '@/runtime/feedback'

/** Tells the user about a number that can't be right. An empty one passes. */
export function checkMobile(phoneNumber: string) {
  const passes = !phoneNumber || isMobile(phoneNumber)
  if (!passes) toast('请输入有效的手机号码', 2000)
  return passes
}
