import { shallowRef, watch } from 'vue'

/** The word that a list is searched for: what is typed, and what was `searched` for last. */
export function useSearch(ask: () => unknown) {
  const keyword = shallowRef('')
  const searched = shallowRef('')
  function search() {
    searched.value = keyword.value.trim()
    return ask()
  }
  // An emptied field shows everything again.
  watch(keyword, (word) => !word && searched.value && search())
  return { keyword, searched, search }
}
