/*
 * Adds two hand-written providers and their services to the store, nesting the services in the
 * provider so that the link between them needs no id in the data. The provider goes in first, and
 * the id the store gives it is then written into its services.
 */
import type { Provider, Service } from '../maintenance/records'
import { nothing, yuan } from '../money'
import { regionByCode } from '../regions'
import type { Store } from '../store'

/**
 * The id comes from the store and the city from seedMarket, so neither is written in the data.
 */
type Seed<Record> = Omit<Record, 'id' | 'cityId'>

const providers: (Seed<Provider> & {
  services: Omit<Service, 'id' | 'providerId'>[]
})[] = [
  {
    userId: 8,
    name: '水生机械维修',
    skill: '高级技师',
    days: '周一至周日',
    hours: ['08:00', '20:00'],
    wholeCity: true,
    orders: 126,
    services: [
      {
        name: '挖掘机上门检修',
        desc: '发动机无力、行走跑偏、液压漏油都能修，配件带到现场，当天修好当天开工。',
        workIds: [300110, 300111, 300220],
        price: yuan(260),
        invitations: 48,
      },
      {
        name: '塔吊、升降机年检保养',
        desc: '按安全规范逐项检查，出检查记录，发现隐患当场处理。',
        workIds: [300120, 300122],
        price: nothing,
        invitations: 17,
      },
    ],
  },
  {
    userId: 12,
    name: '',
    skill: '中级技师',
    days: '周一至周六',
    hours: ['09:00', '18:00'],
    wholeCity: false,
    orders: 9,
    services: [
      {
        name: '工地临电、配电箱维修',
        desc: '跳闸、缺相、漏电排查，持证电工上门。',
        workIds: [300210, 300211],
        price: yuan(120),
        invitations: 6,
      },
    ],
  },
]

/** Who repairs machines, and for how much. */
export function seedMarket(store: Store) {
  const cityId = regionByCode(350200)!.id
  // Takes the services out, so that they don't end up inside the provider's record.
  for (const { services, ...provider } of providers) {
    const { id } = store.providers.add({ ...provider, cityId })
    // An id alone tells a service from a provider.
    for (const service of services)
      store.services.add({ id: 1001 + store.services.all.length, ...service, providerId: id })
  }
}
