/** Somebody was asked to join a circle. */
export interface CircleInvite {
  id: number
  circleId: number
  fromId: number
  userId: number
  accepted: boolean
  at: number
}
