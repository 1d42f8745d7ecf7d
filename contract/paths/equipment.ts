import type { Id, Path } from '../answer'
import type { EquipmentDetail } from '../equipment'

export interface EquipmentPaths {
  '/device/detail': Path<{ id: Id }, EquipmentDetail>
}
