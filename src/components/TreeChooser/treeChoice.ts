import type { Id } from '@contract'

interface Node {
  id: Id
}

/** Openers hand ids over as texts or as numbers. */
const isSame = (one: Node, other: Node) => String(one.id) === String(other.id)

/** What is chosen after a tap on a node; nothing when there is no room for it. A single choice is replaced. */
export function tapNode<Chosen extends Node>(chosen: Chosen[], node: Chosen, limit: number) {
  if (limit === 1) return [node]
  if (chosen.some((other) => isSame(other, node))) return chosen.filter((other) => !isSame(other, node))
  if (chosen.length < limit) return [...chosen, node]
}
