/*
 * Decides which buttons a record of a taken job shows. recordButtons splits on the status: below 2
 * the order is still under way and nextSteps answers; from 2 on the record can be deleted, and
 * afterTaking may add the proof and the rating.
 */
import { mayRate, WORKER, type TakingRecordItem } from '@contract'
import { defaultDialog } from '@/app/dialog'
import type { CardButton } from '@/components/CardFoot.vue'
import { certify, openCertificate, openRating, rate } from '@/features/orders/openOrder'
import type { OrderActions } from '@/features/orders/useOrderActions'
import { openPage } from '@/runtime/stack'

const pay = ({ order_people_id, order_pay_id }: TakingRecordItem) =>
  openPage('/pagesCommon/jiedanpayFee', { order_people_id, order_pay_id, way: 1 })

/** Of an order that is under way. */
function nextSteps(row: TakingRecordItem, { agree }: OrderActions): CardButton[] {
  const { status, initia_type, is_pay, pay_status, entry_time, order_pay_status } = row
  // An order still waiting for an answer can be agreed to here just when initia_type is 1;
  // otherwise there is nothing to press.
  if (status === 0) return initia_type === 1 ? [{ text: '同意', run: () => agree(row) }] : []
  if (!is_pay || pay_status) return []
  // Has a text but no run, so it merely tells how things stand. It comes before the payment
  // checks: no fee is asked for until the start time is there.
  if (!entry_time) return [{ text: '待确认上岗时间' }]
  if (order_pay_status === 10) return [{ text: '去支付', run: () => pay(row) }]
  return order_pay_status === 40 ? [{ text: '支付超时' }] : []
}

/** Of a job that was taken: the proof of the start of work, then the rating. */
function afterTaking(row: TakingRecordItem): CardButton[] {
  const { entry_audit_status = '', user_id, ccor_status, order_people_id } = row
  // Compared with '' and not by truthiness, because 0 is a status of its own and must lead to the
  // details.
  if (entry_audit_status === '') return [{ text: '上岗认证', run: () => certify(row) }]
  const details = { text: '认证详情', run: () => openCertificate(row) }
  // The rating appears at status 1 alone; any other proof offers just its details.
  if (entry_audit_status !== 1) return [details]
  return mayRate(entry_audit_status, ccor_status)
    ? [details, { text: '去评分', run: () => rate(user_id, WORKER, order_people_id) }]
    : [details, { text: '评分详情', plain: true, run: () => openRating(user_id, WORKER) }]
}

export function recordButtons(row: TakingRecordItem, actions: OrderActions): CardButton[] {
  // Nothing under way gets a delete button.
  if (row.status < 2) return nextSteps(row, actions)
  const { status, entry_audit_status = '' } = row
  // Decides two things: a taken job asks before it is deleted, others go at once; and it shows the
  // proof button even when no proof exists yet. Other records reach afterTaking only with an audit
  // status.
  const isTaken = status === 3
  const confirm = () => actions.removeRecord(row.id)
  // A job that was taken has still steps to come, or a fee that can go back.
  const askToRemove = () => defaultDialog.confirm({ title: '确认删除该条数据吗？', content: '', confirm })
  return [
    { text: '删除', plain: true, run: isTaken ? askToRemove : confirm },
    ...(isTaken || entry_audit_status !== '' ? afterTaking(row) : []),
  ]
}
