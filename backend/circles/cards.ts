/*
 * Turns jobs, opportunities, machines and job applications into chat cards and posts them to
 * circles. A card is a pair: the typed data that a client draws, and a short line of text that
 * stands for it. The builders only read, so a card can also be made without posting it. Posting
 * goes through one function, which drops the card without an error if its sender has no member's
 * rights in the circle.
 */
import type { ChatTip } from '@contract'
import { custom } from '../chat/messages'
import { priceText, unitText } from '../equipment/facts'
import type { Equipment } from '../equipment/records'
import { equipmentRow } from '../equipment/rows'
import type { Posting } from '../jobs/records'
import { wageView } from '../jobs/wages'
import { tagNames, workName } from '../jobs/workTypes'
import type { Opportunity } from '../opportunities/records'
import { opportunityRow } from '../opportunities/rows'
import type { Order } from '../orders/records'
import { termsOf } from '../orders/terms'
import type { Store } from '../store'
import { postToCircle } from './chat'
import { isMember } from './access'

/** Writes into a circle in the name of a member. Who has left it is heard there no more. */
function show(store: Store, circleId: number, fromId: number, tip: ChatTip, description: string) {
  // This also covers a dissolved circle and an id that no circle has, so the lookup below surely
  // finds its circle.
  if (!isMember(store, circleId, fromId)) return
  // An application comes with a line that counts as new already.
  const isRedDot = tip.type !== 'ApplyOrderData'
  // The flag comes after the spread, so it replaces one that the message may bring along.
  postToCircle(store, store.circles.get(circleId)!, fromId, { ...custom(tip, description), isRedDot })
}

const jobFacts = (posting: Posting) => {
  const { wages, wages_desc } = wageView(posting)
  return { wages, wages_desc, is_fee: posting.isFee, content: posting.content }
}

export function jobCard(
  store: Store,
  posting: Posting,
): [tip: Extract<ChatTip, { type: 'GyqZp' }>, description: string] {
  const work = workName(store, posting.workId)
  // Here the tags become one string with commas between them, while an application sends them as
  // an array.
  const tags = tagNames(store, posting.tagIds).join()
  const data = { ...jobFacts(posting), zp_id: posting.id, work, tags }
  return [{ type: 'GyqZp', data }, `[招聘]${work}`]
}

export const showJob = (store: Store, posting: Posting) =>
  show(store, posting.circleId, posting.userId, ...jobCard(store, posting))

export function opportunityCard(store: Store, opportunity: Opportunity): [tip: ChatTip, description: string] {
  const { id, title, pre_selection_name, bo_name, project_type_name, city_name, content } = opportunityRow(
    store,
    opportunity,
  )
  const tags = { pre_selection_name, bo_name, project_type_name, city_name }
  return [
    { type: 'GyqBusOppor', data: { bus_oppor_id: id, work: title, ...tags, content } },
    `[商机]${title}`,
  ]
}

export function showOpportunity(store: Store, opportunity: Opportunity, circleIds: number[], by: number) {
  // Each circle is checked by itself: if the sender has left one of three, the other two still get
  // the card.
  for (const id of circleIds) show(store, id, by, ...opportunityCard(store, opportunity))
}

export function machineCard(machine: Equipment): [tip: ChatTip, description: string] {
  const { id, title, type, is_fee, tags, content } = equipmentRow(machine)
  const price_unit_view = `${priceText(machine)}元${unitText(machine)}`
  return [
    { type: 'GroupDeviceTip', data: { sb_id: id, title, price_unit_view, type, is_fee, tags, content } },
    `[设备]${title}`,
  ]
}

export function showMachine(store: Store, machine: Equipment, circleIds: number[]) {
  for (const id of circleIds) show(store, id, machine.userId, ...machineCard(machine))
}

/** Somebody applies for a circle's job: its owner gets the application. */
export function showApplication(store: Store, order: Order) {
  const posting = store.postings.get(order.postingId)!
  const title = workName(store, posting.workId)
  // Later entries win: if the order's terms and the job's facts share a field, the job's value is
  // sent.
  const data = {
    ...termsOf(order),
    ...jobFacts(posting),
    title,
    tags: tagNames(store, posting.tagIds),
  }
  const tip: ChatTip = { type: 'ApplyOrderData', data }
  // The worker is the sender, so an applicant from outside the circle leaves no card there. In the
  // chat only the circle's owner is shown this type of tip; even the worker doesn't get his own
  // back.
  show(store, posting.circleId, order.workerId, tip, `申请“${title}”岗位`)
}
