import type { SettingName } from '@contract'
import { Table } from '../table'

/** What a user has switched. Its id is the user's. */
export interface Settings {
  id: number
  switched: Partial<Record<SettingName, boolean>>
}

export const accountTables = () => ({
  settings: new Table<Settings>(),
})
