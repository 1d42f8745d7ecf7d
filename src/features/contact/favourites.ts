import type { Flag, Id, ListType } from '@contract'
import { take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'

export const joinCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  take('/tool/join_collection', { list_id, list_type })

export const deleteCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  take('/tool/delete_collection', { list_id, list_type })

/** Puts what a page is about among the user's favourites, or takes it out. `look` reads how that stands. */
export const useFavouriteToggle = (
  listType: ListType,
  item: () => { id: Id; is_collection: Flag },
  change: (part: { is_collection: Flag }) => void,
  look: () => Promise<unknown>,
) =>
  useAction(async () => {
    const { id, is_collection } = item()
    const answer = await (is_collection ? deleteCollection : joinCollection)(id, listType)
    if (!answer) return
    toast(answer.msg, 3000)
    change({ is_collection: is_collection ? 0 : 1 })
  }, look)
