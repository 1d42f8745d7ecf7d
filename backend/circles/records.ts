import type { WorkAddress } from '@contract'
import type { ChatRecord } from '../chat/records'
import type { Money } from '../money'
import { Table } from '../table'

export interface Circle {
  id: number
  ownerId: number
  /** 2 personal, 3 of a company. */
  type: 2 | 3
  title: string
  desc: string
  picture: string
  /** Cut out of the picture. */
  logo: string
  place: WorkAddress
  regionId: number
  /** What joining costs. */
  fee: Money
  /** Only its own page still tells of it. */
  dissolved: boolean
  /** Its answers leave out the faces and the work of its members, as they may. */
  hidesMembers?: boolean
  /** What its members say to each other, oldest first. */
  messages: ChatRecord[]
}

export interface Membership {
  id: number
  circleId: number
  userId: number
  at: number
  /** So many messages he has read. */
  readTo: number
  /** He has read the list of jobs since the last one was published. */
  jobsSeen?: boolean
  /** The circle's chat has told him of it. */
  bannerSeen?: boolean
}

/** Somebody who isn't a member, but has had to do with the circle: he waits for the owner's answer or was turned away, left or was removed. */
export interface Outsider {
  id: number
  circleId: number
  userId: number
  state: 'waiting' | 'refused' | 'left' | 'removed'
}

/** Somebody was asked to join a circle. It lets him in once. */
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
  outsiders: new Table<Outsider>(),
  circleInvites: new Table<CircleInvite>(),
})
