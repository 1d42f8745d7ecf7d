import type { Api, FavouriteKind, FavouriteRows, ListType } from '@contract'
import type { Answers, Call } from '../answering'
import { findCircle } from '../circles/access'
import { memberRow } from '../circles/members'
import { circleRow } from '../circles/rows'
import { equipmentRow } from '../equipment/rows'
import { pageOf } from '../lists'
import { isReadable, postingRow } from '../jobs/postings'
import { seekerRow } from '../jobs/seekers'
import { dayName } from '../wording'
import { findProvider } from '../maintenance/providers'
import { providerRow } from '../maintenance/rows'
import { canOpen } from '../opportunities/access'
import { opportunityRow } from '../opportunities/rows'
import { findPost } from '../posts/posts'
import { savedPostRow } from '../posts/rows'
import { refuse } from '../refusal'
import { findUser, stillThere } from '../users'

/** The row of what a favourite points to, by its kind. Nothing once that is gone. */
const rows: { [Kind in FavouriteKind]: (call: Call, id: number) => FavouriteRows[Kind] | undefined } = {
  zp({ store, me }, id) {
    const posting = store.postings.get(id)
    return posting && isReadable(store, posting, me)
      ? { ...postingRow(store, posting, me), zp_id: posting.id }
      : undefined
  },
  qz({ store, me }, id) {
    const post = store.seekerPosts.get(id)
    return post && { ...seekerRow(store, post, me), job_id: post.id }
  },
  gyq({ store, me }, id) {
    const post = findPost(store, id)
    return post && savedPostRow(store, post, me)
  },
  sb({ store, position }, id) {
    const machine = stillThere(store, store.equipment.get(id))
    return machine && { ...equipmentRow(store, machine, position), d_id: machine.id }
  },
  wx({ store, me, position }, id) {
    const provider = findProvider(store, id)
    return provider && providerRow(store, provider, me, position)
  },
  sj({ store, me }, id) {
    const opportunity = store.opportunities.get(id)
    return opportunity && canOpen(store, me, opportunity)
      ? { ...opportunityRow(store, opportunity), z_id: id }
      : undefined
  },
  gy({ store, me }, id) {
    const member = findUser(store, id)
    return member && memberRow(store, member, me)
  },
  gyq_qz({ store, me }, id) {
    const circle = findCircle(store, id)
    return circle && circleRow(store, circle, me)
  },
}

const isKind = (type: unknown): type is FavouriteKind => typeof type === 'string' && Object.hasOwn(rows, type)

/** These stand under the day that they were saved. */
const underDays: FavouriteKind[] = ['zp', 'qz', 'gyq']

/** Providers who repair machines stand among their services. */
const kindOf = (type: ListType) => (type === 'wxh' ? 'wx' : type)

export const favourites = {
  '/my/my_collection': ({ type, page }, call) => {
    const { store, me } = call
    if (!isKind(type)) return refuse('请求内容有误，请重试')
    const saved = store.favourites
      .filter(({ userId, listType }) => userId === me.id && kindOf(listType) === type)
      .sort((one, other) => other.at - one.at)
      .flatMap(({ listId, at }) => {
        const row = rows[type](call, listId)
        if (!row) return []
        return underDays.includes(type) ? { ...row, collection_time_view: dayName(store.now(), at) } : row
      })
    return pageOf(saved, page)
  },
} satisfies Partial<Answers<Api>>
