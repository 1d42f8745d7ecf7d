/*
 * Finds the people around a point and shapes each for the app. findPeople filters the store's
 * users, then measures distance and score for those left, drops the ones out of range and sorts
 * the rest. It returns users, not rows; personRow works out score and distance again for the one
 * user it is given.
 */
import { BOSS, distance, distanceText, type NearbyPerson, type NearbyQuery, type UserLatLng } from '@contract'
import { isOn } from '../account/settings'
import type { Call, Unchecked } from '../answering'
import { keywordFilter } from '../lists'
import { presence, shownName } from '../people'
import { ratingOf } from '../ratings/summary'
import { number } from '../read'
import type { User } from '../records'
import { NEARBY } from '../regions'
import { geocode } from '../regions/landmarks'
import type { Store } from '../store'

/** What others think of him in his present role. */
const scoreOf = (store: Store, { id, role }: User) => ratingOf(store, role === BOSS ? 'qz' : 'zp', id)

/** Who lets himself be seen around a place, whether in a list or on a map. */
export function findPeople(query: Unchecked<NearbyQuery>, from: UserLatLng, { store, user: viewer }: Call) {
  const mentions = keywordFilter(query.keyword)
  // A sex or role of 0 leaves that filter out.
  const [sex, role, byScore] = [query.sex, query.role, query.levelScoring].map(number)
  // A range of 0 counts as not given and becomes NEARBY.
  const range = number(query.range) || NEARBY
  // A guest has no id to compare, so nobody is left out as the viewer himself.
  const isShown = (user: User) =>
    user.isLocated && !user.left && user.id !== viewer?.id && isOn(store, user.id, 'visible_nearby')
  const found = store.users
    .filter(
      (user) =>
        isShown(user) &&
        mentions(shownName(user)) &&
        (!sex || user.sex === sex) &&
        (!role || user.role === role),
    )
    .map((user) => ({ user, away: distance(from, user), score: scoreOf(store, user) }))
    .filter(({ away }) => away <= range)
  // Decides between people whom the score leaves level, or all of them when no score order is
  // asked for. With levelScoring 2, scores 4 and 5 give 5 - 4 = 1, so the 5 comes first.
  const byAway = number(query.sorting) === 2
  return found
    .sort(
      (one, other) =>
        (byScore === 1 ? one.score - other.score : byScore === 2 ? other.score - one.score : 0) ||
        (byAway ? one.away - other.away : other.user.seenAt - one.user.seenAt),
    )
    .map(({ user }) => user)
}

/**
 * A mini_avatar is left out altogether when there is none, and a score of 0 isn't sent as "0".
 */
export const personRow = (store: Store, user: User, from: UserLatLng): NearbyPerson => ({
  id: user.id,
  avatar: user.avatar,
  ...(user.miniAvatar && { mini_avatar: user.miniAvatar }),
  sex: user.sex,
  real_name: shownName(user),
  role_status: user.role,
  is_real: user.isReal,
  score: String(scoreOf(store, user) || ''),
  is_online: presence(store, user).is_online,
  address: geocode(user.latitude, user.longitude).formatted_addresses.recommend,
  distance_views: distanceText(from, user),
  latitude: user.latitude,
  longitude: user.longitude,
})
