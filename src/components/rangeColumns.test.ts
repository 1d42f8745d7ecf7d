import { expect, test } from 'vitest'
import { rangeColumns } from './rangeColumns'

test('the high wheel of a range follows the low one', () => {
  const range = rangeColumns(10, 'K')
  expect(range.picked).toEqual([10, 20])
  const firstHigh = () => range.columns[1]![0]

  const turns: [picked: [number, number], becomes: [number, number], firstHigh: number][] = [
    [[100, 150], [100, 150], 10],
    [[310, 150], [310, 450], 310],
    // Back above the high row the column stays as it is,
    [[50, 450], [50, 450], 310],
    // until the low wheel is back at its start.
    [[10, 450], [10, 150], 10],
    [[600, 500], [600, 990], 600],
    [[990, 990], [990, 990], 990],
  ]
  for (const [picked, becomes, first] of turns) {
    range.picked = picked
    expect(range.picked).toEqual(becomes)
    expect(firstHigh()).toEqual({ text: `${first}K`, value: first })
    expect(range.columns[1]!.at(-1)!.value).toBe(990)
  }
})

test('a high wheel with a lead stays a step ahead of the low one', () => {
  const range = rangeColumns(50, '', 1)
  expect(range.picked).toEqual([100, 100])
  const highs = () => [range.columns[1]![0]!.value, range.columns[1]!.at(-1)!.value]
  expect(highs()).toEqual([100, 5000])
  range.picked = [300, 150]
  expect([range.picked, highs()]).toEqual([
    [300, 400],
    [350, 5050],
  ])
  range.picked = [50, 400]
  expect(highs()).toEqual([100, 5000])

  // A wage that is not on the wheels opens them beside it.
  expect(rangeColumns(50, '', 1, [280, 350]).picked).toEqual([300, 350])
})
