import { skillGrades } from '@contract'
import type { User } from '../records'
import type { Store } from '../store'
import { stillThere } from '../users'
import type { HomePage, Provider, Service } from './records'

const newestFirst = (one: Service, other: Service) => other.releasedAt - one.releasedAt || other.id - one.id

/** What a provider has published, the latest first. */
export const servicesOf = (store: Store, provider: Provider | undefined, ...states: Service['state'][]) =>
  store.services
    .filter(({ providerId, state }) => providerId === provider?.id && states.includes(state))
    .sort(newestFirst)

export const offersOf = (store: Store, provider: Provider) => servicesOf(store, provider, 'offered')

export const findProvider = (store: Store, id: number) => stillThere(store, store.providers.get(id))

/** Whose a service is. */
export const providerOfService = (store: Store, id: number) =>
  findProvider(store, store.services.get(id)?.providerId ?? 0)

export const providerOf = (store: Store, user: User) =>
  store.providers.find(({ userId }) => userId === user.id)

/** A user becomes a provider with what he tells or publishes first. */
export const beginProvider = (store: Store, user: User) =>
  providerOf(store, user) ?? store.providers.add({ userId: user.id, name: '' })

/** What he tells of himself, or else with his latest service. */
export const factsOf = (store: Store, provider: Provider): Omit<HomePage, 'fillsIn'> =>
  provider.homePage ?? offersOf(store, provider)[0] ?? servicesOf(store, provider, 'closed', 'deleted')[0]!

const passedCertificates = (store: Store, userId: number) =>
  store.certificates.filter((certificate) => certificate.userId === userId && certificate.state === 1)

/** The highest grade that he has proved; empty without any. */
export function skillOf(store: Store, { userId }: Provider) {
  const [highest] = passedCertificates(store, userId).sort((one, other) => other.grade - one.grade)
  return highest ? skillGrades[highest.grade] : ''
}

/** The machines that a user may offer to repair. */
export const provenWorks = (store: Store, user: User) =>
  passedCertificates(store, user.id).flatMap(({ workIds }) => workIds)
