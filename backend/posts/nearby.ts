import { distance, type UserLatLng } from '@contract'
import { regions } from '../regions'
import type { CirclePost } from './records'

/** By their names in short and in full, such as 厦门 and 厦门市. */
const cities = new Map(
  regions
    .filter(({ level }) => level === 2)
    .flatMap((city) => [city.cityName, city.name].map((name) => [name, city])),
)
export const cityNamed = (name: string) => cities.get(name)

/** Kilometres within which something is as near as anything else. */
const around = 10

/** Of what is about as near the latest comes first, as it did before. Who hides his place is somewhere in his city. */
export function nearestFirst(posts: CirclePost[], here: UserLatLng | undefined) {
  if (!here) return posts
  const away = ({ place, city }: CirclePost) => {
    const centre = cityNamed(city)
    const there = place ?? (centre && { latitude: centre.lat, longitude: centre.lng })
    return there ? Math.floor(distance(here, there) / around) : Infinity
  }
  return posts
    .map((post) => ({ post, steps: away(post) }))
    .sort((one, other) => one.steps - other.steps)
    .map(({ post }) => post)
}
