/** A report that the user filed. */
export interface ReportRecordItem {
  id: number
  create_time: string
  /** 0 the platform has not dealt with it yet. */
  status: number
  order_no: string
  /** The person reported, or the circle. */
  people: string
  /** 4 a circle. */
  mode_type: number
  whys: string
  desc: string
}
