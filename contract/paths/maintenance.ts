import type { Id, Path } from '../answer'
import type { MaintenanceProvider, MaintenanceServiceDetail } from '../maintenance'
import type { ServiceCity } from '../places'

export interface MaintenancePaths {
  /** A service item that a maintenance provider offers. */
  '/weixiu/detail': Path<{ wx_id: Id }, MaintenanceServiceDetail>
  /** A provider with everything that they offer. */
  '/weixiu/wx_des': Path<{ wx_id: Id }, MaintenanceProvider>
  /** Where providers can offer their services. */
  '/weixiu/get_wx_city_json': Path<object, ServiceCity[]>
}
