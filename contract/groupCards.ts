import type { Flag, Id } from './answer'
import type { EquipmentItem } from './equipment'
import type { OrderTerms } from './orders'

interface JobCard {
  wages: string
  wages_desc: string
  is_fee: Flag
  content: string
}

/** The cards in the chat of a circle, by their kinds. */
export interface GroupCards {
  /** A job of the circle's owner. `tags` are joined by ",". */
  GyqZp: JobCard & { zp_id: Id; work: string; tags: string }
  GyqBusOppor: {
    bus_oppor_id: Id
    work: string
    /** The budget. */
    pre_selection_name: string
    bo_name: string
    project_type_name: string
    city_name: string
    content: string
  }
  GroupDeviceTip: Pick<EquipmentItem, 'title' | 'type' | 'is_fee' | 'tags' | 'content'> & {
    sb_id: Id
    /** The price with its unit. */
    price_unit_view: string
  }
  /** A job is taken, by whom. `tags` are joined by ",". */
  GyqOS: JobCard & { work: string; tags: string; avatar: string; real_name: string }
  /** Somebody applies for a job: for its owner alone. */
  ApplyOrderData: JobCard & OrderTerms & { title: string; tags: string[] }
}
