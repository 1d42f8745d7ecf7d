import type { Flag, Id } from '@contract'
import { deleteCollection, joinCollection } from '@/features/contact/favourites'
import { useAction } from '@/runtime/useAction'

interface Saved {
  is_collection: Flag
  collection_num: number
}

/** Keeps a post or a question among the user's favourites, or takes it out. `look` reads how that stands. */
export const useFavourite = (
  post: () => Saved & { id: Id },
  change: (saved: Saved) => void,
  look: () => Promise<unknown>,
) =>
  useAction(async () => {
    const { id, is_collection } = post()
    if (!(await (is_collection ? deleteCollection : joinCollection)(id, 'gyq'))) return
    const others = post().collection_num + (is_collection ? -1 : 1)
    change({ is_collection: is_collection ? 0 : 1, collection_num: Math.max(0, others) })
  }, look)
