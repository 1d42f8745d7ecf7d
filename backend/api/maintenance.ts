/*
 * Answers requests to find people who repair machines and to read their services. A provider and a
 * service have separate ids, yet both arrive as wx_id: the detail of a single service looks up a
 * service, while the other handlers that take it look up a provider and refuse when there is none.
 */
import type { Api } from '@contract'
import type { Answers, Call } from '../answering'
import { originOf, pageOf } from '../lists'
import { findProviders } from '../maintenance/lists'
import { findProvider, offersOf, providerOfService } from '../maintenance/providers'
import { providerDetail, providerRow, serviceDetail, serviceRow, sharedProvider } from '../maintenance/rows'
import { number } from '../read'
import { refuse } from '../refusal'
import { serviceCities } from '../regions/serviceCities'

const providerOf = ({ store }: Call, id: unknown) =>
  findProvider(store, number(id)) ?? refuse('该维修师傅已下线')

/** People who repair machines, and what they offer. */
export const maintenance = {
  '/weixiu/get_list': (query, call) => {
    // The point given in the query is used where the caller's own position isn't known.
    const from = originOf({ userLatLng: query }, call)
    return pageOf(findProviders(query, call), query.page).map((provider) =>
      providerRow(call.store, provider, call.user, call.position ?? from),
    )
  },
  '/weixiu/detail_v2': ({ wx_id }, call) =>
    providerDetail(call.store, providerOf(call, wx_id), call.user, call.position),
  '/weixiu/detail_get_services_list': ({ wx_id, page }, call) => {
    const offers = offersOf(call.store, providerOf(call, wx_id))
    // The total counts all offers, not just those of this page.
    return {
      total: offers.length,
      list: pageOf(offers, page).map((service) => serviceRow(call.store, service)),
    }
  },
  '/weixiu/detail': ({ wx_id }, { store, user, position }) => {
    const service = store.services.get(number(wx_id))
    const provider = providerOfService(store, number(wx_id))
    // A closed service is readable for its provider alone. Without a provider and a signed-in user
    // both ids are undefined and compare equal, so the check for a provider in the return must
    // stay.
    const isReadable =
      service?.state === 'offered' || (service?.state === 'closed' && provider?.userId === user?.id)
    return provider && isReadable ? serviceDetail(store, service, user, position) : refuse('该服务已下架')
  },
  '/weixiu/wx_des': ({ wx_id }, call) => sharedProvider(call.store, providerOf(call, wx_id)),
  '/weixiu/get_wx_city_json': () => serviceCities,
} satisfies Partial<Answers<Api>>
