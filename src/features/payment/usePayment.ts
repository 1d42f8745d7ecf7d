import { computed, shallowReactive, shallowRef } from 'vue'
import type { ApiAnswer, Id, PayAnswer, PaySuccessInfo } from '@contract'
import { onNews } from '@/app/unread'
import { PAYMENT_CANCELLED, PAYMENT_OK, requestPayment } from '@/phone/payment'
import { hasWeChat } from '@/phone/wechatApp'
import { useFresh } from '@/hooks/useFresh'
import { attempt, isRefusal } from '@/runtime/attempt'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'
import { wait } from '@/tool'
import { isShortage, offerRecharge } from './recharge'
import {
  mayPayAgain,
  openPayments,
  paymentBegins,
  paymentEnded,
  paymentShown,
  paymentUntold,
} from './unsettled'
import type { PaymentWay, Wallet } from './ways'

/** What is to be paid, and what there is to pay it with. */
export interface Due {
  /** The number that is paid, and that the result is known by. */
  id: Id
  /** Yuan. Empty when it isn't known, and nobody has to pay. */
  yuan: Id
  secondsLeft?: number
  /** Why it need not be paid any more. */
  endReason?: string
  wallet?: Wallet
}

/** What a pay call tells: what WeChat needs, or the payment that it has made. */
type Paid = PayAnswer | { order_id: Id }

/** In what the payments of the app differ. */
export interface PaymentSettings {
  /** What it pays for, whatever number that has this time. */
  subject: string
  /** The numbers under which the ways to pay travel. The first one is chosen until the user takes another. */
  ways: Partial<Record<PaymentWay, number>>
  /** Asked whenever the page shows, so that a recharge counts at once. */
  load: () => Promise<Due | undefined> | Due
  pay: (id: Id, way: number) => Promise<ApiAnswer<Paid>>
  /** The code that says "paid". */
  paidCode: number
  /** The code that comes with what WeChat needs. Where it is the same one, the way tells. */
  onlineCode?: number
  /** Only a shortage refuses it: no other code says that it isn't paid. */
  onlyShortage?: true
  /** Tells the backend that it is paid. Succeeds once the backend knows. */
  tell?: (order_pay_id: Id) => Promise<ApiAnswer>
  /** The number to tell after a payment from the balance or with points, where the backend wants to hear of these, too. */
  toldOf?: (id: Id, answer: Paid) => Id | undefined
  /** How long it takes until it is known as paid. */
  settles?: number
  /** Its order is built for each opening: nobody else can have paid it. */
  isNew?: true
  /** How it ended, as far as the backend knows. */
  result: (id: Id, way: PaymentWay) => Promise<PaySuccessInfo | undefined>
  words?: { paying: string; unclear: string }
}

/** WeChat may be late to tell the backend. */
const TIME_TO_ARRIVE = 3000

const plainWords = { paying: '支付中', unclear: '支付结果确认中' }

/**
 * The one road of a payment: what is due, the way, the pay call, WeChat, the word to the backend, the result. Whatever gets
 * lost on it, the payment stays open until its user sees that it is paid. Until then nothing is paid again unasked.
 *
 * Three go beside it: boosts (`src/routes/pagesUtils/confirmPay.vue`), the fee in the list of applications
 * (`src/routes/pagesX/jiedansq/DueFee.vue`) and what the App Store sells (`src/routes/pagesIntegral/voucherCenter.vue`).
 */
export function usePayment(settings: PaymentSettings) {
  const { subject, ways, paidCode, onlineCode, settles = 1500, words = plainWords } = settings
  const offered = computed(() =>
    (Object.keys(ways) as PaymentWay[]).filter((way) => way !== 'wechat' || hasWeChat()),
  )
  const chosen = shallowRef<PaymentWay>()
  const isPaid = (): boolean => payment.result?.paymentStatus === 2

  /** Tells the backend what it hasn't heard yet. Answers whether it knows all. */
  async function tellAll() {
    for (const { key, untold } of openPayments(subject)) {
      const answer = untold && (await settings.tell?.(untold).catch(() => undefined))
      if (answer && answer.code === 200) paymentUntold(key)
    }
    return openPayments(subject).every(({ untold }) => !untold)
  }

  /** Looks whether it is paid. Only that is certain: any other result may be old. */
  async function look({ id }: Due) {
    if (settings.isNew && !openPayments(subject).length) return
    await tellAll()
    const result = await settings.result(id, payment.way).catch(() => undefined)
    if (result?.paymentStatus === 2) {
      payment.result = result
      paymentShown(subject)
    }
    return result
  }

  /** Says how a payment ended. */
  async function showEnd(due: Due, unclear: string) {
    const result = await look(due)
    if (isPaid()) return toast('支付成功', 1500)
    if (result?.paymentStatus !== 3) return toast(unclear, 3000)
    payment.result = result
    toast('支付失败', 3000)
  }

  async function explainRefusal(key: string, { code, msg }: ApiAnswer) {
    if (!settings.onlyShortage || isShortage(code)) paymentEnded(key)
    if (offerRecharge(code)) return
    // It may have run out, cost something else by now, or be paid.
    await payment.refresh()
    if (!isPaid()) toast(msg, 3000)
  }

  /** Answers how it failed. Without a word from WeChat it may be paid. */
  async function payAtWeChat(key: string, { order_pay_id, ...bill }: NonNullable<PayAnswer>) {
    const ending = await requestPayment(bill).catch(() => undefined)
    if (ending && ending !== PAYMENT_OK) {
      paymentEnded(key)
      return ending
    }
    if (ending) paymentUntold(key, order_pay_id)
    const isKnown = ending && order_pay_id && (await tellAll())
    if (!isKnown) await wait(TIME_TO_ARRIVE)
  }

  async function payDue(due: Due) {
    const { way } = payment
    const key = paymentBegins(subject)
    const answer = await settings.pay(due.id, ways[way]!).catch((failure: unknown) => {
      // Nothing is paid before WeChat opens.
      if (!isRefusal(failure) && way !== 'wechat') return
      paymentEnded(key)
      throw failure
    })
    const { code, data } = answer ?? { code: paidCode }
    if (answer && code !== paidCode && code !== onlineCode) return explainRefusal(key, answer)
    payment.paidBy = way

    const isOnline = code === onlineCode && (code !== paidCode || way === 'wechat')
    if (isOnline && data && 'package' in data) {
      const failure = await payAtWeChat(key, data)
      if (failure === PAYMENT_CANCELLED) return toast('已取消支付', 3000)
      if (failure) return showEnd(due, '支付失败')
    } else {
      if (answer) paymentUntold(key, settings.toldOf?.(due.id, answer.data))
      await tellAll()
      await wait(settles)
    }
    await showEnd(due, words.unclear)
  }

  const { busy, run: pay } = useAction(async () => {
    if (isPaid()) return
    // Nobody pays an amount that he hasn't seen.
    if (!payment.due) {
      await payment.refresh()
      return
    }
    if (openPayments(subject).length) {
      await payment.refresh()
      if (isPaid() || payment.due.endReason || !(await mayPayAgain(subject))) return
    }
    showLoading(words.paying, { mask: true })
    try {
      await payDue(payment.due)
    } finally {
      hideLoading()
    }
  })

  const payment = shallowReactive({
    get ways() {
      return offered.value
    },
    get way() {
      return chosen.value ?? offered.value[0]!
    },
    choose(way: PaymentWay) {
      chosen.value = way
    },
    due: undefined as Due | undefined,
    /** Why it isn't known what is due: there is nothing, or no answer came. */
    missing: undefined as 'nothing' | 'answer' | undefined,
    /** Missing until a payment has ended. */
    result: undefined as PaySuccessInfo | undefined,
    /** The way that was taken here. */
    paidBy: undefined as PaymentWay | undefined,
    get busy() {
      return busy.value
    },
    pay,
    async refresh(): Promise<void> {
      const isKnown = await attempt(async () => {
        const due = await settings.load()
        // Somebody may have paid it already, here or from another phone.
        if (due) await look(due)
        payment.due = due ?? payment.due
        return true
      })
      payment.missing = payment.due ? undefined : isKnown ? 'nothing' : 'answer'
    },
    async retry() {
      payment.result = undefined
      await payment.refresh()
    },
  })

  const keepFresh = () => busy.value || isPaid() || payment.refresh()
  useFresh(keepFresh)
  // What it is for may have been called off.
  onNews(keepFresh)
  return payment
}

export type Payment = ReturnType<typeof usePayment>
