import type { Id, Path } from '../answer'

export interface MaintenancePaths {
  /** A service item that a maintenance provider offers. */
  '/weixiu/detail': Path<{ wx_id: Id }, object>
}
