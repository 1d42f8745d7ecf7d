import type { Flag } from './answer'

interface PictureDraft {
  showUrl: string
}

/** What was written so far, by the kind of draft. */
interface DraftData {
  /** A post of the workers' circle. */
  gyq: { type: 1; content: string; imgs: PictureDraft[] }
  /** A question. */
  gyqTw: { type: 2; title: string }
  /** A machine. */
  sb: {
    title: string
    /** The kind of machine, which stands in for a missing title. */
    device: string
    content: string
    imgs: PictureDraft[]
    is_fee: Flag
    device_status_config: { value: string | null }[]
    position_name: string
    price: string
    price_unit_views: string
  }
  /** A business opportunity: what its form handed over, with the name that it goes on under. */
  busOppor: {
    cg_id: number
    title: string
    content: string
    expiration_flag: Flag
    validity_period: string
    is_link_gyq: Flag
    gyq_info: { title: string }[]
  }
}

export type DraftType = keyof DraftData

/** Something that waits to be finished. */
export type DraftRecord = {
  [Type in DraftType]: { id: number; type: Type; create_time: string; data: DraftData[Type] }
}[DraftType]
