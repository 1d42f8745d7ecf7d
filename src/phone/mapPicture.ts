import type { NearbyPerson, UserLatLng } from '@contract'
import { noFace, picture } from '@/picture'
import { settings } from '@/settings'

export const MAP_ZOOM = 12

const encode = (query: Record<string, string | number>) =>
  Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')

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
  return `${settings.mapHost}/ws/staticmap/v2/?${encode(query)}`
}

/** With more the address gets too long for the service. */
const mostFaces = 50

/** The address of a street map with the faces of people around a place. The first of them stands in its middle. */
export function peoplePicture(people: NearbyPerson[], around: UserLatLng, width: number) {
  const mark = (image: string, { latitude, longitude }: UserLatLng) =>
    `-1,${image},0:${longitude},${latitude}`
  const placed = people.filter(({ latitude, longitude }) => latitude && longitude)
  const middle = placed[0] ?? around
  const faces = placed.slice(0, mostFaces).map((person) => mark(person.mini_avatar?.trim() || noFace, person))
  const query = {
    location: `${middle.longitude},${middle.latitude}`,
    zoom: 14,
    scale: 2,
    size: `${Math.floor(width)}*150`,
    markers: faces.join('|') || mark(picture('/static/img/zp/icon_map_position.png'), around),
    key: settings.peopleMapKey,
  }
  return `${settings.peopleMapHost}/v3/staticmap?${encode(query)}`
}
