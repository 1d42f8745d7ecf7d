import { shallowRef } from 'vue'

/** Rows of a list that are picked, in the order of the taps. `keyOf` tells a row apart, also once it has loaded again. */
export function usePicked<Row>(keyOf: (row: Row) => unknown) {
  const picked = shallowRef<Row[]>([])
  const isPicked = (row: Row) => picked.value.some((other) => keyOf(other) === keyOf(row))

  /** Picks a row, or no longer. */
  function pick(row: Row) {
    picked.value = isPicked(row)
      ? picked.value.filter((other) => keyOf(other) !== keyOf(row))
      : [...picked.value, row]
  }
  return { picked, isPicked, pick }
}
