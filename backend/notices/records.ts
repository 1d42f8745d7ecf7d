import type { CircleNoticeStatus, ListType, Role, ServiceKind } from '@contract'
import { Table } from '../table'

/** What a notice tells, and so which list shows it. */
export type NoticeContent =
  | {
      kind: 'service'
      service: ServiceKind
      /** The event, such as "equipment_reservation_notice". A few have pages of their own in the app. */
      event: string
      title: string
      desc: string
      /** Leads to an order as it stands, or to a page with the id that this reads and the role that it is for. */
      jump?: { orderId: number } | { page: string; id: number; role?: Role }
      /** A movement of money leads to its log. */
      movement?: string | unknown[]
    }
  | {
      kind: 'system'
      title: string
      desc: string
      /** The state page of a certification, with the state in that page's own numbers. */
      page: string
      state: number
    }
  | {
      /** How the user's own dealings with a circle went. */
      kind: 'circle'
      circleId: number
      state: CircleNoticeStatus
      text?: string
    }
  | {
      /** Somebody asks to join the user's circle: 0 waits, 1 agreed, 2 refused. */
      kind: 'joinRequest'
      circleId: number
      applicantId: number
      state: 0 | 1 | 2
    }
  | { kind: 'follow'; fromId: number }
  | { kind: 'comment'; fromId: number; commentId: number }
  | { kind: 'like' | 'favourite'; fromId: number; listType: ListType | 'comment'; listId: number }

export interface Notice {
  id: number
  /** Whom it tells. */
  userId: number
  read: boolean
  at: number
  content: NoticeContent
}

export const noticeTables = () => ({
  notices: new Table<Notice>(),
})
