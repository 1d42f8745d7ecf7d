import type { MaintenancePaths } from '@contract/paths/maintenance'
import { refuse, type Answers } from '../answering'

export const maintenance: Answers<MaintenancePaths> = {
  '/weixiu/detail': () => refuse('该服务已下架'),
}
