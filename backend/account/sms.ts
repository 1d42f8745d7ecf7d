import { randomInt } from 'node:crypto'
import { text } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { MINUTE } from '../time'

const lifetime = 5 * MINUTE
const mostTries = 5

/** The known accounts never wait for an SMS. */
const knownNumber = /^138000000\d\d$/
const knownCode = '123456'

const waiting = (store: Store, mobile: string, event: string) =>
  store.smsCodes.find((sms) => sms.mobile === mobile && sms.event === event)

/** No SMS leaves this backend: the code stands in its log. */
export function sendSms(store: Store, mobile: string, event: string) {
  const earlier = waiting(store, mobile, event)
  if (earlier) store.smsCodes.remove(earlier.id)
  const code = knownNumber.test(mobile) ? knownCode : String(randomInt(1_000_000)).padStart(6, '0')
  store.smsCodes.add({ mobile, event, code, until: store.now() + lifetime, wrongTries: 0 })
  console.log(`短信 ${mobile}：您的验证码是 ${code}，5 分钟内有效。`)
}

/** Uses a code up, or refuses it. Only the request that has used it may come again, by its name: its answer got lost. */
export function checkSms(store: Store, mobile: string, event: string, code: string, request?: unknown) {
  if (knownNumber.test(mobile) && code === knownCode) return
  const sms = waiting(store, mobile, event)
  const name = text(request, 100)
  if (!sms || sms.until <= store.now() || (sms.usedBy && sms.usedBy !== name))
    refuse('验证码已失效，请重新获取')
  const right = sms.code === code
  if (right && name) sms.usedBy = name
  else if (right || ++sms.wrongTries >= mostTries) store.smsCodes.remove(sms.id)
  if (!right) refuse('验证码不正确')
}
