/** Records of one kind, by id. */
export class Table<Record extends { id: number }> {
  private readonly rows = new Map<number, Record>()

  /** Ids go on from `lastId`. */
  constructor(private lastId = 0) {}

  add(values: Omit<Record, 'id'> & { id?: number }): Record {
    const id = values.id ?? this.lastId + 1
    const row = { ...values, id } as Record
    // An explicit id can only raise the counter: after 300 and then 5, the next free id is 301. An
    // id already in use replaces its row.
    this.lastId = Math.max(this.lastId, id)
    this.rows.set(id, row)
    return row
  }
  get = (id: number) => this.rows.get(id)
  remove = (id: number) => this.rows.delete(id)
  find = (wanted: (row: Record) => boolean) => this.all.find(wanted)
  filter = (wanted: (row: Record) => boolean) => this.all.filter(wanted)
  get all() {
    // A new array each time, so callers may sort it.
    return [...this.rows.values()]
  }
}
