import type { Flag, Id } from './answer'
import type { UserLatLng } from './session'

/** The place of work, as the phone's place chooser gives it too. */
export interface WorkAddress {
  name: string
  address: string
  latitude: number
  longitude: number
}

/** A place as forms send it and records carry it. */
export interface PlaceFields {
  position: string
  position_name: string
  lat: Id
  lng: Id
}

export const placeFields = ({ name, address, latitude, longitude }: WorkAddress) => ({
  position: address,
  position_name: name,
  lat: latitude,
  lng: longitude,
})

export const toPlace = ({ position, position_name, lat, lng }: PlaceFields): WorkAddress => ({
  name: position_name,
  address: position,
  latitude: Number(lat),
  longitude: Number(lng),
})

export interface UsedAddress extends WorkAddress {
  id?: number
  /** Set for the address of the latest posting. */
  lastSelect?: Flag
}

/** A province in the search filter. */
export interface Area {
  id: number
  name: string
}

/** A row of the city pickers, and their answer. */
export interface CityRecord {
  /** 0 the whole country, which has neither code nor letter. */
  id: number
  cityName: string
  pinyin: string
  code: number | ''
  first?: string
}

export interface ServiceDistrict {
  id: number
  name: string
  code: string
  firstP: string
}

/** A city of the service-area pickers. Its first district "全部" stands for the whole city. */
export interface ServiceCity extends ServiceDistrict {
  pinyin: string
  area: ServiceDistrict[]
}

export interface GeocodeResult {
  address: string
  formatted_addresses: { recommend: string }
  address_component: { province: string; city: string }
  ad_info: {
    /** The administrative division code of the city, as the city pickers hold it. */
    code: number
    location: { lat: number; lng: number }
  }
}

/** Filters by place, of every list. */
export interface PlaceFilter {
  /** A region with everything below it; 0 the whole country. */
  city_id?: Id
  /** Distances count from here; without it from the device's position. */
  userLatLng?: Partial<UserLatLng>
}

const EARTH = 6371

/** Kilometres between two points. */
export function distance(from: UserLatLng, to: UserLatLng) {
  const radians = (degrees: number) => (degrees * Math.PI) / 180
  const north = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2
  const east = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2
  const cosines = Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude))
  return 2 * EARTH * Math.asin(Math.sqrt(north + cosines * east))
}

/** "860m", "3.2km"; nothing while the first place is unknown. */
export function distanceText(from: UserLatLng | undefined, to: UserLatLng) {
  if (!from) return ''
  const kilometres = distance(from, to)
  const metres = Math.round(kilometres * 1000)
  return metres < 1000 ? `${metres}m` : `${kilometres.toFixed(1)}km`
}
