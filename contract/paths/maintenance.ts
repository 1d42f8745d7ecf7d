import type { Id, Path } from '../answer'
import type { ServiceCity } from '../places'

export interface MaintenancePaths {
  /** A service item that a maintenance provider offers. */
  '/weixiu/detail': Path<{ wx_id: Id }, object>
  /** Where providers can offer their services. */
  '/weixiu/get_wx_city_json': Path<object, ServiceCity[]>
}
