import type { MaintenancePaths } from '@contract/paths/maintenance'
import { refuse, type Answers } from '../answering'
import { serviceCities } from '../regions/serviceCities'

export const maintenance: Answers<MaintenancePaths> = {
  '/weixiu/detail': () => refuse('该服务已下架'),
  '/weixiu/get_wx_city_json': () => serviceCities,
}
