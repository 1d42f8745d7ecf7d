/*
 * Moves the store's clock on.
 */
import { DAY, HOUR, MINUTE } from '../time'
import type { Command } from './command'

const units = { m: MINUTE, h: HOUR, d: DAY }

export const clock: Record<string, Command> = {
  clock(store, by = '') {
    const [, count, unit] = /^(\d{1,4})([mhd])$/.exec(by) ?? []
    if (!count) return 'clock 30m, clock 5h or clock 7d moves the time on'
    // Moves add up: 30m given twice makes an hour. Without a minus sign in the pattern, time only
    // goes forward.
    store.clockOffset += Number(count) * units[unit as keyof typeof units]
    return new Date(store.now()).toString()
  },
}
