/*
 * Lets a user describe himself as a maintenance provider and manage the services he offers. A user
 * becomes a provider when he first saves a home page or adds a service, through beginProvider. A
 * service moves between offered and closed in release, and ends as deleted, a state that
 * ownService treats like a service that does not exist. Whatever puts a service on offer asks for
 * the deposit first, before anything is stored.
 */
import type { Api } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { pageOf } from '../lists'
import { expectDeposit } from '../maintenance/deposit'
import { homePageForm, prefill, readHomePage, readService } from '../maintenance/form'
import { beginProvider, providerOf, servicesOf } from '../maintenance/providers'
import type { Service } from '../maintenance/records'
import { serviceRow } from '../maintenance/rows'
import { idList, number } from '../read'
import { refuse } from '../refusal'

/** A service may be changed by its provider only. */
function ownService({ store, me }: Call, id: unknown) {
  // Unknown, deleted and foreign services get the same refusal. For a user who is no provider, the
  // id to compare with is undefined.
  const service = store.services.get(number(id))
  const isOwn = service !== undefined && service.providerId === providerOf(store, me)?.id
  return isOwn && service.state !== 'deleted' ? service : refuse('服务不存在或已删除')
}

/** Puts a service on offer, before the others, or takes it off. */
function release(call: Call, service: Service, isOffered: boolean) {
  // Compared before the state changes, so that editing a service already on offer keeps its time,
  // and only a fresh release renews it.
  if (isOffered && service.state !== 'offered') service.releasedAt = call.store.now()
  service.state = isOffered ? 'offered' : 'closed'
}

/**
 * Any other type falls back to both states where the list is made; deleted services appear in
 * neither case.
 */
const listed: Record<number, Service['state'][]> = { 1: ['offered'], 2: ['closed'] }

/** What a provider tells of himself and offers. */
export const ownServices = {
  '/weixiu/get_home_page_info': (_body, { store, me }) => {
    const homePage = providerOf(store, me)?.homePage
    return homePage ? homePageForm(homePage) : null
  },
  '/weixiu/operation_home_page_info': (body, { store, me }) => {
    // Read before beginProvider, so a form that fails to read makes nobody a provider.
    const homePage = readHomePage(body)
    beginProvider(store, me).homePage = homePage
    return null
  },

  '/weixiu/add': (body, call) => {
    const { store, me } = call
    const isOffered = number(body.release_type) !== 2
    // A draft, release_type 2, needs no deposit.
    if (isOffered) expectDeposit(store, me)
    const form = readService(store, me, body)
    // The id is 1001 for the first service and 1004 when three are stored. That stays unique as
    // long as services are marked deleted and not removed, since the count must not shrink.
    const service = store.services.add({
      ...form,
      // An id alone tells a service from a provider.
      id: 1001 + store.services.all.length,
      providerId: beginProvider(store, me).id,
      state: 'closed',
      releasedAt: store.now(),
    })
    release(call, service, isOffered)
    return new Reply(200, null, isOffered ? '发布成功' : '已存为草稿')
  },
  '/weixiu/edit': (body, call) => {
    const { store, me } = call
    const service = ownService(call, body.id)
    const isOffered = number(body.release_type) !== 2
    if (isOffered) expectDeposit(store, me)
    // Comes after the deposit check, so a refusal there leaves the service as it was.
    Object.assign(service, readService(store, me, body, service))
    release(call, service, isOffered)
    return new Reply(200, null, isOffered ? '修改成功' : '已存为草稿')
  },
  '/weixiu/echo_back': ({ id }, call) => prefill(call.store, ownService(call, id)),

  '/weixiu/my_release_list': ({ page, ptype }, { store, me }) => {
    const own = servicesOf(store, providerOf(store, me), ...(listed[number(ptype)] ?? ['offered', 'closed']))
    return { total: own.length, list: pageOf(own, page).map((service) => serviceRow(store, service)) }
  },
  '/weixiu/edit_release_status': ({ id, is_release }, call) => {
    const service = ownService(call, id)
    // Here only 1 offers and anything else closes, whereas adding and editing offer unless told 2.
    const isOffered = number(is_release) === 1
    if (isOffered) expectDeposit(call.store, call.me)
    release(call, service, isOffered)
    return null
  },
  /** Those that are gone already stay so: the answer may have got lost. */
  '/weixiu/delete': ({ ids }, { store, me }) => {
    const provider = providerOf(store, me)
    for (const service of idList(ids).map((id) => store.services.get(id)))
      if (service && service.providerId === provider?.id) service.state = 'deleted'
    return null
  },
} satisfies Partial<Answers<Api>>
