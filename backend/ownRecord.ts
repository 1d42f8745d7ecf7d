import type { User } from './records'
import { number } from './read'
import { refuse } from './refusal'
import type { Table } from './table'

interface Owned {
  id: number
  userId: number
  deleted?: unknown
}

/** A record that the user looks after himself. Nobody learns of those of others. */
export function ownRecord<Record extends Owned>(
  table: Table<Record>,
  me: User,
  id: unknown,
  refusal: string,
) {
  const record = table.get(number(id))
  return record?.userId === me.id && !record.deleted ? record : refuse(refusal)
}
