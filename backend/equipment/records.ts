import type { EquipmentTradeType, Flag } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** A machine that somebody sells, lets or looks for. */
export interface Equipment {
  id: number
  userId: number
  type: EquipmentTradeType
  title: string
  content: string
  price: Money
  isFee: Flag
  tags: string[]
  pictures: string[]
  /** How many have been bought. */
  sold: number
}

export const equipmentTables = () => ({
  equipment: new Table<Equipment>(),
})
