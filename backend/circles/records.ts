import type { Money } from '../money'
import { Table } from '../table'

export interface Circle {
  id: number
  ownerId: number
  /** 2 personal, 3 of a company. */
  type: 2 | 3
  title: string
  desc: string
  logo: string
  orders: number
  /** What joining costs. */
  fee: Money
}

export interface Membership {
  id: number
  circleId: number
  userId: number
  at: number
}

/** Somebody was asked to join a circle. */
export interface CircleInvite {
  id: number
  circleId: number
  fromId: number
  userId: number
  accepted: boolean
  at: number
}

export const circleTables = () => ({
  circles: new Table<Circle>(),
  memberships: new Table<Membership>(),
  circleInvites: new Table<CircleInvite>(),
})
