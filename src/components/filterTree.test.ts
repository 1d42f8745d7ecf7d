/*
 * Searches a small tree of three levels and compares the marks that `filterTree` sets on its
 * nodes.
 */
import { expect, test } from 'vitest'
import { filterTree } from './filterTree'

test('a search marks the nodes that hold the keyword and those above them', () => {
  const tree = [
    {
      text: '装修',
      children: [{ text: '家装', children: [{ text: '木工' }, { text: '瓦工' }] }, { text: '拆除' }],
    },
    { text: '木工', children: [{ text: '电工', children: [] }] },
  ]
  // The second top node is itself called 木工 and still gets 0, because a top node's own text isn't
  // searched.
  expect(filterTree(tree, '木工', 'text')).toMatchObject([
    { is_show: 1, children: [{ is_show: 1, children: [{ is_show: 1 }, { is_show: 0 }] }, { is_show: 0 }] },
    { is_show: 0, children: [{ is_show: 0 }] },
  ])
})
