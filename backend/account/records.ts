import type { SettingName } from '@contract'

/** What a user has switched. Its id is the user's. */
export interface Settings {
  id: number
  switched: Partial<Record<SettingName, boolean>>
}
