import { isDeepStrictEqual } from 'node:util'

/** Records of one kind, by id. */
export class Table<Record extends { id: number }> {
  private readonly rows = new Map<number, Record>()
  private lastId = 0

  add(values: Omit<Record, 'id'> & { id?: number }): Record {
    const id = values.id ?? this.lastId + 1
    const row = { ...values, id } as Record
    this.lastId = Math.max(this.lastId, id)
    this.rows.set(id, row)
    return row
  }
  get = (id: number) => this.rows.get(id)
  remove = (id: number) => this.rows.delete(id)
  find = (wanted: (row: Record) => boolean) => this.all.find(wanted)
  filter = (wanted: (row: Record) => boolean) => this.all.filter(wanted)
  /** Whether a record has these values already. Sent again because the answer got lost, it is the same record. */
  holds = (values: Partial<Record>) => this.all.some((row) => isDeepStrictEqual({ ...row, ...values }, row))
  get all() {
    return [...this.rows.values()]
  }
}
