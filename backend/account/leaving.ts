/*
 * Closes an account in two phases: first a search for anything unfinished, then the clearing of
 * the user's rows. The first obstacle found becomes the text of the refusal, so its order decides
 * which message the user sees, and leave has changed nothing by then. Afterwards content is marked
 * deleted, private rows are removed, and the user's own row stays with its personal fields
 * blanked.
 */
import { isOngoing, type OrderStep } from '@contract'
import { dissolve } from '../circles/dissolving'
import { hasEnded } from '../complaints/stages'
import { isSide } from '../equipment/sides'
import { isUnsettled } from '../equipment/trades'
import { removeSeekerPost } from '../jobs/seekers'
import { servicesOf } from '../maintenance/providers'
import { isOpen } from '../maintenance/repairs'
import { sideOf } from '../maintenance/sides'
import { holdsFee } from '../orders/release'
import { stepOf } from '../orders/steps'
import { nothing, yuanText } from '../money'
import { balance } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import { reportedUser } from '../reports/rows'
import type { Store } from '../store'
import { DAY } from '../time'

/**
 * An order that is being cancelled still needs an outcome, so it blocks leaving as much as an
 * ongoing one.
 */
const isUnfinished = (step: OrderStep) => isOngoing(step) || step === 'cancelling'

/** What still keeps a user from leaving. */
function obstacle(store: Store, user: User) {
  // A changed password or phone number sets securedAt. A change 13 days ago still blocks; one
  // exactly 14 days ago no longer does.
  if (user.securedAt && store.now() - user.securedAt < 14 * DAY)
    return '最近两周内修改过密码或手机号，暂时不能注销账号'
  if (
    store.orders.filter(
      (order) => [order.workerId, order.bossId].includes(user.id) && isUnfinished(stepOf(store, order)),
    ).length
  )
    return '您还有未完成的接单，请处理完后再注销'
  if (store.trades.find((trade) => isSide(trade, user.id) && isUnsettled(store, trade)))
    return '您还有未完成的设备交易，请处理完后再注销'
  if (store.repairs.find((repair) => isOpen(repair) && sideOf(store, repair, user) !== undefined))
    return '您还有未完成的维修订单，请处理完后再注销'
  if (store.complaints.find((complaint) => complaint.userId === user.id && !hasEnded(complaint)))
    return '您还有未处理完的欠薪投诉，请处理完后再注销'
  // Statuses below 2 count as still on their way. This comes before the balance check, so a
  // pending withdrawal is named first.
  if (store.withdrawals.find(({ userId, status }) => userId === user.id && status < 2))
    return '您还有提现正在处理，请到账后再注销'
  const money = balance(store, user, 'money')
  if (money > nothing) return `您的账户还有余额￥${yuanText(money)}，请提现后再注销`
  // Ongoing and cancelling orders were ruled out above, so this finds orders past those steps
  // whose fee is still held. The boss is waiting to receive it, while the worker has paid it,
  // hence the two messages.
  const held = store.orders.find(
    (order) => [order.workerId, order.bossId].includes(user.id) && holdsFee(order),
  )
  if (held)
    return held.bossId === user.id
      ? `您还有介绍费￥${yuanText(held.fee)}待到账，请到账并提现后再注销`
      : `您支付的介绍费￥${yuanText(held.fee)}还由平台保管，发放给招聘者后才能注销`
  if (balance(store, user, 'deposit') > nothing || balance(store, user, 'publishing') > nothing)
    return '您的押金或保证金还未退还，请联系客服退还后再注销'
  if (store.reports.find((report) => !report.settled && reportedUser(store, report) === user.id))
    return '您还有未处理完成的纠纷，请等待平台处理'
}

/** Ends an account for good, unless something is unfinished. Others keep their dealings with it, without a name. */
export function leave(store: Store, user: User) {
  const reason = obstacle(store, user)
  if (reason) refuse(reason)

  for (const circle of store.circles.filter(({ ownerId }) => ownerId === user.id)) dissolve(store, circle)
  // Fits every table whose rows carry a userId, so one test serves all the loops below.
  const own = ({ userId }: { userId: number }) => userId === user.id
  for (const posting of store.postings.filter(own)) posting.deleted = true
  for (const post of store.circlePosts.filter(own)) post.deleted = true
  for (const machine of store.equipment.filter(own)) Object.assign(machine, { deleted: true, mobile: '' })
  for (const opportunity of store.opportunities.filter(own))
    Object.assign(opportunity, { deleted: true, person: '', mobile: '', email: '' })
  // The provider's row stays, without a name, and its offered and closed services are marked
  // deleted.
  for (const provider of store.providers.filter(own)) {
    Object.assign(provider, { name: '', homePage: undefined })
    for (const service of servicesOf(store, provider, 'offered', 'closed')) service.state = 'deleted'
  }
  for (const { id } of store.seekerPosts.filter(own)) removeSeekerPost(store, id)
  // These rows are removed outright. Complaints can go too, because obstacle has refused anybody
  // with one that has not ended.
  for (const table of [
    store.sessions,
    store.memberships,
    store.outsiders,
    store.favourites,
    store.projects,
    store.certificates,
    store.payoutAccounts,
    store.topicFollows,
    store.drafts,
    store.complaints,
    store.aiRooms,
    store.aiQuestions,
    store.aiAnswers,
  ])
    for (const { id } of table.filter(own)) table.remove(id)
  // Both directions go: whom the user follows and who follows the user.
  for (const { id } of store.follows.filter((follow) => own(follow) || follow.followedId === user.id))
    store.follows.remove(id)
  // Rows here share the user's id, so no search by userId is needed.
  for (const table of [store.resumes, store.companies, store.companyFilings, store.teams, store.settings])
    table.remove(user.id)

  // The row itself must stay, since orders and trades go on referring to its id.
  Object.assign(user, {
    left: true,
    mobile: '',
    password: '',
    realName: '',
    nickname: '已注销用户',
    avatar: '',
    circleAvatar: undefined,
    miniAvatar: undefined,
    wechat: '',
    wechatOpenid: undefined,
    email: '',
    sex: 0,
    birthday: '',
    ethnic: '',
  } satisfies Partial<User>)
}
