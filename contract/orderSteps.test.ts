/*
 * Pins how an order's status numbers and its payment state together resolve to one step, for an
 * order's own page and for the worker's records.
 */
import { expect, test } from 'vitest'
import { stepInRecords, stepOfOrder, type OrderStep } from '.'

type Order = Parameters<typeof stepOfOrder>[0]
// Status 1 fits three steps, so the payment picks one: 40 gives feeLate, while undefined gives
// agreed.
test.each<[Order['order_status'], Order['is_fee'], Order['order_pay_status'], OrderStep]>([
  [1, 1, undefined, 'agreed'],
  [1, 1, 10, 'feeDue'],
  [1, 1, 40, 'feeLate'],
  [3, 1, 10, 'feeDue'],
  [3, 1, 30, 'taken'],
  [3, 0, undefined, 'taken'],
  // Its fee is no longer due.
  [2, 1, 10, 'refused'],
  [4, 1, 10, 'cancelled'],
])('an order of status %i, fee %i and payment %s is %s', (order_status, is_fee, order_pay_status, step) =>
  expect(stepOfOrder({ order_status, is_fee, order_pay_status })).toBe(step),
)

type Row = Parameters<typeof stepInRecords>[0]
// Payment 10 means feeDue only with a start date; without one, state 1 falls back to agreed, its
// first match.
test.each<[Row['status'], Row['order_state'], Row['order_pay_status'], string, OrderStep]>([
  [1, 1, 0, '', 'agreed'],
  [1, 1, 10, '', 'agreed'],
  [1, 1, 10, '2027-01-05', 'feeDue'],
  [1, 2, 10, '2027-01-05', 'feeDue'],
  [1, 1, 40, '2027-01-05', 'feeLate'],
  [2, 4, 10, '2027-01-05', 'cancelled'],
])(
  'a record of status %i, state %i, payment %i and start "%s" is %s',
  (status, order_state, order_pay_status, entry_time, step) =>
    expect(stepInRecords({ status, order_state, order_pay_status, entry_time })).toBe(step),
)
