import type { ListType, MarketType } from '@contract'
import { spendRight } from '../boosts/rights'
import { refuse } from '../refusal'
import { appRules } from '../appRules'
import { balance, charge } from '../purse'
import type { Unlock } from './records'
import type { User } from '../records'
import type { Store } from '../store'

/** Something that a user posted, as lists name it. */
export interface Item {
  listType: ListType
  listId: number
  ownerId: number
}

const markets: Record<Unlock['way'], Record<User['role'], MarketType>> = {
  call: { 1: 'BOSS_QUICK_CALL_CARD', 2: 'NR_QUICK_CALL_CARD' },
  chat: { 1: 'BOSS_UNLIMITED_CONVERSATION', 2: 'NR_UNLIMITED_CONVERSATION' },
}

const rules: Partial<Record<ListType, keyof typeof appRules.points>> = {
  qz: 'RECRUIT',
  gy: 'PRIVATE_CHAT',
  sb: 'EQUIPMENT',
  wx: 'REPAIR',
  wxh: 'REPAIR',
}

const findUnlock = (store: Store, user: User, ownerId: number, way: Unlock['way']) =>
  store.unlocks.find(
    (unlock) => unlock.userId === user.id && unlock.ownerId === ownerId && unlock.way === way,
  )

/** Whether the way to somebody is open. It is to oneself. */
export const isUnlocked = (
  store: Store,
  user: User | undefined,
  ownerId: number,
  way: Unlock['way'] = 'call',
) => user !== undefined && (user.id === ownerId || findUnlock(store, user, ownerId, way) !== undefined)

const titles = { call: '查看联系电话', chat: '在线沟通' }

function pay(store: Store, user: User, { listType, listId }: Item, way: Unlock['way']) {
  // Where the question before a call names points, they are what it takes.
  const takesPoints = way === 'call' && ['gy', 'sb', 'wx', 'wxh'].includes(listType)
  if (!takesPoints && spendRight(store, user, markets[way][user.role])) return
  const price = appRules.points[rules[listType] ?? 'JOB_SEEK'][way]
  if (balance(store, user, 'points') < price) refuse('您的积分不足，请先充值', 220)
  charge(store, user, 'points', price, {
    cause: way,
    title: titles[way],
    about: { type: listType, id: listId },
  })
}

/** Opens the way to an item's owner. It is paid once, with a bought right before points. */
export function unlock(store: Store, user: User, item: Item, way: Unlock['way']) {
  if (item.ownerId === user.id) return
  const earlier = findUnlock(store, user, item.ownerId, way)
  if (earlier) Object.assign(earlier, item, { at: store.now() })
  else {
    pay(store, user, item, way)
    store.unlocks.add({ userId: user.id, ...item, way, at: store.now() })
  }
}
