import type {
  EquipmentPriceUnit,
  EquipmentReleaseType,
  EquipmentTradeType,
  MachineFacts,
  WorkAddress,
} from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** A machine that somebody sells, lets or looks for. What its kind doesn't show is kept all the same. */
export interface Equipment {
  id: number
  userId: number
  type: EquipmentTradeType
  title: string
  content: string
  pictures: string[]
  place: WorkAddress
  /** The kind of machine. */
  workId: number
  price: Money
  priceUnit: EquipmentPriceUnit
  /** For whoever brings the two together; nothing when none is paid. */
  fee: Money
  facts: MachineFacts
  /** Such as "九成新" and "功能正常". */
  condition: string
  works: string
  /** The number to call, which need not be the account's. */
  mobile: string
  releaseType: EquipmentReleaseType
  circleIds: number[]
  onShelf: boolean
  releasedAt: number
  deleted: boolean
}

/** Where a trade stands. What waits too long is late: ask `stepOf`. */
export type TradeStep = 'asked' | 'late' | 'feeDue' | 'feeLate' | 'agreed' | 'received' | 'cancelled'

/** Two people trade a machine. */
export interface Trade {
  /** Unlike that of any job order: payments and ratings know both by it. */
  id: number
  /** The listing as it stood when the trade began. Its owner agrees, and pays the fee. */
  machine: Equipment
  /** Who reserved the machine, or offers one to somebody who looks for it. */
  partnerId: number
  step: TradeStep
  /** How long the answer or the payment that it waits for may take. */
  until: number
  at: number
  agreedAt?: number
  paidAt?: number
  /** Received or cancelled. */
  endedAt?: number
  cancelledBy?: number
  /** The platform has handed the fee over, or paid it back. */
  settledAt?: number
  /** Who took it off his list. */
  deletedBy: number[]
}

export const equipmentTables = () => ({
  equipment: new Table<Equipment>(),
  trades: new Table<Trade>(),
})
