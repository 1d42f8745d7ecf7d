import { sexTexts } from '@contract'
import type { CirclePaths } from '@contract/paths/circles'
import { type Answers } from '../answering'
import { isMember } from '../circles/joining'
import { circleRow, membersOf, ordersOf } from '../circles/rows'
import { refuse } from '../refusal'
import { findFavourite } from '../contact/favourites'
import { readItem } from '../contact/items'
import { keywordFilter, pageOf } from '../lists'
import { isOnTab, isOpen, latestFirst, ownPostingRow } from '../jobs/postings'
import { publicProfile } from '../jobs/seekers'
import { workStateOf } from '../people'
import { flag } from '../wording'
import { isUnlocked, unlock } from '../contact/unlocks'
import { ratingOf } from '../ratings/summary'
import { nothing } from '../money'
import { number, text } from '../read'
import { findUser } from '../users'

export const circles: Answers<CirclePaths> = {
  '/gyq/my_create_gyq': ({ type, page, keyword }, { store, me }) => {
    const found = store.circles.filter(
      (circle) =>
        circle.ownerId === me.id &&
        (number(type) < 2 || circle.type === number(type)) &&
        circle.title.includes(text(keyword)),
    )
    return pageOf(found, page).map((circle) => circleRow(store, circle, me))
  },
  '/gyq/gyq_list': ({ keyword }, { store, caller }) => {
    if (!caller) return []
    const mentions = keywordFilter(keyword)
    return store.circles
      .filter(({ id, type, title }) => type === 2 && isMember(store, id, caller.id) && mentions(title))
      .map((circle) => circleRow(store, circle, caller))
  },
  '/gyq/gy_info': ({ gy_id }, { store, user }) => {
    const member = findUser(store, number(gy_id)) ?? refuse('该用户不存在')
    const { user_info, is_real } = publicProfile(store, member, user)
    return {
      ...user_info,
      user_id: member.id,
      real_name: member.realName || member.nickname,
      avatar: member.avatar,
      job_status: workStateOf(store, member),
      is_real,
      sex: sexTexts[member.sex],
      rate: Number(user_info.rate),
      order_num: ordersOf(store, member),
      is_collection: flag(findFavourite(store, user, 'gy', member.id)),
      is_show_mobile: flag(isUnlocked(store, user, member.id)),
      role_status: member.role,
    }
  },
  '/gyq/get_gy_mobile': ({ gy_id }, { store, me }) => {
    const member = readItem(store, 'gy', gy_id)
    unlock(store, me, member, 'call')
    return store.users.get(member.ownerId)!.mobile
  },
  '/gyq/personal_gyq_detail': ({ gyq_id }, { store }) => {
    const circle = store.circles.get(number(gyq_id)) ?? refuse('圈子不存在或已解散')
    return {
      id: circle.id,
      title: circle.title,
      desc: circle.desc,
      logo: circle.logo,
      is_fee: flag(circle.fee > nothing),
      member_num: membersOf(store, circle).length,
      order_success_num: circle.orders,
      rate_score: ratingOf(store, 'circle', circle.id),
    }
  },
  /** Only its poster and the circle's owner see a posting that isn't open. */
  '/gyq/my_release_list': ({ status_type, gyq_id, page }, { store, user }) => {
    const circle = store.circles.get(number(gyq_id))
    if (!circle) return []
    const found = store.postings.filter(
      (posting) =>
        posting.circleIds.includes(circle.id) &&
        isOnTab(posting, number(status_type)) &&
        (isOpen(posting) || user?.id === posting.userId || user?.id === circle.ownerId),
    )
    return pageOf(found.sort(latestFirst), page).map((posting) => ownPostingRow(store, posting, user))
  },
  '/chatgroup/group_works_info': ({ group_chat }, { store }) => {
    const circle = store.circles.get(number(group_chat)) ?? refuse('圈子不存在或已解散')
    const members = membersOf(store, circle)
    return {
      id: circle.id,
      name: circle.title,
      desc: circle.desc,
      logo: members.slice(0, 9).map(({ avatar }) => avatar),
      member_num: members.length,
      order_num: circle.orders,
      rate_score: ratingOf(store, 'circle', circle.id),
      zp_num: store.postings.filter((posting) => isOpen(posting) && posting.circleIds.includes(circle.id))
        .length,
      create_user_id: circle.ownerId,
    }
  },
}
