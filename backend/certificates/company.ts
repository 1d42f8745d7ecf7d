import type { ReviewState } from '@contract'

/** The enterprise's state page counts on its own: 1 under review, 2 passed, 3 refused. */
export const companyPageState: Record<ReviewState, ReviewState> = { 0: 0, 1: 2, 2: 1, 3: 3 }
