/*
 * Reads and changes a user's switches; the row is created at the first change, and until a name is
 * switched its default holds.
 */
import type { SettingName } from '@contract'
import type { Store } from '../store'

/** At first everything is on but the silence. */
export const isOn = (store: Store, userId: number, name: SettingName) =>
  store.settings.get(userId)?.switched[name] ?? name !== 'do_not_disturb'

export function switchSetting(store: Store, userId: number, name: SettingName, on: boolean) {
  const settings = store.settings.get(userId) ?? store.settings.add({ id: userId, switched: {} })
  settings.switched[name] = on
}
