import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    /** Who invited whoever registers next on this device. */
    inviteID: number
  }
}

/** What a registration tells of the user's inviter. */
export const invited = () => ({ inviteID: storage.get('inviteID') || undefined })
