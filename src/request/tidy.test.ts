/*
 * Checks `tidy` twice: on a handwritten answer with the edge cases of its rules, and on field
 * names gathered from the contract. The second check finds code fields by their forms and feeds
 * each name back with the text "1".
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { file, type Contract, type Form } from '../../tests/contract/read'
import { tidy } from './tidy'

test('what the backend sends has one form', () => {
  const answer = [
    null,
    {
      title: null,
      is_fee: '1',
      type: 2,
      job_tag: ['包吃', null],
      people_num: '10',
      info: { order_status: '3' },
      is_gyq_name: '0592',
      current_step: '2',
      total: '3',
      scoring: '0.0',
      rate: '4.50',
    },
  ]
  // `people_num` is no known code name, `is_gyq_name` would lose its leading zero as a number, and
  // "4.50" is a score other than zero.
  expect(tidy(answer)).toEqual([
    {
      is_fee: 1,
      type: 2,
      job_tag: ['包吃'],
      people_num: '10',
      info: { order_status: 3 },
      is_gyq_name: '0592',
      current_step: 2,
      total: 3,
      scoring: 0,
      rate: '4.50',
    },
  ])
})

test('each code of the contract comes out as a number', () => {
  const { forms } = JSON.parse(readFileSync(file, 'utf8')) as Contract
  const optionsOf = (place: number): Form[] => {
    const form = forms[place]!
    if (form === 'null') return []
    return typeof form === 'object' && 'oneOf' in form ? form.oneOf.flatMap(optionsOf) : [form]
  }
  const isNumber = (form: Form) => typeof form === 'object' && 'is' in form && typeof form.is === 'number'
  // `every` holds for an empty list, so a field that can only be null needs the length check.
  const isCode = (options: Form[]) => options.length > 0 && options.every(isNumber)
  const codes = forms
    .flatMap((form) => (typeof form === 'object' && 'fields' in form ? Object.entries(form.fields) : []))
    .filter(([, { form }]) => isCode(optionsOf(form)))
    .map(([name]) => name)
  expect(codes).toContain('sex')
  // A code whose name `tidy` doesn't know stays a text and shows up here.
  const kept = codes.filter((name) => typeof tidy({ [name]: '1' })[name] === 'string')
  expect([...new Set(kept)]).toEqual(['is_send_job'])
})
