/*
 * Plays a list of stories twice, once on the postings of user 1 with changing workers and once on
 * those of others with user 2 as the worker, then adds a few orders between the two. Dates, wages
 * and fees follow from the step and the posting, so a story needs just step, side and age. Users
 * and postings must be there first.
 */
import type { OrderStep } from '@contract'
import { cents, inCents, nothing } from '../money'
import { askForFee } from '../orders/fee'
import type { Order, Side } from '../orders/records'
import type { Posting } from '../jobs/records'
import type { Store } from '../store'
import { MINUTE, DAY } from '../time'
import { dateText } from '../wording'

/** How far an order has come, who began it and how many minutes ago, for each side of the known accounts. */
const stories: [OrderStep, Side, minutesAgo: number, fee?: 'fee'][] = [
  ['waiting', 'worker', 12],
  ['waiting', 'boss', 25],
  ['agreed', 'boss', 55],
  ['feeDue', 'worker', 80, 'fee'],
  ['feeDue', 'boss', 95, 'fee'],
  ['taken', 'worker', 3000, 'fee'],
  ['taken', 'boss', 9000],
  ['cancelling', 'worker', 7000],
  ['refused', 'worker', 1500],
  ['refused', 'boss', 1900],
  ['late', 'worker', 2500],
  ['late', 'boss', 2700],
  ['feeLate', 'worker', 3300, 'fee'],
  ['cancelled', 'worker', 4100],
  ['cancelled', 'boss', 4500],
]

/**
 * In these steps wages and entry date are fixed; in the others the order leaves them empty.
 */
const settledSteps: OrderStep[] = ['feeDue', 'feeLate', 'taken', 'cancelling']

/** Orders in every state for the known boss (1) and worker (2), the last one of them between the two. */
export function seedOrders(store: Store) {
  const add = (posting: Posting, workerId: number, [step, from, minutesAgo]: (typeof stories)[number]) => {
    const at = store.now() - minutesAgo * MINUTE
    // Nine minutes after the start: an order begun 55 minutes ago was agreed 46 minutes ago.
    const answeredAt = at + 9 * MINUTE
    const settled = settledSteps.includes(step)
    const [wages] = posting.wages
    // Reckoned in cents: 10 percent of 300 yuan is 30,000 * 10 / 100 = 3,000 cents. It counts only
    // once the order is settled, while a fee of type 1 is taken from the posting at any step.
    const share = cents((inCents(wages) * posting.feePercent) / 100)
    const order: Omit<Order, 'id'> = {
      postingId: posting.id,
      workerId,
      bossId: posting.userId,
      from,
      step,
      until: at + 120 * MINUTE,
      at,
      agreedAt: settled || step === 'agreed' ? answeredAt : undefined,
      paidAt: step === 'taken' && posting.isFee ? answeredAt + 20 * MINUTE : undefined,
      endedAt: step === 'refused' || step === 'cancelled' ? answeredAt : undefined,
      entryDate: settled ? dateText(answeredAt + 2 * DAY) : '',
      wages: settled ? wages : nothing,
      isFee: posting.isFee,
      feeType: posting.feeType,
      fee: posting.feeType === 1 ? posting.fee : settled ? share : nothing,
      feePercent: posting.feePercent,
      feeArrival: posting.feeArrival,
      cancelReason: step === 'cancelled' ? '工期或进场时间有变' : undefined,
      messageId: '',
      restarted: false,
      deletedBy: [],
    }
    const added = store.orders.add(order)
    if (!posting.isFee || !settled) return
    // The same moment as until, counted from now: 40 minutes for an order begun 80 minutes ago, a
    // negative number for an old one.
    const payment = askForFee(store, added, 120 - minutesAgo)
    // Makes sure the step of the story stands after askForFee has had the order.
    added.step = step
    // Without paidAt nothing is copied, and the payment stays as askForFee made it.
    Object.assign(payment, order.paidAt && { paidAt: order.paidAt, way: 'money' })
  }

  const open = store.postings.filter(({ state }) => state === 1)
  const ofBoss = open.filter(({ userId }) => userId === 1)
  const ofOthers = open.filter(({ userId }) => userId !== 1)
  // Goes round the postings that have a fee, or have none, as the story wants: place 7 of 5 takes
  // the third. There must be at least one of both sorts, or the result is undefined and add fails.
  const pick = (postings: Posting[], [, , , fee]: (typeof stories)[number], place: number) => {
    const suitable = postings.filter(({ isFee }) => isFee === (fee ? 1 : 0))
    return suitable[place % suitable.length]!
  }
  // The workers for user 1 are 16, 18 and so on up to 44, a different one for each story.
  stories.forEach((story, place) => {
    add(pick(ofBoss, story, place), 16 + place * 2, story)
    add(pick(ofOthers, story, place * 3), 2, story)
  })
  // With a single fee posting, both names stand for it.
  const [first, second = first] = ofBoss.filter(({ isFee }) => isFee)
  add(first!, 2, ['refused', 'worker', 600])
  add(first!, 2, ['taken', 'worker', 2900])
  add(second!, 2, ['taken', 'boss', 4400])
  // An invitation that names date and fee.
  const named = ofOthers.find(({ isFee, userId }) => isFee && userId === 27)!
  add(named, 2, ['waiting', 'boss', 5])
  // Set afterwards, because add leaves the entry date of a waiting order empty. The order just
  // added is the last one.
  store.orders.all.at(-1)!.entryDate = dateText(store.now() + 3 * DAY)
}
