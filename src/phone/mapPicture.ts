import type { UserLatLng } from '@contract'
import { picture } from '@/picture'
import { settings } from '@/settings'

export const MAP_ZOOM = 12

/** The address of a street map around a place, which gets a marker unless told otherwise. */
export function mapPicture({ latitude, longitude }: UserLatLng, width: number, height = 130, marked = true) {
  const place = `${latitude},${longitude}`
  const query = {
    center: place,
    zoom: MAP_ZOOM,
    size: `${Math.floor(width)}*${Math.floor(height)}`,
    scale: 2,
    maptype: 'roadmap',
    ...(marked && { markers: `size:large|icon:${picture('/static/img/zp/icon_map_position.png')}|${place}` }),
    key: settings.mapKey,
  }
  const values = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
  return `${settings.mapHost}/ws/staticmap/v2/?${values.join('&')}`
}
