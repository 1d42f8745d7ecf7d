import type { SessionUser, UserLatLng } from '@contract'
import type { MyImChat } from '@/request/myImChat'
import { pictureBase } from '@/picture'
import { settings } from '@/settings'

declare global {
  interface AppStorage {
    token: string
    userInfo: SessionUser
    roleStatus: RoleStatus
    /** The accounts used on this device, each with its own token. */
    encryptedList: SessionUser[]
    /** Spares the stored session when the backend refuses the token. */
    is_auth: boolean
    userLatLng: UserLatLng
    /** The user's standing consent to position fixes. */
    hasAgreedLocation: boolean
  }
}

/** 1 boss or recruiter, 2 worker. */
export type RoleStatus = 1 | 2

export const globalData = {
  /** Put before picture paths that begin "/static/". */
  static_url: pictureBase,
  request_url: `${settings.host}/api`,
  webSocket_url: `${settings.host.replace(/^http/, 'ws')}/wss`,
  /** Put before the stored paths of uploaded files. */
  local_url: settings.host,
  map_webKey: settings.mapKey,
  /**
   * Whose session this is, or was. These two are no copies of the storage: that is empty once a session was refused, and
   * `checkRefusal`, `handleKickMessage` and `completeSignIn` still have to know whose it was.
   */
  token: '',
  userInfo: '' as SessionUser | '',
  userLatLng: {} as Partial<UserLatLng>,
  city: {} as { name?: string; code?: string },
  bottomSafetyInstance: 0,
  MyImChat: undefined as MyImChat | undefined,
}

/** The address of an uploaded file, given whole or as it is stored. */
export const wholeAddress = (address: string) => new URL(address, globalData.local_url).href

/** Forms send the stored path of an upload, not the address that shows it. */
export const storedPath = (address: string) => address.slice(Math.max(address.indexOf('/uploads/'), 0))
