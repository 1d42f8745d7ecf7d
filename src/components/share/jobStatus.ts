/*
 * Gives each job status its Chinese label; `Record` makes a missing status a type error.
 */
import type { JobStatus } from '@contract'

export const workerStatusConfig: Record<JobStatus, string> = {
  1: '在职-暂不考虑',
  2: '在职-考虑机会',
  3: '在职-月内到岗',
  4: '离职-随时到岗',
}
