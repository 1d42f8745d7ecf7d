import type { Flag } from '@contract'

type TreeNode<Field extends string> = Record<Field, string> & {
  children?: TreeNode<Field>[]
  is_show?: Flag
}

/** Marks every node that holds the keyword, and those above it. Top nodes show only for what is below them. */
export function filterTree<Field extends string, Top extends { children: TreeNode<Field>[]; is_show?: Flag }>(
  tree: Top[],
  keyword: string,
  field: Field,
) {
  const markAll = (nodes: TreeNode<Field>[] = []): Flag => (nodes.map(mark).includes(1) ? 1 : 0)
  const mark = (node: TreeNode<Field>): Flag => {
    const below = markAll(node.children)
    return (node.is_show = String(node[field] ?? '').includes(keyword) ? 1 : below)
  }
  for (const top of tree) top.is_show = markAll(top.children)
  return tree
}
