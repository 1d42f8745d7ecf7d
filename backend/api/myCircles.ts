/*
 * Lets a user create, edit, count and dissolve his own circles and list those that he has joined.
 * Creating one checks the founder, stores the circle and then makes him a member. The count takes
 * type 1 for created circles and anything else for joined ones, using the same finders as the two
 * lists so that numbers and lists agree.
 */
import type { CirclePaths } from '@contract/paths/circles'
import { Reply, type Answers } from '../answering'
import { checkCompany, checkPerson } from '../certificates/checks'
import { dissolve } from '../circles/dissolving'
import { circleForm, readChanges, readCircle } from '../circles/form'
import { ownCircle } from '../circles/access'
import { join } from '../circles/joining'
import { createdCircles, findCircles } from '../circles/lists'
import { myRow } from '../circles/myRows'
import { pageOf } from '../lists'
import { choice, number } from '../read'
import { refuse } from '../refusal'
import { flag } from '../wording'

/** Who may create a circle of each kind. */
const checkFounder = { 2: checkPerson, 3: checkCompany }

/** The user's own circles, and those that he is in. */
export const myCircles = {
  '/gyq/my_create_gyq': (query, call) =>
    pageOf(createdCircles(query, call), query.page).map((circle) => myRow(call.store, circle, call.me)),
  '/gyq/joined_gyq': (query, call) =>
    pageOf(findCircles({ ...query, ks_type: 'jr' }, call), query.page).map((circle) =>
      myRow(call.store, circle, call.me),
    ),
  '/gyq/getMyNum': ({ type, gy_type }, call) => ({
    num: (number(type) === 1
      ? createdCircles({ type: gy_type }, call)
      : findCircles({ type: gy_type, ks_type: 'jr' }, call)
    ).length,
  }),

  '/gyq/create_check_auth': (_body, { me }) => ({ is_real: me.isReal, is_company: flag(me.company === 1) }),
  '/gyq/create_gyq'(body, call) {
    const { store, me } = call
    const type = choice(body.type, [2, 3])
    // The check has to pass before anything is stored: type 2 needs a person's check, type 3 a
    // company's.
    checkFounder[type](me)
    const circle = { ...readCircle(body, type), ownerId: me.id, dissolved: false, messages: [] }
    // The owner isn't a member by ownership alone. Joining him needs the id that add gives, so the
    // circle is stored first.
    join(store, store.circles.add(circle).id, me.id)
    return new Reply(200, null, '创建成功')
  },
  '/gyq/get_gyq_info_id': ({ gyq_id }, { store, me }) => circleForm(ownCircle(store, me, number(gyq_id))),
  '/gyq/edit_gyq'({ gyq_id, ...changes }, { store, me }) {
    const circle = ownCircle(store, me, number(gyq_id))
    // The stored circle itself is changed. All changes are read before the first is assigned, so
    // one that throws leaves the circle as it was.
    Object.assign(circle, readChanges(changes, circle))
    return new Reply(200, null, '圈子修改成功')
  },
  '/gyq/del_gyq'({ gyq_id }, { store, me }) {
    const circle = store.circles.get(number(gyq_id))
    // A circle that doesn't exist has no owner to match, so it gets the same refusal as somebody
    // else's.
    if (circle?.ownerId !== me.id) return refuse('只有圈主可以操作')
    dissolve(store, circle)
    return new Reply(200, null, '圈子已解散')
  },
} satisfies Partial<Answers<CirclePaths>>
