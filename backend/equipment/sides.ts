/*
 * Tells who owns, sells and buys in a trade. With types 3 and 4 the owner is the buyer: if 5 looks
 * for a machine and 8 offers one, 8 sells.
 */
import type { User } from '../records'
import type { Trade } from './records'

/** Whoever looks for a machine buys it from who answers. */
const isWanted = ({ machine }: Trade) => machine.type > 2

export const ownerId = ({ machine }: Trade) => machine.userId
export const sellerId = (trade: Trade) => (isWanted(trade) ? trade.partnerId : ownerId(trade))
export const buyerId = (trade: Trade) => (isWanted(trade) ? ownerId(trade) : trade.partnerId)
/**
 * Anybody but the owner gets the owner, so check `isSide` first.
 */
export const otherId = (trade: Trade, { id }: User) =>
  id === ownerId(trade) ? trade.partnerId : ownerId(trade)

export const isSide = (trade: Trade, userId: number) => [ownerId(trade), trade.partnerId].includes(userId)
