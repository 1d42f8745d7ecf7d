/** Cuts a list into groups of `size`, for pagers that show one group a page. */
export function useListGroups<Item>(size: number, list: Item[] = []) {
  const getNestTime = () => Math.ceil(list.length / size)
  return {
    getNestTime,
    /** One entry for each group. */
    getOutCycles: () => Array<0>(getNestTime()).fill(0),
    getItemsByOutIndex: (group: number) => list.slice(group * size, (group + 1) * size),
  }
}
