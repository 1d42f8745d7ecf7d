import type { Id, Path } from '../answer'
import type { DraftRecord, DraftType } from '../drafts'

/** `/dxbox/details` and the like give a draft to the form of its kind. */
export interface DraftPaths {
  /** Without a type those of every kind. */
  '/dxbox/get_list': Path<{ type: DraftType | ''; page: number }, DraftRecord[]>
  '/dxbox/del_box': Path<{ box_id: Id }, null>
}
