/*
 * Guards a phone number, waits a second, starts the countdown and only then asks for the SMS. The
 * lock set by a valid tap holds until the countdown ends, even when the request fails; onSent runs
 * only after a truthy answer.
 */
import { isMobile, type SmsEvent } from '@contract'
import { onBeforeUnmount, shallowRef } from 'vue'
import { hideKeyboard } from '@/phone/keyboard'
import { take } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'

const ready = '获取验证码'
const waitingText = (seconds: number) => `重新获取(${seconds})`

/** The control that sends an SMS code and then counts down until it can be used again. */
export function useSmsCode(event: SmsEvent | undefined, onSent: () => void) {
  const getCodeText = shallowRef(ready)
  const getCodeisWaiting = shallowRef(false)
  let timer: ReturnType<typeof setTimeout>

  function countDown() {
    let counter = 60
    getCodeText.value = waitingText(counter)
    timer = setInterval(() => {
      // The old value is shown before it drops, so 60 stands for two seconds and the control comes
      // free on the 61st tick.
      if (counter > 0) getCodeText.value = waitingText(counter--)
      else {
        clearInterval(timer)
        getCodeisWaiting.value = false
        getCodeText.value = ready
      }
    }, 1000)
  }

  async function send(mobile: string) {
    countDown()
    if (await attempt(() => take('/sms/send', { mobile, event }))) onSent()
  }

  function getCode(mobile: string) {
    hideKeyboard()
    if (getCodeisWaiting.value) return
    if (!isMobile(mobile)) return toast('请填写正确手机号码')
    getCodeText.value = '发送中...'
    getCodeisWaiting.value = true
    timer = setTimeout(() => void send(mobile), 1000)
  }

  // One variable holds first the timeout, then the interval; clearTimeout ends either in browsers.
  onBeforeUnmount(() => clearTimeout(timer))
  return { getCodeText, getCodeisWaiting, getCode }
}
