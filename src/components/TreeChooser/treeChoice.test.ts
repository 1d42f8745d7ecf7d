/*
 * Runs `tapNode` on nodes that have nothing but an id and compares the ids that remain, in their
 * order.
 */
import { expect, test } from 'vitest'
import { tapNode } from './treeChoice'

test.each([
  ['adds at the end', [3, 1], 2, 3, [3, 1, 2]],
  ['takes away, also when full', [3, 1, 2], 1, 3, [3, 2]],
  ['knows an id that came as text', ['12', 5], 12, 3, [5]],
  ['refuses one too many', [1, 2, 3], 4, 3, undefined],
  ['takes away from more than fit', [1, 2, 3, 4], 2, 3, [1, 3, 4]],
  ['replaces a single choice', [1], 2, 1, [2]],
  ['keeps a single choice that is tapped again', [2], 2, 1, [2]],
])('a tap on a node %s', (_, chosen, tapped, limit, becomes) => {
  const nodes = chosen.map((id) => ({ id }))
  // A refused tap gives undefined, which `?.` lets through; an empty array would mean a cleared
  // choice instead.
  expect(tapNode(nodes, { id: tapped }, limit)?.map(({ id }) => id)).toEqual(becomes)
})
