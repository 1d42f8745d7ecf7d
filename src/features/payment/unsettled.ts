import type { Id } from '@contract'
import { agrees } from '@/app/agrees'
import { me } from '@/app/me'
import { storage } from '@/runtime/storage'
import { newName } from '@/tool'

/** A payment that was sent, and whose user hasn't seen yet that it is paid. */
interface OpenPayment {
  key: string
  user_id?: Id
  /** What it pays for. Its order can have another number next time. */
  subject: string
  /** It is paid, and the backend has yet to say that it knows: the number to tell it. */
  untold?: Id
}

declare global {
  interface AppStorage {
    openPayments: OpenPayment[]
  }
}

const all = () => storage.get('openPayments') || []
const keep = (payments: OpenPayment[]) => storage.set('openPayments', payments)
const isFor = (subject: string) => (payment: OpenPayment) =>
  payment.subject === subject && payment.user_id === me()?.id

export const openPayments = (subject: string) => all().filter(isFor(subject))

/** To be called before a payment is sent, so that a lost answer leaves its trace, even when the phone ends the app. */
export function paymentBegins(subject: string) {
  const key = newName()
  keep([...all(), { key, user_id: me()?.id, subject }])
  return key
}

/** The backend has to be told under this number, or knows. */
export const paymentUntold = (key: string, untold?: Id) =>
  keep(all().map((payment) => (payment.key === key ? { ...payment, untold } : payment)))

/** It was refused, or cancelled: nothing is paid. */
export const paymentEnded = (key: string) => keep(all().filter((payment) => payment.key !== key))

/** The user sees that it is paid. */
export const paymentShown = (subject: string) => keep(all().filter((payment) => !isFor(subject)(payment)))

/** Asks whoever may have paid for the same thing already. */
export const mayPayAgain = async (subject: string) =>
  !openPayments(subject).length ||
  agrees({ title: '', content: '上一笔支付可能已成功，是否再次支付？', confirmText: '再次支付' })
