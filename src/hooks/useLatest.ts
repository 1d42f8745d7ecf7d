import { shallowReactive } from 'vue'
import { useFresh } from './useFresh'

/**
 * A part of what a page shows: the latest that the backend has told. `fetchData` gives nothing when it was refused.
 * Until something has come it isn't known, which is neither 0 nor empty.
 */
export function useLatest<Data>(fetchData: () => Promise<Data | undefined>) {
  async function load() {
    try {
      latest.data = (await fetchData()) ?? latest.data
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
