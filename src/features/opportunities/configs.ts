import { useLatest } from '@/hooks/useLatest'
import { askList } from '@/request/ask'

/** What opportunities are told apart by: 1 what is looked for, 2 what is built, 3 ranges of budgets. */
export const useConfig = (type: 1 | 2 | 3) => useLatest(() => askList('/bus_oppor/config', { type }))
