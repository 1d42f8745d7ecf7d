/*
 * Tells how a user stands to a circle, from the stored circles, memberships and outsiders. A
 * dissolved circle keeps its record but counts as absent for whoever looks it up through here, so
 * its members lose their rights even while their memberships are still stored.
 */
import type { JoinState } from '@contract'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Circle } from './records'

/** Nobody joins or changes a dissolved circle, nor finds it. */
export function findCircle(store: Store, id: number) {
  const circle = store.circles.get(id)
  return circle?.dissolved ? undefined : circle
}

export const circleOf = (store: Store, id: number): Circle =>
  findCircle(store, id) ?? refuse('圈子不存在或已解散')

/** A circle that the user may change. */
export function ownCircle(store: Store, owner: User, id: number) {
  const circle = circleOf(store, id)
  return circle.ownerId === owner.id ? circle : refuse('只有圈主可以操作')
}

export const findMembership = (store: Store, circleId: number, userId = 0) =>
  store.memberships.find((member) => member.circleId === circleId && member.userId === userId)

/** Whether somebody has a member's rights. */
export const isMember = (store: Store, circleId: number, userId: number) =>
  findCircle(store, circleId) !== undefined && findMembership(store, circleId, userId) !== undefined

export const findOutsider = (store: Store, circleId: number, userId: number) =>
  store.outsiders.find((outsider) => outsider.circleId === circleId && outsider.userId === userId)

/**
 * 1 is a member, 3 waits for an answer, 2 was refused, left or was removed, 0 has no record.
 * Membership is looked up first and outweighs an outsider record. Dissolution plays no part here.
 */
export function joinState(store: Store, circleId: number, userId = 0): JoinState {
  if (findMembership(store, circleId, userId)) return 1
  const outsider = findOutsider(store, circleId, userId)
  if (!outsider) return 0
  return outsider.state === 'waiting' ? 3 : 2
}
