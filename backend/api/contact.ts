/*
 * Hands out phone numbers and opens chat rooms, and tells users about the rights they hold. A
 * request is first turned into an item with an owner; reach then checks that it is still open and
 * unlocks it, and after that the number or the room is given. That order matters: a refusal must
 * come before anything is paid or opened.
 */
import { BOSS, WORKER, type Api, type ListType } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { markets } from '../boosts/products'
import { isDaily, rightsInForce, usesLeft } from '../boosts/rights'
import { jobRoom, privateRoom, roomWith } from '../chat/rooms'
import { refuse } from '../refusal'
import { readItem } from '../contact/items'
import { isOffered } from '../equipment/listings'
import { isOpen } from '../jobs/postings'
import { flag } from '../wording'
import { otherOf, repairOf, sideOf } from '../maintenance/sides'
import { choice, text } from '../read'
import type { Unlock } from '../contact/records'
import { isUnlocked, unlock, type Item } from '../contact/unlocks'
import { findUser } from '../users'

/** What the numbers of chats stand for. */
const listTypes: Record<1 | 2 | 5, ListType> = { 1: 'zp', 2: 'qz', 5: 'zp' }

/** Why nobody pays for an item any more. */
function closedReason({ store, me }: Call, { listType, listId }: Item) {
  // Other kinds of item have no closing reason and give undefined. The item should come from
  // readItem, since a missing record isn't handled here.
  if (listType === 'zp' && !isOpen(store.postings.get(listId)!)) return '该职位已关闭'
  if (listType === 'sb' && !isOffered(store, store.equipment.get(listId)!, me)) return '该设备已下架'
}

/** Who reached an item's owner before still does when it is closed. */
function reach(call: Call, item: Item, way: Unlock['way']) {
  const { store, me } = call
  const reason = closedReason(call, item)
  if (reason && !isUnlocked(store, me, item.ownerId, way)) refuse(reason)
  // Runs for an owner who was reached before as well; his number isn't paid for a second time.
  unlock(store, me, item, way)
}

/** The number of the other side of a repair. Who does it calls his customer free. */
function mobileForRepair({ store, me }: Call, id: unknown) {
  const repair = repairOf(store, me, id)
  const other = findUser(store, otherOf(store, repair, me).id) ?? refuse('对方已注销账号')
  // The customer unlocks the service before he sees the number. The other side skips this and gets
  // it at once.
  if (sideOf(store, repair, me) === 'customer')
    unlock(store, me, { listType: 'wx', listId: repair.service.id, ownerId: other.id }, 'call')
  return other.mobile
}

/** A listing names the number to call for it. */
const mobileOf = ({ store }: Call, { listType, listId, ownerId }: Item) =>
  listType === 'sb' ? store.equipment.get(listId)!.mobile : store.users.get(ownerId)!.mobile

/** Reaching people by phone and by chat. */
export const contact = {
  '/tool/get_mobile': ({ list_id, list_type, order_people_id }, call) => {
    // An order comes first: when it is given, list_id and list_type aren't looked at.
    if (order_people_id) return { mobile: mobileForRepair(call, order_people_id) }
    const item = readItem(call.store, list_type, list_id)
    if (item.listType === 'sj') refuse('请在商机详情中解锁联系方式')
    reach(call, item, 'call')
    return { mobile: mobileOf(call, item) }
  },
  '/tool/get_chat': ({ list_id, list_type, is_pay }, call) => {
    const { store, me } = call
    const item = readItem(store, listTypes[choice(list_type, [1, 2, 5])], list_id)
    if (item.ownerId === me.id) refuse('不能和自己聊天')
    // A worker can't write to another worker's 'qz' item, and for the other kinds a boss is the
    // one turned away.
    if (me.role === (item.listType === 'qz' ? WORKER : BOSS)) refuse('请切换身份后再沟通')
    // One side pays, the other answers free.
    const open = roomWith(store, me, item.ownerId, 'C2C')
    if (!open) {
      // Without is_pay the 210 only tells the client that this chat has to be unlocked. Nothing
      // has been spent and no room made, so the client can ask the user and send the request again
      // with is_pay.
      if (!is_pay && !isUnlocked(store, me, item.ownerId, 'chat')) return new Reply(210, null)
      reach(call, item, 'chat')
    }
    // jobRoom takes the boss first, whichever of the two is asking.
    const [bossId, workerId] = me.role === BOSS ? [me.id, item.ownerId] : [item.ownerId, me.id]
    jobRoom(store, bossId, workerId)
    return null
  },
  '/tool/get_same_role_chat': ({ to_user_id, is_pay }, call) => {
    const { store, me } = call
    const other = readItem(store, 'gy', to_user_id)
    if (other.ownerId === me.id) refuse('不能和自己聊天')
    // A job room with the same person doesn't count, as this looks for a private one.
    if (!roomWith(store, me, other.ownerId, 'PRIVATE_C2C')) {
      if (!is_pay && !isUnlocked(store, me, other.ownerId, 'chat')) return new Reply(210, { room_id: 0 })
      reach(call, other, 'chat')
    }
    return { room_id: privateRoom(store, me, store.users.get(other.ownerId)!).id }
  },

  '/market_con/check_permission_usage': ({ market_type }, { store, me }) => {
    const rights = rightsInForce(store, me, text(market_type))
    const left = rights.reduce((sum, right) => sum + usesLeft(store, right), 0)
    // Rights that are used up read as 3 in a daily market and 2 in the others. Two rights with 0
    // and 4 uses left add up to 4, which gives 1.
    const usedUp = isDaily(text(market_type)) ? 3 : 2
    return {
      is_equity: rights.length === 0 ? 0 : left > 0 ? 1 : usedUp,
      title: rights[0] ? markets[rights[0].market].name : '',
      not_in_use: left,
    }
  },
  '/market_con/check_tip': (_body, { store, me }) => {
    // Rights that haven't begun are left out and stay unannounced, so a later call can still bring
    // them up.
    const fresh = store.rights.filter(
      (right) => right.userId === me.id && !right.announced && right.from <= store.now(),
    )
    // Marked even if they have already run out, so the reminder comes once. The answer is yes only
    // if one of them is still in force.
    for (const right of fresh) right.announced = true
    return { is_remind: flag(fresh.some(({ until }) => until > store.now())) }
  },
} satisfies Partial<Answers<Api>>
