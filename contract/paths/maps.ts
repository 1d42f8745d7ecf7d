import type { Id, Path } from '../answer'
import type {
  CircleMapPoint,
  EquipmentMapPoint,
  MaintenanceMapPoint,
  MapCentre,
  NearbyPerson,
  NearbyPersonMapPoint,
  NearbyQuery,
} from '../maps'

/** What lies around the middle of a map. The markers are the nearest 200 at most. */
export interface MapPaths {
  /** Distances count from the user. */
  '/my/getConnectionsAddressList': Path<NearbyQuery & MapCentre & { page: number }, NearbyPerson[]>
  '/my/getConnectionsMapList': Path<NearbyQuery & MapCentre, NearbyPersonMapPoint[]>
  '/device/get_nearby_equipment_map': Path<MapCentre & { keyword: string; range: Id }, EquipmentMapPoint[]>
  '/weixiu/weixiu_nearby_map': Path<MapCentre & { keyword: string; range: Id }, MaintenanceMapPoint[]>
  /** `type`: 2 personal circles, 3 those of companies; both without it. */
  '/gyq/getConnectionsMapList': Path<
    MapCentre & { keyword: string; range: Id; ks_type: string; type?: Id },
    CircleMapPoint[]
  >
}
