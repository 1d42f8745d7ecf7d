import type { WorkTypeNode } from '@contract'
import type { WorkType } from './records'
import type { Store } from '../store'

export const workName = (store: Store, id: number) => store.workTypes.get(id)?.name ?? ''

/** The type and what it stands under: whoever looks for 泥瓦工 also means 砌筑工. */
export function workPath(store: Store, id: number): string {
  const type = store.workTypes.get(id)
  return type ? `${type.name} ${workPath(store, type.parent)}` : ''
}

export const tagNames = (store: Store, ids: number[]) => ids.flatMap((id) => store.tags.get(id)?.name ?? [])

/** The top group that a type stands in. */
export function groupOf(store: Store, id: number): number {
  const parent = store.workTypes.get(id)?.parent
  return parent ? groupOf(store, parent) : id
}

/** Whether a type is the other or stands below it in the tree; 0 is the whole tree. */
export function isWork(store: Store, id: number, above: number): boolean {
  if (above === 0 || id === above) return true
  const type = store.workTypes.get(id)
  return type !== undefined && isWork(store, type.parent, above)
}

/** The nodes below a node, each with its own; 0 gives the whole tree. */
export function workTree(store: Store, kind: WorkType['kind'], parent = 0): WorkTypeNode[] {
  return store.workTypes
    .filter((type) => type.kind === kind && type.parent === parent)
    .map(({ id, name }) => ({ id, pid: parent, text: name, is_show: 1, children: workTree(store, kind, id) }))
}
