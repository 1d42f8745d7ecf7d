import { BOSS, WORKER, type RecordLink } from '@contract'
import { handoverPages } from '@/features/account/handover'
import { openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'

/** Pages that belong to one side, by a part of their name. */
const sides = [
  ['quZhiRenXiangQing', BOSS],
  ['zhaoPingXiangQin', WORKER],
] as const

/**
 * Opens the record that caused an entry. Where it belongs to the other side, the page to change sides lies above it.
 * A boss sees an order only once he has changed.
 */
export async function toRecord({
  page_home = '',
  list_type,
  list_id,
  order_people_id,
}: Omit<RecordLink, 'association_view'>) {
  const role = storage.get('roleStatus')
  const isOrder = Number(list_type) === 1
  const waitsForWorker = isOrder && role === BOSS
  const side = waitsForWorker ? WORKER : sides.find(([name]) => page_home.includes(name))?.[1]

  if (Number(list_type) === 4) await openPage('/pagesUtils/waiguaUtils', { dayValue: 1 })
  else if (!waitsForWorker && page_home)
    await openPage(page_home, isOrder ? { order_people_id } : { id: list_id })

  if (!side || side === role) return
  await wait(50)
  await openPage(handoverPages[side])
}
