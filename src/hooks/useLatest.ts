import { shallowReactive } from 'vue'
import { useFresh } from './useFresh'

/**
 * A part of what a page shows: the latest that the backend has told. `fetchData` gives nothing when it was refused.
 * Until something has come it isn't known, which is neither 0 nor empty.
 */
export function useLatest<Data>(fetchData: () => Promise<Data | undefined>) {
  let request = 0
  let shown = 0
  async function load() {
    const mine = ++request
    try {
      const data = await fetchData()
      // An older answer may come after a newer one.
      if (data == null || mine < shown) return
      shown = mine
      latest.data = data
    } finally {
      latest.failed = latest.data === undefined
    }
  }
  const latest = shallowReactive({
    data: undefined as Data | undefined,
    /** It isn't known, since the last try brought nothing: `LoadAgain` offers another. */
    failed: false,
    load: useFresh(load),
  })
  return latest
}
