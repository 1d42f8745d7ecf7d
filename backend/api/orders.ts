/*
 * Answers the paths by which a boss and a worker begin an order, move it on, cancel it and look it
 * up. The paths that begin one share `start`, which finds the posting and both sides; those that
 * move one fetch it through `orderOf` and leave the rules of the move to `moves`. Where an order
 * stands is asked of `stepOf` each time, since it can change by the clock alone. Lists are
 * filtered and sorted whole and cut into pages last, so that counts and pages agree.
 */
import { BOSS, isOngoing, type OrderApplicationItem, type OrderStep } from '@contract'
import type { OrderPaths } from '@contract/paths/orders'
import { Reply, type Answers, type Call } from '../answering'
import { keywordFilter, pageOf } from '../lists'
import { applications, isOpen, isPublic, latestFirst } from '../jobs/postings'
import { personInWords, resumeOf } from '../people'
import { flag, timeText } from '../wording'
import { canApply } from '../orders/cancellation'
import { cancelReasons } from '../orders/cancelReasons'
import { orderDetail } from '../orders/detail'
import * as moves from '../orders/moves'
import type { Order, Side } from '../orders/records'
import { holdsFee, releaseTime } from '../orders/release'
import * as sides from '../orders/sides'
import { stepOf } from '../orders/steps'
import { termsOf } from '../orders/terms'
import { applicationRow, centreRow, isOnTab, newOrder, ownNumber, recordRow } from '../orders/views'
import { yuan, yuanText } from '../money'
import { choice, number, text } from '../read'
import { refuse } from '../refusal'
import { markApplicationsSeen } from './circleChat'
import type { Store } from '../store'
import { groupOf, workName } from '../jobs/workTypes'

type Body = { order_people_id?: unknown }

/**
 * Handlers given an order's number look it up here and not straight in the store, so that the
 * lookup knows who is asking.
 */
const orderOf = ({ store, me }: Call, { order_people_id }: Body) =>
  sides.orderOf(store, me, number(order_people_id))

/** The answer of a path that moves an order. */
const move =
  (step: (store: Store, user: Call['me'], order: Order) => void, done: string) =>
  (body: Body, call: Call) => {
    // Runs before the reply is built: a step that refuses ends the call here, and `done` is never
    // sent for it.
    step(call.store, call.me, orderOf(call, body))
    return new Reply(200, null, done)
  }

/**
 * Orders of the same moment fall back on the higher id, so their places do not change from page to
 * page.
 */
const latest = (one: Order, other: Order) => other.at - one.at || other.id - one.id

/** A user's orders on one side, but for those that he deleted. */
const ordersOf = (store: Store, userId: number, side: 'bossId' | 'workerId') =>
  store.orders.filter((order) => order[side] === userId && !order.deletedBy.includes(userId)).sort(latest)

/**
 * Only a missing or deleted posting is refused. One that is merely closed comes through, so its
 * boss can still look at the applications.
 */
const postingOf = ({ store }: Call, id: unknown) => {
  const posting = store.postings.get(number(id))
  return posting && !posting.deleted ? posting : refuse('职位不存在或已删除')
}

/** What an order by a job-seeker post is for: the boss's newest open posting of that trade, or else of its group. */
function suitingPosting({ store, me }: Call, bossId: number, workId: number) {
  const work = workName(store, workId)
  const open = store.postings.filter((posting) => posting.userId === bossId && isPublic(posting))
  // Sorted before both searches, because `find` takes the first match. The trade itself is tried
  // over the whole list before the group: for a painter's post, an older painter posting wins over
  // a newer one for putty work.
  open.sort(latestFirst)
  return (
    open.find((posting) => posting.workId === workId) ??
    open.find((posting) => groupOf(store, posting.workId) === groupOf(store, workId)) ??
    refuse(bossId === me.id ? `您还没有招聘中的${work}职位，请先发布` : `对方没有招聘中的${work}职位`)
  )
}

/** What an application has come to, for the list that gathers them. */
const answers: Record<OrderStep, OrderApplicationItem['status']> = {
  waiting: 0,
  agreed: 1,
  feeDue: 1,
  feeLate: 1,
  taken: 1,
  cancelling: 1,
  refused: 2,
  cancelled: 3,
  late: 3,
}

/** `otherId` is the other side. A job-seeker post names the worker itself, a posting its boss. */
function start(call: Call, from: Side, listType: number, listId: unknown, otherId = 0) {
  const { store, me } = call
  // A worker can begin only with his own post, a boss with anybody's. `otherId` matters only when
  // the worker begins, to name the boss whose postings are searched.
  if (listType === 2) {
    const post = store.seekerPosts.get(number(listId))
    if (!post || (from === 'worker' && post.userId !== me.id)) return refuse('信息不存在或已删除')
    const bossId = from === 'boss' ? me.id : otherId
    return moves.startOrder(store, suitingPosting(call, bossId, post.workId), post.userId, from)
  }
  const posting = postingOf(call, listId)
  // `otherId` is not looked at here: the worker is the one who asks, and the boss follows from the
  // posting.
  if (from === 'worker') return moves.startOrder(store, posting, me.id, from)
  // An invitation needs a posting of the boss's own and a worker who exists; both failures get the
  // same words.
  if (posting.userId !== me.id || !store.users.get(otherId)) refuse('只能用自己的职位邀请牛人')
  return moves.startOrder(store, posting, otherId, from)
}

/**
 * `start` only tells 2 from the rest, so 5 goes the same way as 1.
 */
const listType = (value: unknown) => choice(value, [1, 2, 5])

/**
 * Takes the order away for the asking user alone: his id goes into `deletedBy`, which `ordersOf`
 * leaves out, and the other side keeps its record.
 */
function deleteRecord(body: Body, call: Call) {
  const order = orderOf(call, body)
  const step = stepOf(call.store, order)
  // `cancelling` is named as well, so that an order whose cancellation is still undecided cannot
  // vanish from a list.
  if (isOngoing(step) || step === 'cancelling') refuse('接单进行中，暂不能删除')
  // From the lists the start of work is proved, or the fee asked back.
  if (holdsFee(order) && releaseTime(call.store, order) === undefined)
    refuse('介绍费还由平台保管，上岗认证通过后才能删除')
  order.deletedBy.push(call.me.id)
  return new Reply(200, null, '订单已删除')
}

export const orders: Answers<OrderPaths> = {
  '/my/applicationInformation': ({ page, take_type, keyword }, { store, caller }) => {
    // The role decides which side is shown, so somebody with orders on both sides sees one at a
    // time. Without a caller `own` is empty, the callbacks below never run, and the `caller!` in
    // them holds.
    const side = caller?.role === BOSS ? 'bossId' : 'workerId'
    const own = caller ? ordersOf(store, caller.id, side) : []
    // Counts over all his orders on this side and not over `rows`, so the numbers on the tabs do
    // not change with the keyword.
    const count = (tab: number) => own.filter((order) => isOnTab(store, order, caller!, tab)).length
    const mentions = keywordFilter(keyword)
    // The keyword is matched against finished rows, because trade, text and name are put together
    // only there. The tab is applied first, which spares building rows that would be dropped.
    const rows = own
      .filter((order) => isOnTab(store, order, caller!, number(take_type)))
      .map((order) => centreRow(store, order, caller!))
      .filter(({ order_people_id, job_info, user_name = '' }) =>
        mentions(String(order_people_id), job_info.work, job_info.content, user_name),
      )
    return {
      list: pageOf(rows, page),
      type_1: count(1),
      type_3: count(3),
      is_boss: flag(side === 'bossId'),
    }
  },
  '/order/my_taking_order_list': ({ page, status_type }, { store, me }) => {
    // 0 gives everything, 1 what still waits for an answer, other numbers what is over. An order
    // that is under way but no longer waiting is found under 0 alone.
    const tab = number(status_type)
    const rows = ordersOf(store, me.id, 'workerId').filter((order) => {
      const step = stepOf(store, order)
      return tab === 0 || (tab === 1 ? step === 'waiting' : !isOngoing(step))
    })
    return pageOf(rows, page).map((order) => recordRow(store, order, me))
  },
  '/my/apply_job': ({ id, page }, call) => {
    const posting = postingOf(call, id)
    // `postingOf` lets through other bosses' postings too, so the owner has to be checked here.
    if (posting.userId !== call.me.id) refuse('只能查看自己职位的申请')
    const applied = applications(call.store, posting).sort(latest)
    return pageOf(applied, page).map((order) => applicationRow(call.store, order, call.me, applied.length))
  },
  '/order/apply_order_list': ({ lastID }, { store, me }) => {
    const applied = store.orders
      .filter(({ bossId, from }) => bossId === me.id && from === 'worker')
      .sort(latest)
    // `lastID` is the last row already shown, and the next ten begin behind it: found at place 9,
    // the slice runs from 10 to 19. An id that is not found gives -1, plus 1 is 0, and so the
    // first ten.
    const start = applied.findIndex(({ id }) => id === number(lastID)) + 1
    return applied.slice(start, start + 10).map((order) => {
      const posting = store.postings.get(order.postingId)!
      const worker = store.users.get(order.workerId)!
      const { is_fee, fee_type } = termsOf(order)
      return {
        id: order.id,
        info: { title: workName(store, posting.workId), is_fee, fee_type },
        is_close: flag(!isOpen(posting)),
        status: answers[stepOf(store, order)],
        user_info: {
          ...personInWords(store, worker),
          ethnic: worker.ethnic,
          strengths: resumeOf(store, worker).strengths,
        },
        create_time: timeText(order.at),
      }
    })
  },
  '/my/application_is_read': ({ list_id }, { store, me }) => {
    markApplicationsSeen(store, me, list_id)
    return null
  },
  '/order/get_order_details': (body, call) => orderDetail(call.store, orderOf(call, body), call.me),

  '/chat/order_taking': ({ list_id, list_type, initia_type, to_user_id }, call) => {
    // Only 1 makes it an invitation; a missing or different value counts as an application.
    const from = number(initia_type) === 1 ? 'boss' : 'worker'
    return newOrder(call.store, start(call, from, listType(list_type), list_id, number(to_user_id)), call.me)
  },
  '/release/take_order': ({ list_id, type }, call) => {
    const kind = listType(type)
    // The kind of the subject decides who begins: a job-seeker post is invited by a boss, a
    // posting is applied for by a worker. No other side is passed, since the post or the posting
    // already names it.
    start(call, kind === 2 ? 'boss' : 'worker', kind, list_id)
    return new Reply(200, null, kind === 2 ? '邀请成功' : '申请成功')
  },
  '/release/cancel_order': ({ list_id, type }, call) => {
    const { store, me } = call
    // An order keeps the posting it is for and not the job-seeker post it came from, so an
    // invitation has to be sought by the worker who owns that post.
    const postWorker = listType(type) === 2 ? store.seekerPosts.get(number(list_id))?.userId : undefined
    const order = store.orders.find(
      (order) =>
        stepOf(store, order) === 'waiting' &&
        (postWorker === undefined
          ? order.from === 'worker' && order.workerId === me.id && order.postingId === number(list_id)
          : order.from === 'boss' && order.bossId === me.id && order.workerId === postWorker),
    )
    // No reason is asked for, since only an order still waiting for its answer gets here.
    moves.cancel(store, me, order ?? refuse('没有可取消的接单'), '')
    return new Reply(200, null, '取消成功')
  },
  '/order/reapply_order': (body, call) => {
    moves.restart(call.store, call.me, orderOf(call, body))
    return null
  },

  '/order/agree_order': (body, call) => {
    const order = orderOf(call, body)
    // Goes before the change of the fee, so that a yes which is refused, such as a second one,
    // leaves the terms alone.
    const payment = moves.agree(call.store, call.me, order)
    // A boss can name it with his yes: then it is no share of the wages any more.
    if (order.bossId === call.me.id && number(body.fee))
      Object.assign(order, { feeType: 1, fee: yuan(number(body.fee)), feePercent: 0 })
    // A payment comes back only if the yes leaves a fee to be paid at once. The reply then has
    // code 220 and not 200, and carries the price and the number that paying needs.
    if (!payment)
      return new Reply(
        200,
        null,
        order.bossId === call.me.id ? '已同意，请到“接单中心”点开该接单，确认上岗时间' : '已同意',
      )
    return new Reply(
      220,
      { pay_price: yuanText(payment.price), is_cash: 1, order_id: payment.id },
      '已同意邀请，请支付介绍费',
    )
  },
  '/order/refuse_order': ({ order_people_id }, call) => {
    // The number goes through `ownNumber` before the lookup, here and in `/order/delete_order`.
    // The other paths take it as it comes, so the two kinds must not be mixed up.
    moves.decline(call.store, call.me, orderOf(call, { order_people_id: ownNumber(number(order_people_id)) }))
    return new Reply(200, null, '已拒绝')
  },
  '/chat/cancel_order_taking': move(moves.decline, '已拒绝'),
  '/chat/confirm_starting_time_and_fee': ({ order_people_id, ...terms }, call) => {
    // Amounts come as text in yuan and pass through `yuan` before they are compared or kept. Fee
    // and percentage are both handed on, and the terms of the order decide which one counts: a fee
    // of 0.01 sent with a share of 10 per cent has no effect.
    moves.confirmDateAndFee(call.store, call.me, orderOf(call, { order_people_id }), {
      entryDate: text(terms.entry_time, 20),
      wages: yuan(number(terms.wages)),
      fee: yuan(number(terms.fee)),
      feePercent: number(terms.fee_ceil),
    })
    return new Reply(200, null, '上岗时间已确认')
  },

  '/order/get_order_cancel_type': (body, call) => {
    const order = orderOf(call, body)
    // Asked first, so an order that fits both answers gets 1. One that fits neither is refused,
    // and the page has no way to cancel to offer.
    if (canApply(call.store, order)) return { cancel_type: 1 }
    return moves.canCancel(call.store, call.me, order) ? { cancel_type: 0 } : refuse('该接单不能取消')
  },
  '/order/get_disposition': (_, { me }) =>
    cancelReasons[me.role === BOSS ? 'boss' : 'worker'].map(({ name, blameless }, place) => ({
      id: place + 1,
      name,
      is_full: flag(blameless),
    })),
  '/order/cancel_order': (body, call) => {
    // The reason is taken from the words in `name`; the number sent beside it is not read. An
    // empty one is refused before the order is looked up.
    const reason = text(body.name, 50) || refuse('请选择取消原因')
    moves.cancel(call.store, call.me, orderOf(call, body), reason)
    return new Reply(200, null, '接单已取消')
  },

  '/order/delete_order_records': deleteRecord,
  '/order/delete_order': ({ order_people_id }, call) =>
    deleteRecord({ order_people_id: ownNumber(number(order_people_id)) }, call),
}
