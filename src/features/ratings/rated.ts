import { shallowRef } from 'vue'
import { personFacts, type Id, type RatingKind } from '@contract'
import { askRecord } from '@/request/ask'
import { onSecondChance } from '@/runtime/secondChance'
import { openPage } from '@/runtime/stack'
import { asList } from '@/tool'

/** Who or what is rated, as the card above a rating shows it. */
export interface Rated {
  picture: string
  name: string
  verified?: boolean
  facts: string[]
  tags?: string[]
  price?: string
  /** The average so far. */
  rate?: number
  text?: string
}

/** The order or the row of a list that a page was opened with. */
export interface RatedOrder {
  order_people_id?: Id
  /** The rated service's name. */
  name?: string
  /** The service's id in an order. */
  id?: Id
  /** The service's id in a rating. */
  wx_id?: Id
  /** What the row of a rating tells. */
  rate_score?: Id
  rate?: Id
  comments?: string
  imgs?: string[]
}

interface RatedKind {
  load: (id: Id) => Promise<Rated | undefined>
  /** What a tap on the card opens. */
  open: (id: Id) => unknown
}

async function person(type: 1 | 2, user_id: Id): Promise<Rated | undefined> {
  const found = await askRecord('/my/raterInformation', { type, user_id })
  if (!found) return
  const { avatar, nickname, is_real, strengths } = found
  return {
    picture: avatar,
    name: nickname,
    verified: is_real === 1,
    facts: personFacts(found),
    text: type === 1 ? `【个人优势】${strengths || '暂未设置'}` : undefined,
  }
}

export const ratedKinds: Record<RatingKind, RatedKind> = {
  zp: {
    load: (id) => person(1, id),
    open: (id) => openPage('/pagesUtils/zaiXianJianLiDianZiBan', { id }),
  },
  qz: {
    load: (id) => person(2, id),
    open: (id) => openPage('/pagesZ/faBuRenXiangQing', { id }),
  },
  circle: {
    async load(gyq_id) {
      const found = await askRecord('/gyq/personal_gyq_detail', { gyq_id })
      return (
        found && {
          picture: found.logo,
          name: found.title,
          facts: [`成功单量 ${found.order_success_num}`, `成员 ${found.member_num}人`],
          text: found.desc,
        }
      )
    },
    open: (id) => openPage('/gyq/index/index', { id }),
  },
  wx: {
    async load(wx_id) {
      const found = await askRecord('/weixiu/detail_v2', { wx_id })
      return (
        found && {
          picture: found.user_info.avatar,
          name: found.name || found.real_name,
          verified: found.is_real === 1,
          rate: found.rate,
          facts: [`接单 ${found.order_quantity}次`],
          text: found.desc,
        }
      )
    },
    open: (id) => openPage('/pagesMaintenance/details', { id }),
  },
  sb: {
    async load(id) {
      const found = await askRecord('/device/detail', { id })
      return (
        found && {
          picture: asList(found.imgs)[0] ?? '',
          name: found.title,
          facts: [found.nickname, found.is_fee === 1 ? '有介绍费' : ''].filter(Boolean),
          tags: found.tags,
          price: found.price_view,
        }
      )
    },
    open: (id) => openPage('/pagesEquipment/equipmentDetails', { id }),
  },
}

/** Who or what is rated. A rating can be written and read without that. */
export function useRated(kind: RatingKind, id: Id | undefined) {
  const rated = shallowRef<Rated>()
  const load = async () => {
    if (id && !rated.value) rated.value = await ratedKinds[kind].load(id).catch(() => undefined)
  }
  void load()
  onSecondChance(load)
  return rated
}
