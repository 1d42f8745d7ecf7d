/*
 * Lists and removes the drafts of the user who asks. Both handlers compare userId themselves,
 * since the store holds everybody's drafts together. draftRow turns a stored form into the shape
 * that its type calls for.
 */
import type { DraftRecord } from '@contract'
import type { DraftPaths } from '@contract/paths/drafts'
import type { Answers, Call } from '../answering'
import { linkedCircles } from '../circles/linking'
import type { Draft } from '../drafts/records'
import { pageOf } from '../lists'
import { validity } from '../opportunities/access'
import { echo } from '../opportunities/form'
import { number, text } from '../read'
import { flag, timeText } from '../wording'

function draftRow(call: Call, { id, at, ...draft }: Draft): DraftRecord {
  const common = { id, create_time: timeText(at) }
  // Checking the type narrows the form, so the fields read after this block belong to the two
  // circle kinds.
  if (draft.type === 'busOppor') {
    const circles = linkedCircles(call.store, draft.form.circleIds)
    // The fields after the spread win over those of the same name from echo.
    const data = {
      ...echo(call, draft.form),
      cg_id: id,
      expiration_flag: flag(validity(call.store, draft.form) === 0),
      is_link_gyq: flag(circles.length),
      gyq_info: circles,
    }
    return { ...common, type: 'busOppor', data }
  }
  const { title, content, pictures } = draft.form
  if (draft.type === 'gyqTw') return { ...common, type: 'gyqTw', data: { type: 2, title } }
  const imgs = pictures.map((path) => ({ showUrl: call.origin + path }))
  return { ...common, type: 'gyq', data: { type: 1, content, imgs } }
}

/** What a user began to write. Nobody else sees it. */
export const drafts: Answers<DraftPaths> = {
  '/dxbox/get_list': ({ type, page }, call) => {
    // An empty type means drafts of every kind.
    const wanted = text(type)
    const own = call.store.drafts.filter(
      (draft) => draft.userId === call.me.id && (!wanted || draft.type === wanted),
    )
    // Drafts saved at the same moment go by the higher id, which keeps pages steady.
    own.sort((one, other) => other.at - one.at || other.id - one.id)
    return pageOf(own, page).map((draft) => draftRow(call, draft))
  },
  '/dxbox/del_box': ({ box_id }, { store, me }) => {
    const id = number(box_id)
    // A draft that is gone or belongs to another is passed over without a refusal, so deleting
    // twice does no harm.
    if (store.drafts.get(id)?.userId === me.id) store.drafts.remove(id)
    return null
  },
}
