import { computed, shallowReactive, shallowRef } from 'vue'
import type { ApiAnswer, FeeInfo, Id, PayAnswer, PaySuccessInfo } from '@contract'
import { PAYMENT_CANCELLED, PAYMENT_OK, requestPayment } from '@/phone/payment'
import { hasWeChat } from '@/phone/wechatApp'
import { useFresh } from '@/hooks/useFresh'
import { apiPost } from '@/request/api'
import { attempt } from '@/runtime/attempt'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import { useAction } from '@/runtime/useAction'
import { offerRecharge } from './recharge'
import { mayPay, paymentBegins, paymentEnded } from './unsettled'

/** What a user has to pay with. */
export type PayWay = 'money' | 'points'
export type PaymentWay = PayWay | 'wechat'

/** What is to be paid, and what there is to pay it with. */
export interface Due {
  id: Id
  yuan: number | string
  secondsLeft?: number
  /** Why it need not be paid any more. */
  endReason?: string
  wallet?: FeeInfo
}

export type PaymentResult = Omit<PaySuccessInfo, 'order_people_id'> & { order_people_id?: number }

/** In what the payments of the app differ. */
export interface PaymentSettings {
  /** The numbers under which the ways to pay travel. The first one is chosen until the user takes another. */
  ways: Partial<Record<PaymentWay, number>>
  /** Asked whenever the page shows, so that a recharge counts at once. */
  load: () => Promise<Due | undefined> | Due
  pay: (id: Id, way: number) => Promise<ApiAnswer<PayAnswer>>
  /** The code that says "paid". */
  paidCode?: number
  /** The code that comes with what the phone's payment needs. */
  onlineCode?: number
  /** Has the backend check a payment from the balance or with points too. */
  checksAll?: boolean
  /** Succeeds once the payment has arrived, where the orders' own path doesn't know it. */
  check?: (id: Id) => Promise<ApiAnswer>
  result: (id: Id) => Promise<PaymentResult | undefined>
}

const testPayment = (order_pay_id: Id) => apiPost('/order/test_order_pay', { order_pay_id })

const TIME_TO_SETTLE = 1500

/** The one road of a payment: what is due, the way, the pay call, the phone's payment, the check, the result. */
export function usePayment(settings: PaymentSettings) {
  const { ways, paidCode = 2000, onlineCode = 200, check = testPayment } = settings
  const offered = computed(() =>
    (Object.keys(ways) as PaymentWay[]).filter((way) => way !== 'wechat' || hasWeChat()),
  )
  const chosen = shallowRef<PaymentWay>()

  /** Shows how a payment ended. False when that couldn't be read. */
  async function readResult(id: Id) {
    const result = await settings.result(id)
    if (!result) return false
    paymentEnded(id)
    const isPaid = result.paymentStatus === 2
    payment.result = result.paymentStatus === 1 ? undefined : result
    toast(isPaid ? '支付成功' : '支付失败', isPaid ? 1500 : 3000)
    return true
  }

  async function payOnline({ order_pay_id, ...params }: NonNullable<PayAnswer>) {
    paymentBegins(order_pay_id)
    const ending = await requestPayment(params)
    if (ending === PAYMENT_CANCELLED) {
      paymentEnded(order_pay_id)
      return toast('已取消支付', 3000)
    }
    const arrived = ending === PAYMENT_OK ? await check(order_pay_id) : undefined
    // WeChat may be late to tell the backend.
    if (arrived && arrived.code !== 200) return toast(arrived.msg, 3000)
    await readResult(order_pay_id)
  }

  async function payDue({ id }: Due) {
    paymentBegins(id)
    const { code, msg, data } = await settings.pay(id, ways[payment.way]!)
    if (code === onlineCode && data) return payOnline(data)
    if (code === paidCode) {
      if (settings.checksAll) await check(id)
      await new Promise((done) => setTimeout(done, TIME_TO_SETTLE))
      return readResult(id)
    }
    paymentEnded(id)
    if (offerRecharge(code)) return
    // It may have run out, or cost something else by now.
    await payment.refresh()
    toast(msg, 3000)
  }

  async function look() {
    const id = storage.get('unsettled')
    if (id) return readResult(id)
    // It had yet to be built.
    toast('支付未完成，请重新支付', 3000)
  }

  const { busy, run: pay } = useAction(async () => {
    const { due } = payment
    // Nobody pays an amount that he hasn't seen.
    if (!due) {
      await payment.refresh()
      return
    }
    if (!(await attempt(() => mayPay(due.id)))) return
    showLoading('支付中', { mask: true })
    try {
      await payDue(due)
    } finally {
      hideLoading()
    }
  }, look)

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
    result: undefined as PaymentResult | undefined,
    get busy() {
      return busy.value
    },
    pay,
    async refresh() {
      const isKnown = await attempt(async () => {
        const due = await settings.load()
        // Somebody may have paid it already, here or from another phone.
        const result = !due?.secondsLeft && due?.id ? await settings.result(due.id) : undefined
        if (result?.paymentStatus === 2) {
          paymentEnded(due!.id)
          payment.result = result
        }
        if (due) payment.due = due
        return true
      })
      payment.missing = payment.due ? undefined : isKnown ? 'nothing' : 'answer'
    },
    async retry() {
      payment.result = undefined
      await payment.refresh()
    },
  })

  useFresh(() => payment.result || payment.refresh())
  return payment
}

export type Payment = ReturnType<typeof usePayment>
