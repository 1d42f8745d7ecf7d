import type { Flag, Id } from './answer'

/** 1 "全职", 2 "兼职/零工". */
export type RecruitType = 1 | 2

/** 1 "k/月", 2 "元/天", 3 "元/平米". */
export type WageUnit = 1 | 2 | 3

/** 1 days, 2 months. */
export type DurationUnit = 1 | 2

/** 1 "日结", 2 "周结", 3 "月结", 4 "工期完结", 5 "现结". */
export type SettlementType = 1 | 2 | 3 | 4 | 5

/** 0 "不限经验要求", 1 "有经验优先". */
export type ExperienceRequirement = 0 | 1

/** 1 a fixed amount in yuan (`fee`), 2 a share of the wages in percent (`fee_ceil`). */
export type FeeType = 1 | 2

/** The introduction fee is paid 1 fifteen, 2 thirty days after the start of work. */
export type FeeArrivalTime = 1 | 2

/** The tree has three levels. Only a node of the lowest one can be chosen. */
export interface WorkTypeNode {
  id: number
  /** 0 at the top. */
  pid: number
  text: string
  /** Arrives as 1; a search rewrites it. */
  is_show: Flag
  children: WorkTypeNode[]
}

/** A chosen work type: a whole node or only these two fields. */
export type WorkTypeChoice = Pick<WorkTypeNode, 'text'> & { id: Id }

/** A work type that a recruiter keeps as a tab of the Home list. */
export type ScreeningWorkType = Pick<WorkTypeNode, 'id' | 'text'>

/** A work type that the worker looks for in one city, as a tab of the Home list. */
export interface MyWorkExpectation {
  work_id: number
  name: string
  city_id: number
  /** Empty when the whole country will do. */
  city_name: string
}

/** An advantage of a posting or a wish of a worker. */
export interface JobTag {
  id: number
  name: string
  /** A form marks chosen tags with 1. */
  sort: number
}
