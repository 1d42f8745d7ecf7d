/*
 * Lets customers invite providers to repairs and lets both sides follow, move on and hide them.
 * Handlers that change an existing repair fetch it through a lookup that is given the caller, then
 * leave the change of step to the maintenance functions. The lists and counts look at the caller
 * either as customer or as provider, since one user can be both.
 */
import type { Api } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { pageOf } from '../lists'
import type { Repair, RepairStep } from '../maintenance/records'
import { repairDetail, repairRow } from '../maintenance/repairRows'
import { deleteRepair, invite, moveRepair } from '../maintenance/repairs'
import { repairOf, repairsOf, type Side } from '../maintenance/sides'
import { number } from '../read'

/** The tabs of the list, by their numbers. */
const tabs: Record<number, RepairStep[]> = {
  1: ['invited'],
  2: ['agreed'],
  3: ['finished'],
  4: ['refused', 'cancelled'],
}

const count = ({ store, me }: Call, side: Side, wanted: RepairStep) =>
  repairsOf(store, me, side).filter(({ step }) => step === wanted).length

/** The answer of a path that takes a repair a step further. */
const take =
  (step: Exclude<RepairStep, 'invited'>) =>
  ({ order_people_id }: { order_people_id?: unknown }, { store, me }: Call) => {
    // The repair is looked up for the caller first; whether it may go to this step is left to
    // moveRepair.
    moveRepair(store, me, repairOf(store, me, order_people_id), step)
    return null
  }

/** Customers ask for repairs, providers do them. */
export const repairs = {
  '/weixiu/invitation_order': ({ id }, { store, me }) => {
    invite(store, me, number(id))
    return new Reply(200, null, '邀请成功，请等待师傅接单')
  },
  '/weixiu/weixiu_record': ({ page, type, weixiu_type }, call) => {
    const { store, me } = call
    const side = number(weixiu_type) === 2 ? 'provider' : 'customer'
    // A type without a tab gives undefined, and the list then shows repairs in every step.
    const steps = tabs[number(type)]
    // Deletion is noted per user, so a repair hidden by one side can still be listed for the
    // other.
    const isListed = ({ step, deletedBy }: Repair) =>
      !deletedBy.includes(me.id) && (!steps || steps.includes(step))
    const own = repairsOf(store, me, side).filter(isListed)
    // Newest first; of two with the same time the higher id leads, which keeps pages stable. The
    // sort works in place, but on the array that filter has just made.
    own.sort((one, other) => other.at - one.at || other.id - one.id)
    return {
      list: pageOf(own, page).map((repair) => repairRow(store, repair, me)),
      pending_count: count(call, 'provider', 'invited'),
      schedule_1_jxz: count(call, 'customer', 'agreed'),
      schedule_2_jxz: count(call, 'provider', 'agreed'),
    }
  },
  '/weixiu/my_weixiu_pending_processing_and_pending_service': (_body, call) => ({
    pending: count(call, 'provider', 'invited'),
    schedule_total_jxz: count(call, 'customer', 'agreed'),
  }),
  '/weixiu/order_details': ({ order_people_id }, { store, me }) =>
    repairDetail(store, repairOf(store, me, order_people_id), me),

  '/weixiu/approval_process': ({ type, ...body }, call) =>
    take(number(type) === 2 ? 'refused' : 'agreed')(body, call),
  '/weixiu/service_completion_operation': take('finished'),
  '/weixiu/cancel_process': take('cancelled'),
  '/weixiu/delete_process': ({ order_people_id }, { store, me }) => {
    deleteRepair(me, repairOf(store, me, order_people_id))
    return null
  },
} satisfies Partial<Answers<Api>>
