import type { EquipmentTradeType, Flag } from '@contract'
import { Table } from '../table'

/** A machine that somebody sells, lets or looks for. */
export interface Equipment {
  id: number
  userId: number
  type: EquipmentTradeType
  title: string
  content: string
  /** Yuan. */
  price: number
  isFee: Flag
  tags: string[]
  pictures: string[]
  /** How many have been bought. */
  sold: number
}

export const equipmentTables = () => ({
  equipment: new Table<Equipment>(),
})
