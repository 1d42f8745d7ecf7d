import type { MaintenanceServiceItem, ServiceTerms } from '@contract'
import type { MaintenancePaths } from '@contract/paths/maintenance'
import { type Answers } from '../answering'
import { refuse } from '../refusal'
import { ownerOf } from '../people'
import { yearsSince } from '../wording'
import { findProvider } from '../maintenance/rows'
import { ratingOf } from '../ratings/summary'
import { inYuan, nothing } from '../money'
import { number } from '../read'
import type { Provider, Service } from '../maintenance/records'
import { region } from '../regions'
import { serviceCities } from '../regions/serviceCities'
import type { Store } from '../store'
import { workName } from '../jobs/workTypes'

const terms = ({ days, hours, cityId, wholeCity, skill }: Provider): ServiceTerms => ({
  business_date: days,
  business_start_time: hours[0],
  business_end_time: hours[1],
  service_area_type: wholeCity ? 1 : 2,
  service_city_name: region(cityId)?.cityName ?? '',
  skill_level_name: skill,
})

const serviceItem = (store: Store, { id, name, workIds, price }: Service): MaintenanceServiceItem => ({
  id,
  name,
  work_name: workIds.map((work) => workName(store, work)),
  amount_unit: price > nothing ? 1 : 2,
  amount: inYuan(price),
})

export const maintenance: Answers<MaintenancePaths> = {
  '/weixiu/detail': ({ wx_id }, { store }) => {
    const service = store.services.get(number(wx_id)) ?? refuse('该服务已下架')
    return {
      ...serviceItem(store, service),
      ...terms(store.providers.get(service.providerId)!),
      desc: service.desc,
      invitation_quantity: service.invitations,
    }
  },
  '/weixiu/wx_des': ({ wx_id }, { store }) => {
    const provider = findProvider(store, number(wx_id)) ?? refuse('该维修师傅已下线')
    const { id, realName, avatar, sex, birthday, ethnic } = ownerOf(store, provider)
    return {
      ...terms(provider),
      id: provider.id,
      user_info: {
        user_id: id,
        name: provider.name,
        real_name: realName,
        avatar,
        sex,
        age: yearsSince(store.now(), birthday),
        ethnic,
      },
      rate: String(ratingOf(store, 'wx', provider.id) || ''),
      order_quantity: provider.orders,
      list: store.services
        .filter(({ providerId }) => providerId === provider.id)
        .map((service) => serviceItem(store, service)),
    }
  },
  '/weixiu/get_wx_city_json': () => serviceCities,
}
