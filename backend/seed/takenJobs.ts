import { HOUR } from '../time'
import { splitOf } from '../orders/cancellation'
import type { Store } from '../store'

/** What has become of the jobs that were taken: some have begun, some are being cancelled. */
export function seedTakenJobs(store: Store) {
  for (const order of store.orders.all) {
    const { id, postingId, agreedAt = 0, paidAt, step, bossId } = order
    if (step === 'cancelling') {
      const by = bossId === 1 ? 'worker' : 'boss'
      const at = store.now() - 5 * HOUR
      store.cancellations.add({
        orderId: id,
        by,
        reason: by === 'worker' ? '时间安排不开' : '工期或进场时间有变',
        blameless: false,
        note:
          by === 'worker'
            ? '家里有急事需要回去处理，实在抱歉。'
            : '甲方通知进场时间推迟，暂时不需要这么多人。',
        pictures: [],
        liable: true,
        split: splitOf(store, order, by),
        step: 'otherSide',
        at,
        until: at + 48 * HOUR,
      })
    }
    // The jobs without a fee began long ago. Of the others one waits for its boss.
    const waits = !!paidAt && bossId === 1 && order.workerId !== 2
    if (step !== 'taken' || (paidAt && !waits)) continue
    // On the first day of work, or as late as time allows.
    const at = Math.min(agreedAt + 50 * HOUR, store.now() - 3 * HOUR)
    const { place } = store.postings.get(postingId)!
    store.entryCertificates.add({
      orderId: id,
      state: waits ? 0 : 1,
      entryDate: order.entryDate,
      days: 30,
      place,
      pictures: [1, 2, 3].map((step) => `/uploads/sites/${((id + step) % 8) + 1}.png`),
      at,
      reviewedAt: waits ? undefined : at + 2 * HOUR,
      reason: '',
    })
  }
}
