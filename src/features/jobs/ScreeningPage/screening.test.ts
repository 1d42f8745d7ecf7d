/*
 * Drives the state of a screening page as taps and drags would, then checks the range, caption,
 * chosen option and answer that come out. `choose`, `slide` and `reset` change the screening and
 * its options in place, so the tables below are cloned before a test touches them. A test keeps
 * hold of the same `childs` that its screening lists, which is how marks set through one show up
 * in the other.
 */
import { expect, test } from 'vitest'
import {
  answerOf,
  caption,
  choose,
  chosenOf,
  options,
  rangeIn,
  reset,
  slide,
  type Range,
  type Screening,
  type ScreeningField,
  type Slider,
} from './screening'

const month: Slider = {
  pair: 'priceValueMonth',
  min: 0,
  max: 15,
  unit: 'K/月',
  above: '15K以上',
  scale: 1000,
}
/**
 * `apart` moves [5, 5] to [5, 6], but [30, 30] stays because the upper handle is capped at `max`.
 * With `joint` even the whole line is answered, as '0_30'.
 */
const people: Slider = {
  pair: 'priceValue',
  min: 0,
  max: 30,
  unit: '人',
  above: '30人以上',
  apart: true,
  joint: '_',
}

/**
 * '15000' names one end only, so it is read as low and high alike and becomes [15, 15] after
 * division by `scale`.
 */
const wage: ScreeningField = {
  filed: 'wages',
  childs: options({ 不限: 0, '3k以下': '0-3000', '3-5k': '3000-5000', '15k以上': '15000' }, '不限'),
  slider: month,
}
const count: ScreeningField = {
  filed: 'people_num',
  childs: options({ 不限: 0, '3-10人': '3-10', '30人以上': '30' }, '不限'),
  slider: people,
}

/** What a tap on an option or a drag to a range leaves: range, caption, chosen option, answer, whether it filters. */
test.each<[ScreeningField, string | Range, Range, string, string | undefined, string, boolean]>([
  [wage, '3-5k', [3, 5], '3 - 5K/月', '3-5k', '3-5', true],
  [wage, '3k以下', [0, 3], '0 - 3K/月', '3k以下', '0-3', true],
  [wage, '15k以上', [15, 15], '15K以上', '15k以上', '15', true],
  [wage, '不限', [0, 15], '不限', '不限', '', false],
  [wage, [3, 5], [3, 5], '3 - 5K/月', '3-5k', '3-5', true],
  [wage, [4, 9], [4, 9], '4 - 9K/月', undefined, '4-9', true],
  [wage, [0, 15], [0, 15], '不限', undefined, '', false],
  [count, '3-10人', [3, 10], '3 - 10人', '3-10人', '3_10', true],
  [count, '不限', [0, 30], '不限', '不限', '0_30', false],
  [count, [5, 5], [5, 6], '5 - 6人', undefined, '5_6', true],
  [count, [30, 30], [30, 30], '30人以上', '30人以上', '30_30', true],
])('%o %o', (table, action, range, text, chosen, answer, is_show) => {
  const field = structuredClone(table)
  // The spread copies one level only, so `childs` stays shared with `field` and `answerOf` sees
  // what is marked there.
  const screening: Screening = { list: [{ name: '', ...field }] }
  const slider = field.slider!
  if (typeof action === 'string')
    choose(
      screening,
      field,
      field.childs.find(({ name }) => name === action)!,
    )
  else slide(screening, field, slider, action)
  expect(rangeIn(screening, slider)).toEqual(range)
  expect(caption(slider, range)).toBe(text)
  // Dragging to the whole line marks nothing, since `slide` passes over options whose value is 0;
  // only a tap marks '不限'.
  expect(chosenOf(field)?.name).toBe(chosen)
  expect(answerOf(screening)).toMatchObject({ selectionList: { [field.filed]: answer }, is_show })
})

test('a reset leaves nothing chosen, on the page and in the answer', () => {
  // An option that is a field itself: while it is chosen, `answerOf` reads on into it and adds
  // `wages` beside `wages_unit`.
  const unit = { name: '按月薪', value: 1, is_show: true, ...structuredClone(wage) }
  const screening: Screening = {
    list: [
      { name: '性别', filed: 'sex', childs: options({ 不限: 0, 男: 1 }, '男') },
      { name: '薪资待遇', filed: 'wages_unit', childs: [unit] },
    ],
  }
  slide(screening, unit, month, [4, 9])
  expect(answerOf(screening)).toMatchObject({ selectionList: { sex: 1, wages_unit: 1, wages: '4-9' } })
  reset(screening)
  expect(answerOf(screening)).toMatchObject({ selectionList: { sex: '', wages_unit: '' }, is_show: false })
  // Once no unit is chosen, `answerOf` no longer goes into one, so the key may be missing
  // altogether.
  expect(answerOf(screening).selectionList.wages ?? '').toBe('')
  expect(rangeIn(screening, month)).toEqual([0, 15])
  // `reset` clears nested options whether or not their parent was chosen, so none comes back
  // marked with its unit.
  expect(unit.childs.some(({ is_show }) => is_show)).toBe(false)
})

test('a second tap on a chosen option takes it back, its range too, where the field allows it', () => {
  const members = { ...structuredClone(count), optional: true }
  const screening: Screening = { list: [{ name: '成员人数', ...members }] }
  const some = members.childs[1]!
  // Three taps on the same option: chosen with [3, 10], taken back to [0, 30], chosen again.
  for (const chosen of [some, undefined, some]) {
    choose(screening, members, some)
    expect(chosenOf(members)).toBe(chosen)
    expect(rangeIn(screening, people)).toEqual(chosen ? [3, 10] : [0, 30])
  }
})
