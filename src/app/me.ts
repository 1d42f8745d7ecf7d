import { BOSS, type Id } from '@contract'
import { storage } from '@/runtime/storage'

/** The signed-in user, as far as the phone knows him. */
export const me = () => storage.get('userInfo') || undefined

export const isMe = (id?: Id) => {
  const user = me()
  return !!user && String(id) === String(user.user_id ?? user.id)
}

/** Whether the app shows itself to a boss. Talks and orders have a role of their own. */
export const isBoss = () => storage.get('roleStatus') === BOSS
