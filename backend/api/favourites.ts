/*
 * Answers the list of what the caller has saved, one kind at a time. The caller's stored
 * favourites of the requested kind are put newest first, and each id goes to the builder of that
 * kind in a table, which looks the thing up afresh and shapes its row. A builder that returns
 * nothing drops the entry from the answer but leaves the stored favourite alone. Paging comes
 * last, after the drops, so that they leave no gaps in a page.
 */
import type { Api, FavouriteKind, FavouriteRows, ListType } from '@contract'
import type { Answers, Call } from '../answering'
import { findCircle } from '../circles/access'
import { memberRow } from '../circles/members'
import { circleRow } from '../circles/rows'
import { equipmentRow } from '../equipment/rows'
import { pageOf } from '../lists'
import { isReadable, postingCard } from '../jobs/postings'
import { seekerRow } from '../jobs/seekers'
import { dayName } from '../wording'
import { findProvider, providerOfService } from '../maintenance/providers'
import { providerRow } from '../maintenance/rows'
import { canOpen } from '../opportunities/access'
import { opportunityRow } from '../opportunities/rows'
import { ownerOf, presence, shownName } from '../people'
import { pick } from '../pick'
import { findPost } from '../posts/posts'
import { savedPostRow } from '../posts/rows'
import { refuse } from '../refusal'
import { findUser, stillThere } from '../users'

/** The row of what a favourite points to, by its kind. Nothing once that is gone. */
const rows: { [Kind in FavouriteKind]: (call: Call, id: number) => FavouriteRows[Kind] | undefined } = {
  zp({ store, me }, id) {
    const posting = store.postings.get(id)
    // Being stored is not enough: a posting that the caller may not read is left out just like one
    // that is gone.
    return posting && isReadable(store, posting, me)
      ? { zp_id: id, ...postingCard(store, posting) }
      : undefined
  },
  qz({ store, me }, id) {
    const post = store.seekerPosts.get(id)
    if (!post) return
    const owner = ownerOf(store, post)
    // The full row is cut down to the fields of this list. The name and the off time are not taken
    // from it but worked out from the owner.
    const row = seekerRow(store, post, me)
    return {
      job_id: id,
      list_user_id: owner.id,
      ...pick(row, 'user_id', 'avatar', 'is_online', 'sex', 'age', 'ethnic', 'work', 'wages', 'wages_view'),
      ...pick(row, 'is_fee', 'job_tag', 'strengths', 'is_show_mobile'),
      real_name: shownName(owner),
      off_time: presence(store, owner).off_time,
    }
  },
  gyq({ store, me }, id) {
    const post = findPost(store, id)
    return post && savedPostRow(store, post, me)
  },
  sb({ store, position }, id) {
    const machine = stillThere(store, store.equipment.get(id))
    if (!machine) return
    const row = equipmentRow(machine, position)
    return {
      d_id: id,
      ...pick(row, 'imgs', 'province', 'city', 'distance_views', 'type', 'title', 'is_fee', 'tags'),
      ...pick(row, 'content', 'price'),
    }
  },
  wx({ store, me, position }, id) {
    // The id alone tells whether he was saved himself, or one of his services.
    const provider = findProvider(store, id) ?? providerOfService(store, id)
    if (!provider) return
    const row = providerRow(store, provider, me, position)
    return {
      ...pick(row, 'id', 'user_id', 'avatar', 'real_name', 'desc', 'position_name', 'distance_views'),
      ...pick(row, 'is_distance', 'is_online', 'is_online_view', 'order_quantity', 'rate'),
      ...pick(row, 'skill_level_name', 'is_show_mobile'),
    }
  },
  sj({ store, me }, id) {
    const opportunity = store.opportunities.get(id)
    if (!opportunity || !canOpen(store, me, opportunity)) return
    const row = opportunityRow(store, opportunity)
    return {
      z_id: id,
      ...pick(row, 'title', 'pre_selection_name', 'bo_name', 'project_type_name', 'city_name', 'content'),
      ...pick(row, 'users', 'is_online', 'company_name'),
    }
  },
  gy({ store, me }, id) {
    const member = findUser(store, id)
    return member && memberRow(store, member, me)
  },
  gyq_qz({ store, me }, id) {
    const circle = findCircle(store, id)
    if (!circle) return
    const row = circleRow(store, circle, me)
    return pick(row, 'id', 'logo', 'is_main', 'title', 'rate_score', 'order_num', 'desc', 'member_num')
  },
}

/**
 * Only the table's own keys count, so a type such as 'toString', which every plain object
 * inherits, is not taken for a kind.
 */
const isKind = (type: unknown): type is FavouriteKind => typeof type === 'string' && Object.hasOwn(rows, type)

/** These stand under the day that they were saved. */
const underDays: FavouriteKind[] = ['zp', 'qz', 'gyq']

/** Providers who repair machines stand among their services. */
const kindOf = (type: ListType) => (type === 'wxh' ? 'wx' : type)

export const favourites = {
  '/my/my_collection': ({ type, page }, call) => {
    const { store, me } = call
    if (!isKind(type)) return refuse('请求内容有误，请重试')
    // The stored type is mapped before it is compared, so what was saved as 'wxh' turns up under
    // 'wx'. A request for 'wxh' itself has been refused above, as the table has no such key.
    const saved = store.favourites
      .filter(({ userId, listType }) => userId === me.id && kindOf(listType) === type)
      .sort((one, other) => other.at - one.at)
      .flatMap(({ listId, at }) => {
        const row = rows[type](call, listId)
        // An empty array makes flatMap skip the entry, whereas undefined would stay in the list.
        if (!row) return []
        return underDays.includes(type) ? { ...row, collection_time_view: dayName(store.now(), at) } : row
      })
    return pageOf(saved, page)
  },
} satisfies Partial<Answers<Api>>
