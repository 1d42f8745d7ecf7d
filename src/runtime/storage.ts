declare global {
  /** What the device keeps under each key. Declared (in a `declare global` block) beside the code that writes it. */
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface AppStorage {}
}

/** The device's key-value storage. A missing key reads as the empty text. */
export const storage = {
  get<Key extends keyof AppStorage>(key: Key): AppStorage[Key] | '' {
    const text = localStorage.getItem(key)
    if (text === null) return ''
    try {
      return JSON.parse(text) as AppStorage[Key]
    } catch {
      return text as AppStorage[Key]
    }
  },
  set<Key extends keyof AppStorage>(key: Key, value: AppStorage[Key] | '') {
    localStorage.setItem(key, JSON.stringify(value))
  },
  remove(key: keyof AppStorage) {
    localStorage.removeItem(key)
  },
}
