/*
 * Writes the notices of users 1 and 2, partly by hand and partly from comments, follows, likes,
 * orders, trades and repairs, which must be in the store before. Simple ones go through tell,
 * which spaces them in time. Waiting orders, trades and repairs go through the functions that the
 * program has for them, and their notice is then dated back.
 */
import { HOUR } from '../time'
import type { NoticeContent } from '../notices/records'
import { cents } from '../money'
import { tellTrade } from '../equipment/tradeNotices'
import { stepOf } from '../equipment/trades'
import { announce } from '../orders/announce'
import { tellRepair } from '../maintenance/repairNotices'
import { isOpen } from '../maintenance/repairs'
import { repairerOf } from '../maintenance/sides'
import type { Store } from '../store'
import { topUpNotice } from '../wallet/topUp'

/** What the known boss and worker have heard of lately. */
export function seedNotices(store: Store) {
  let told = 0
  // The counter moves only for notices that are really added: the first lies 5 hours back, the
  // next 12, then 19. Calls for other users are dropped, so callers needn't check.
  const tell = (userId: number, read: boolean, ...contents: NoticeContent[]) => {
    if (userId > 2) return
    for (const content of contents)
      store.notices.add({ userId, read, at: store.now() - (5 + told++ * 7) * HOUR, content })
  }

  for (const { id, postId, userId, answeredId } of store.comments.all) {
    // Here told is the receiver's id and hides the counter outside. It is the author of the
    // answered comment, or else the owner of the post.
    const told = store.comments.get(answeredId)?.userId ?? store.circlePosts.get(postId)!.userId
    if (told !== userId) tell(told, id % 3 === 0, { kind: 'comment', fromId: userId, commentId: id })
  }
  for (const { userId, followedId } of store.follows.all)
    tell(followedId, userId > 5, { kind: 'follow', fromId: userId })
  for (const { id, userId, likedBy } of store.circlePosts.all)
    for (const fromId of likedBy.slice(0, 2))
      tell(userId, fromId === 3, { kind: 'like', fromId, listType: 'gyq', listId: id })

  tell(
    1,
    false,
    { kind: 'favourite', fromId: 6, listType: 'gyq_qz', listId: 1 },
    { kind: 'joinRequest', circleId: 1, applicantId: 14, state: 0 },
    { kind: 'joinRequest', circleId: 2, applicantId: 20, state: 0 },
  )
  tell(
    1,
    true,
    { kind: 'joinRequest', circleId: 1, applicantId: 22, state: 1 },
    { kind: 'circle', circleId: 3, state: 5 },
    {
      kind: 'system',
      title: '实名认证通过',
      desc: '您的实名认证已通过，发布的信息会显示“已实名”。',
      page: '/pagesUtils/renZhengZhuangTai',
      state: 1,
    },
  )
  tell(
    2,
    false,
    { kind: 'favourite', fromId: 4, listType: 'gyq', listId: 2 },
    { kind: 'circle', circleId: 2, state: 1 },
    {
      kind: 'system',
      title: '实名认证通过',
      desc: '您的实名认证已通过，老板更愿意联系已实名的工友。',
      page: '/pagesUtils/renZhengZhuangTai',
      state: 1,
    },
  )
  tell(2, true, { kind: 'circle', circleId: 1, state: 5 })
  for (const entry of store.entries.filter(({ cause }) => cause === 'topUp'))
    tell(entry.userId, false, topUpNotice(cents(entry.amount)))

  // The side that didn't begin the order is told. The date is set on the last notice in the store,
  // so nothing may be added between the two lines.
  for (const order of store.orders.filter(({ step }) => step === 'waiting')) {
    announce(store, order, order.from === 'boss' ? 'worker' : 'boss', 'started')
    store.notices.all.at(-1)!.at = order.at
  }

  const awaited = store.trades.filter(
    (trade) => trade.machine.userId <= 2 && stepOf(store, trade) === 'asked',
  )
  for (const trade of awaited) {
    tellTrade(store, trade, store.users.get(trade.partnerId)!, 'started')
    store.notices.all.at(-1)!.at = trade.at
  }

  // An agreed repair is told with the repairer and dated by the agreement, an open request with
  // the customer and the time of asking.
  for (const repair of store.repairs.filter(isOpen)) {
    tellRepair(
      store,
      repair,
      repair.agreedAt ? repairerOf(store, repair) : store.users.get(repair.customerId)!,
    )
    store.notices.all.at(-1)!.at = repair.agreedAt ?? repair.at
  }

  // The notice holds just text and a page, so the invitation needs its own record.
  const invite = { circleId: 3, fromId: 3, userId: 2, accepted: false, at: store.now() - 12 * HOUR }
  store.circleInvites.add(invite)
  tell(2, false, {
    kind: 'system',
    title: '邀请你加入圈子',
    desc: `${store.users.get(3)!.realName}邀请你加入“${store.circles.get(3)!.title}”`,
    page: '/pagesX/gyqInvite',
    state: 0,
  })
}
