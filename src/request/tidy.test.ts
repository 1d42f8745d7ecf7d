import { expect, test } from 'vitest'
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
