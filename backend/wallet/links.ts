import type { RecordLink } from '@contract'
import type { EntrySubject, Purse } from '../payment/records'
import { shownName } from '../people'
import type { User } from '../records'
import type { Store } from '../store'
import { workName } from '../jobs/workTypes'

interface Place {
  title: string
  /** The page that shows the record by its id. */
  page: string
  /** Whom it belongs to. */
  personId?: number
}

type Finder = (store: Store, id: number, viewer: User) => Place | undefined

/** A boss reads his own posting as its owner: the page for workers would ask him to change sides. */
const posting: Finder = (store, id, viewer) => {
  const found = store.postings.get(id)
  if (!found) return
  const page = found.circleId ? '/pagesMyCircle/circleZhaoPingXiangQin' : '/pagesZ/zhaoPingXiangQin'
  return {
    title: workName(store, found.workId),
    page: found.userId === viewer.id ? '/pagesM/myzpxq' : page,
    personId: found.userId,
  }
}

const page =
  (page: string, title: string): Finder =>
  () => ({ page, title })

/** The record behind an entry, by its type. */
const finders: Record<EntrySubject['type'], Finder> = {
  zp: posting,
  gyq_zp: posting,
  qz(store, id) {
    const post = store.seekerPosts.get(id)
    const page = '/pagesQ/quZhiRenXiangQing'
    return post && { title: workName(store, post.workId), page, personId: post.userId }
  },
  gyq_qz(store, id) {
    const circle = store.circles.get(id)
    return circle && { title: circle.title, page: '/gyq/detail/gyqInfo', personId: circle.ownerId }
  },
  sj(store, id) {
    const opportunity = store.opportunities.get(id)
    const page = '/pagesB/businessDetail'
    return opportunity && { title: opportunity.title, page, personId: opportunity.userId }
  },
  gy: (_store, id) => ({ title: '查看工友', page: '/gyq/detail/gyInfo', personId: id }),
  gyq: page('/gyq/detail/index', '查看动态'),
  sb: page('/pagesEquipment/equipmentDetails', '查看设备'),
  wx: page('/pagesMaintenance/weixiuServeDetails', '查看维修服务'),
  wxh: page('/pagesMaintenance/details', '查看维修师傅'),
  order: (store, id, viewer) => {
    const about = posting(store, store.orders.get(id)?.postingId ?? 0, viewer)
    return about && { ...about, page: '/pagesCommon/orderOngoing' }
  },
  repair: page('/pagesMaintenance/wxOrderDetails', '查看维修订单'),
  tender: (store, id) => ({
    title: store.tenders.get(id)?.title ?? '查看公告',
    page: '/pagesInformation/zhaoCaiDetails',
  }),
  right: (store, id) => ({
    title: store.rights.get(id)?.title ?? '我的权益',
    page: '/pagesUtils/waiguaUtils',
  }),
  person: (_store, id) => ({ title: '', page: '', personId: id }),
  withdrawal: page('/pagesIntegral/yuETiXianDetails', '提现详情'),
  commission: page('/pagesDistribution/incomeDetails', '收益详情'),
}

/** The app shows orders to workers, from the balance log only: anybody else reads the posting that the order is for. */
function readable(store: Store, viewer: User, about: EntrySubject, purse: Purse): EntrySubject {
  const order = about.type === 'order' && store.orders.get(about.id)
  return order && (order.bossId === viewer.id || purse === 'points')
    ? { type: 'zp', id: order.postingId }
    : about
}

/** The kinds of links. Of these the points log shows all but orders, and the person's name with `met`. */
const kinds = { order: 1, right: 4, met: 34, item: 40 }

/** Where an entry leads, and whom it has to do with. */
export function linkOf(store: Store, viewer: User, purse: Purse, cause?: EntrySubject) {
  const about = cause && readable(store, viewer, cause, purse)
  const place = about && finders[about.type](store, about.id, viewer)
  const person = place?.personId === viewer.id ? undefined : store.users.get(place?.personId ?? 0)
  const link: RecordLink = {
    association_view: place?.title ?? '',
    page_home: place?.page ?? '',
    list_type:
      about?.type === 'order' || about?.type === 'right' ? kinds[about.type] : kinds[person ? 'met' : 'item'],
    list_id: about?.id ?? '',
    order_people_id: about?.type === 'order' ? about.id : '',
  }
  return { link, person: person ? shownName(person) : '' }
}
