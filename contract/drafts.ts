import type { Flag } from './answer'
import type { BusinessOpportunityEcho, MyReleasedOpportunity } from './opportunities'

interface PictureDraft {
  showUrl: string
}

/** What was written so far, by the kind of draft. */
interface DraftData {
  /** A post of the workers' circle. */
  gyq: { type: 1; content?: string; imgs?: PictureDraft[] }
  /** A question. */
  gyqTw: { type: 2; title: string }
  /** A machine. */
  sb: {
    title?: string
    /** The kind of machine, which stands in for a missing title. */
    device: string
    content: string
    imgs?: PictureDraft[]
    is_fee: Flag
    device_status_config?: { value: string | null }[]
    position_name: string
    price?: string
    price_unit_views?: string
  }
  /** A business opportunity: what its form begins with, with the name that it goes on under. */
  busOppor: BusinessOpportunityEcho &
    Pick<MyReleasedOpportunity, 'expiration_flag' | 'is_link_gyq' | 'gyq_info'> & { cg_id: number }
}

export type DraftType = keyof DraftData

/** Something that waits to be finished. */
export type DraftRecord = {
  [Type in DraftType]: { id: number; type: Type; create_time: string; data: DraftData[Type] }
}[DraftType]
