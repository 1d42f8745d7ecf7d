import type { TagGroup } from './tags'

/** A chip that opens a panel: 1 two columns, 2 rows that answer at once, 3 chips, 4 rows. */
export interface DropdownFilter {
  name: string
  type: 1 | 2 | 3 | 4
  list: TagGroup[]
  isMultiple?: boolean
}

export interface DropdownChoice {
  /** 0 "推荐", then the work types as they stand. */
  menu: number
  /** 0 "综合", 1 "最新", 2 "附近". */
  order: number
}
