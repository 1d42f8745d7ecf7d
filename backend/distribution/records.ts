import type { CommissionKind } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** Who brought a user to the app. Its id is that user's. */
export interface Invitation {
  id: number
  inviterId: number
  at: number
}

/** What a user earned through somebody he invited. */
export interface Commission {
  id: number
  userId: number
  fromId: number
  kind: CommissionKind
  amount: Money
  /** 0 without an order. */
  orderId: number
  at: number
}

export const distributionTables = () => ({
  invitations: new Table<Invitation>(),
  commissions: new Table<Commission>(),
})
