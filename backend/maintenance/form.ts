/*
 * Reads what a provider submits for a service or his home page into the stored shape, and turns
 * stored records back into form fields. A failed check ends the reading through refuse, so a
 * caller gets a complete value or none. The id, provider, state and release time of a service are
 * left for the caller to set.
 */
import {
  placeFields,
  type MaintenanceServiceBody,
  type MaintenanceServicePrefill,
  type ProviderHomePageForm,
} from '@contract'
import type { Unchecked } from '../answering'
import { readPlace } from '../jobs/form'
import { workName } from '../jobs/workTypes'
import { inYuan, nothing, readYuan } from '../money'
import { filled, idList, number, text } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import { region } from '../regions'
import type { Store } from '../store'
import { uploadPath } from '../uploads'
import { flag } from '../wording'
import { provenWorks } from './providers'
import type { HomePage, Service, Terms } from './records'
import { readTerms, termsForm } from './terms'

const mostWorks = 10

/** What was offered before stays so; anything new must be proved. */
function readWorks(store: Store, user: User, value: unknown, earlier: number[]) {
  const workIds = idList(value)
  // While a service is edited, its earlier works stay allowed even if no passed certificate covers
  // them now. A new service comes with an empty earlier list.
  const allowed = [...earlier, ...provenWorks(store, user)]
  if (!workIds.length) refuse('请选择设备类型')
  if (workIds.length > mostWorks) refuse(`最多可选择${mostWorks}个`)
  if (!workIds.every((id) => allowed.includes(id))) refuse('所选设备类型还未通过技能认证')
  return workIds
}

/** Somebody who comes to a city without saying from where. */
function placeIn({ cityId, districtIds }: Terms) {
  // The first chosen district gives the position; the city does so only when no district is
  // chosen. The region must exist, since its fields are read at once.
  const { name, lat, lng } = region(districtIds[0] ?? cityId)!
  return { name, address: name, latitude: lat, longitude: lng }
}

type Form = Omit<Service, 'id' | 'providerId' | 'state' | 'releasedAt'>

export function readService(
  store: Store,
  user: User,
  body: Unchecked<MaintenanceServiceBody>,
  earlier?: Service,
): Form {
  const terms = readTerms(body)
  // The paths arrive as one string joined by commas. Splitting an empty string leaves one empty
  // piece, which filter(Boolean) drops, so that the check below sees no pictures.
  const pictures = text(body.imgs, 10_000).split(',').filter(Boolean).map(uploadPath)
  if (!pictures.length) refuse('请上传服务图片')
  return {
    ...terms,
    name: filled(body.name, 100, '请输入服务标题'),
    desc: filled(body.desc, 2000, '请输入维修业务介绍'),
    pictures,
    workIds: readWorks(store, user, body.work_id, earlier?.workIds ?? []),
    price: number(body.amount_unit) === 2 ? nothing : readYuan(body.amount),
    // A phone without a position sends none.
    place: number(body.lat) ? readPlace(body, '请选择地址').place : placeIn(terms),
  }
}

/**
 * Mirrors readService: lists are joined by commas again, and a price of nothing goes out as unit
 * 2, for which readService ignores the amount.
 */
export const prefill = (store: Store, service: Service): MaintenanceServicePrefill => ({
  ...termsForm(service),
  id: service.id,
  name: service.name,
  desc: service.desc,
  imgs: service.pictures.join(),
  work_id: service.workIds.join(),
  work_name: service.workIds.map((id) => workName(store, id)).join(),
  amount_unit: service.price > nothing ? 1 : 2,
  amount: inYuan(service.price),
})

export const readHomePage = (body: Unchecked<ProviderHomePageForm>): HomePage => ({
  ...readTerms(body),
  desc: filled(body.desc, 200, '请填写专业擅长'),
  place: readPlace(body, '请选择您所在位置').place,
  fillsIn: number(body.automatic_setup) === 1,
})

export const homePageForm = ({ desc, place, fillsIn, ...terms }: HomePage) => ({
  ...termsForm(terms),
  service_area_type: terms.districtIds.length ? ('1' as const) : ('2' as const),
  desc,
  ...placeFields(place),
  automatic_setup: flag(fillsIn),
})
