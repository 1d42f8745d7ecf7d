/** Cuts a list into groups of `size`, for pagers that show one group a page. */
export function useListGroups<Item>(size: number, list: Item[] = []) {
  const getNestTime = () => Math.ceil(list.length / size)
  return {
    getNestTime,
    getItemsByOutIndex: (group: number) => list.slice(group * size, (group + 1) * size),
  }
}
