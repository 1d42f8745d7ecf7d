import type { Flag, Id } from './answer'
import type { JoinState } from './circles'
import type { Sex } from './seekers'
import type { Role } from './session'

/** What people are looked for by: empty texts filter nothing. */
export interface NearbyQuery {
  /** 2 the nearest first, else who was here last. */
  sorting: string
  /** 1 men, 2 women. */
  sex: string
  /** 1 bosses, 2 workers. */
  role: string
  /** 1 the worst rated first, 2 the best. It goes before `sorting`. */
  levelScoring: string
  keyword: string
  /** Kilometres. */
  range: string
}

/** The middle of the map. */
export interface MapCentre {
  longitude: Id
  latitude: Id
}

/** Somebody who lets himself be seen nearby. */
export interface NearbyPerson {
  id: number
  avatar: string
  /** A small cut of the avatar for maps. */
  mini_avatar?: string
  sex?: Sex
  real_name?: string
  role_status: Role
  is_real: Flag
  /** Empty while nobody has rated him. */
  score?: string
  is_online: Flag
  address?: string
  distance_views?: string
  latitude: number
  longitude: number
}

export interface NearbyPersonMapPoint {
  id: number
  latitude?: number
  longitude?: number
  /** For his marker. */
  circle_avatar?: string
}

export interface EquipmentMapPoint {
  id: number
  lat?: number
  lng?: number
  title: string
}

export interface MaintenanceMapPoint {
  id: number
  lat?: number
  lng?: number
  real_name: string
}

export interface CircleMapPoint extends EquipmentMapPoint {
  is_join: JoinState
}
