/*
 * Closes a circle in one pass: its open jobs, the requests that still wait, its chat, and a notice
 * to those concerned. The circle's record and its memberships stay stored.
 */
import { notify } from '../notices/notify'
import type { Store } from '../store'
import { closeChat } from './chat'
import { openJobs } from './jobs'
import { closeRequest } from './joining'
import type { Circle } from './records'

/** Ends a circle for good, with the jobs that it offers. Orders that have begun go on. */
export function dissolve(store: Store, circle: Circle) {
  // A repeated call ends here, so nobody is notified twice.
  if (circle.dissolved) return
  const { id: circleId, ownerId } = circle
  for (const posting of openJobs(store, circle)) posting.state = 2
  circle.dissolved = true

  const isHere = (each: { circleId: number }) => each.circleId === circleId
  // This list outlives the records removed below, because the askers are still notified at the
  // end.
  const waiting = store.outsiders.filter((each) => isHere(each) && each.state === 'waiting')
  for (const { id, userId } of waiting) {
    closeRequest(store, circleId, userId, 2)
    store.outsiders.remove(id)
  }
  for (const { userId } of store.memberships.filter(isHere)) closeChat(store, userId)
  for (const { userId } of [...store.memberships.filter(isHere), ...waiting])
    if (userId !== ownerId) notify(store, userId, { kind: 'circle', circleId, state: 7 })
}
