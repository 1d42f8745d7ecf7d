import type { Id, Path } from '../answer'
import type { EntryCertification, EntryStatement } from '../certification'

/** `img_url`: the stored paths of the photos, joined by ",". */
type Statement = { [Field in keyof EntryStatement]: Id } & { img_url: string }
/** An order is known by its `user_management_id` here. */
type Entry = { user_management_id: Id }

/** The worker proves that work has begun, the boss reviews it. */
export interface CertificationPaths {
  '/my/add_entry_certification': Path<Entry & Statement, null>
  /** `id`: the certification's own. */
  '/my/edit_entry_certification': Path<{ id: Id } & Statement, null>
  '/my/get_entry_certification': Path<Entry, EntryCertification>
  '/my/cancel_entry_certification': Path<Entry, null>
  /** `id`: the order's `user_management_id`; `status`: 1 approves, 2 refuses with a reason. */
  '/my/examine_entry_certification': Path<{ id: Id; status: '1' | '2'; reason: string }, null>
}
