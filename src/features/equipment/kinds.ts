import type { EquipmentTradeType } from '@contract'

/** What people want with a machine. */
export const kinds: { value: EquipmentTradeType; text: string }[] = [
  { value: 1, text: '出售' },
  { value: 2, text: '出租' },
  { value: 3, text: '求购' },
  { value: 4, text: '求租' },
]

/** Somebody looks for a machine and doesn't have one. */
export const isWanted = (type: EquipmentTradeType) => type > 2
