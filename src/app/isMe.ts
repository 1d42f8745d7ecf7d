import type { Id } from '@contract'
import { storage } from '@/runtime/storage'

/** Whether an id is the signed-in user's. */
export const isMe = (id?: Id) => {
  const user = storage.get('userInfo')
  return !!user && String(id) === String(user.id)
}
