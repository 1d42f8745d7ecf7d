/*
 * Answers a user's requests about the opportunities he publishes himself, from first draft and
 * deposit to deletion. Publishing reads the form, then checks validity and the deposit, and adds
 * the record after that, so a request stopped on the way adds none. Going on offer runs through
 * setClosed, which stamps the time and shows the opportunity to its circles, while a change to one
 * on offer runs through edit, which shows it to the added circles alone. Deleting sets a mark and
 * leaves the record in the store.
 */
import type { Api } from '@contract'
import type { OpportunityPaths } from '@contract/paths/opportunities'
import { Reply, type Answers, type Call, type Unchecked } from '../answering'
import { showOpportunity } from '../circles/cards'
import { memberRow } from '../circles/members'
import { dropDraft, keepDraft } from '../drafts/keeping'
import { pageOf } from '../lists'
import { inYuan, nothing, yuan } from '../money'
import { ownOpportunity, validity } from '../opportunities/access'
import { echo, readOpportunity } from '../opportunities/form'
import { qualifications } from '../opportunities/qualifications'
import { newestFirst, releasedFilters } from '../opportunities/lists'
import { releasedRow } from '../opportunities/rows'
import { builtOrder, builtOrderFee, payBuilt, payOnline } from '../payment/built'
import { openPayOrder } from '../payment/payOrders'
import { balance } from '../purse'
import type { Opportunity } from '../opportunities/records'
import { idList, number } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'

/** What whoever publishes has deposited, once for all that he publishes. */
const DEPOSIT = yuan(200)

/** What whoever has no deposit reads instead. */
const depositDue = ({ store, me }: Call) =>
  balance(store, me, 'publishing') > nothing
    ? undefined
    : new Reply(220, { deposit_amount: inYuan(DEPOSIT) }, '发布商机需要缴纳保证金')

/** Puts an opportunity on offer, or ends that. */
function setClosed(store: Store, opportunity: Opportunity, closed: boolean) {
  // Worked out before closed is overwritten. Opening what is open already therefore keeps its
  // releasedAt and does not show it to the circles again.
  const isNew = !closed && opportunity.closed
  opportunity.closed = closed
  if (!isNew) return
  opportunity.releasedAt = store.now()
  showOpportunity(store, opportunity, opportunity.circleIds, opportunity.userId)
}

/** Circles that an opportunity on offer comes to by a change see it. */
function edit(store: Store, opportunity: Opportunity, form: Partial<Opportunity>) {
  // Taken before Object.assign puts the form's circles in, or nothing would ever count as added.
  // With circles 1 and 2 before and 2 and 5 after, added is just 5.
  const before = opportunity.circleIds
  Object.assign(opportunity, form)
  // A closed one is shown to nobody yet; setClosed shows it to all its circles when it opens
  // again.
  if (opportunity.closed) return
  const added = opportunity.circleIds.filter((id) => !before.includes(id))
  showOpportunity(store, opportunity, added, opportunity.userId)
}

/**
 * Gives back a Reply if the deposit is due and undefined otherwise, which the route turns into
 * null.
 */
function publish(call: Call, body: Unchecked<OpportunityPaths['/bus_oppor/add']['body']>) {
  const { store, me } = call
  const form = readOpportunity(call, body)
  // Comes before the checks below, so a draft may be kept with its validity run out or without a
  // deposit.
  if (number(body.draft_flag) === 1) return void keepDraft(call, body, { type: 'busOppor', form })
  if (validity(store, form) === 0) refuse('有效期已过，请重新选择')
  const due = depositDue(call)
  if (due) return due
  // Dropped only after the deposit check: a user who is sent off to pay first still has his draft
  // when he returns.
  dropDraft(call, body, 'busOppor')
  // Starts out closed so that setClosed sees a change to open; starting open would leave
  // releasedAt at 0 and show it to no circle.
  const offer = { ...form, userId: me.id, closed: true, releasedAt: 0, deleted: false }
  setClosed(store, store.opportunities.add(offer), false)
}

/** One's own opportunities. */
export const ownOpportunities = {
  '/bus_oppor/add': (body, call) => publish(call, body) ?? null,
  '/bus_oppor/edit': (body, call) => {
    const opportunity = ownOpportunity(call.store, call.me, body.id)
    const form = readOpportunity(call, body, opportunity)
    const due = depositDue(call)
    if (!due) edit(call.store, opportunity, form)
    return due ?? null
  },
  '/bus_oppor/edit_echo': ({ id }, call) => echo(call, ownOpportunity(call.store, call.me, id)),
  '/bus_oppor/qualification_config': ({ type }, { store }) =>
    qualifications(store, number(type) === 2 ? 5 : 4),
  '/order/bus_oppor_deposit_build_order': (_body, { store, me }) => {
    // The subject is 0 because the deposit belongs to no single opportunity.
    const order = openPayOrder(store, {
      userId: me.id,
      purpose: 'publishing',
      subjectId: 0,
      price: DEPOSIT,
      title: '商机发布保证金',
    })
    return builtOrder(store, order)
  },
  '/bus_oppor/get_pay_info': ({ order_id }, call) => builtOrderFee(call, order_id),
  '/order/bus_oppor_deposit_recharge': ({ order_id, pay_type }, call) => {
    if (number(pay_type) !== 1) return payBuilt(call, order_id, pay_type)
    return { ...payOnline(call, order_id), order_pay_id: undefined }
  },

  '/bus_oppor/my_release': ({ page, type }, { store, me }) => {
    // A type without a filter gives undefined, and then every opportunity of his that is not
    // deleted is listed.
    const isWanted = releasedFilters[number(type)]
    const own = store.opportunities.filter(
      (each) => each.userId === me.id && !each.deleted && (!isWanted || isWanted(each, store)),
    )
    return pageOf(own.sort(newestFirst), page).map((each) => releasedRow(store, each))
  },
  '/bus_oppor/edit_release_type': ({ id, is_release }, { store, me }) => {
    const opportunity = ownOpportunity(store, me, id)
    const closed = number(is_release) === 2
    // Only opening is refused once the validity has run out; closing stays possible.
    if (!closed && validity(store, opportunity) === 0) refuse('该商机已过期，请修改有效期后再发布')
    setClosed(store, opportunity, closed)
    return new Reply(200, null, closed ? '商机已关闭' : '发布成功')
  },
  /** Those that are gone already stay so: the answer may have got lost. */
  '/bus_oppor/delete': ({ id }, { store, me }) => {
    // Ids that are unknown or belong to somebody else are passed over without an error.
    for (const opportunity of idList(id).map((each) => store.opportunities.get(each)))
      if (opportunity?.userId === me.id) opportunity.deleted = true
    return null
  },
  '/bus_oppor/bus_oppor_user_list': ({ id, type, page }, { store, me }) => {
    const opportunity = ownOpportunity(store, me, id)
    // Type 2 narrows the visits to the paid ones. The total below counts what is left after that,
    // before the page is cut out.
    const visits = store.opportunityVisits
      .filter((each) => each.opportunityId === opportunity.id && (number(type) !== 2 || !!each.paidAt))
      .reverse()
    return {
      total: visits.length,
      list: pageOf(visits, page).map(({ userId }) => {
        const user = store.users.get(userId)!
        const { avatar, real_name, join_web_years, order_num, scoring } = memberRow(store, user, me)
        const { nickname } = user
        return { to_user: { avatar, real_name, nickname, join_web_years, order_num, score: scoring } }
      }),
    }
  },
} satisfies Partial<Answers<Api>>
