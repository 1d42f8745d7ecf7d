import { asList } from '@/tool'

/** A list that a page's opener wrote into its address. What can't be read is empty. */
export function handedList<Row>(text = '[]') {
  try {
    return asList(JSON.parse(text) as Row[])
  } catch {
    return []
  }
}
