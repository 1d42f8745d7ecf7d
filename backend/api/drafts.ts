import type { DraftRecord } from '@contract'
import type { DraftPaths } from '@contract/paths/drafts'
import type { Answers, Call } from '../answering'
import type { Draft } from '../drafts/records'
import { pageOf } from '../lists'
import { number, text } from '../read'
import { timeText } from '../wording'

function draftRow({ origin }: Call, { id, type, form, at }: Draft): DraftRecord {
  const common = { id, create_time: timeText(at) }
  if (type === 'gyqTw') return { ...common, type, data: { type: 2, title: form.title } }
  const imgs = form.pictures.map((path) => ({ showUrl: origin + path }))
  return { ...common, type, data: { type: 1, content: form.content, imgs } }
}

/** What a user began to write. Nobody else sees it. */
export const drafts: Answers<DraftPaths> = {
  '/dxbox/get_list': ({ type, page }, call) => {
    const wanted = text(type)
    const own = call.store.drafts.filter(
      (draft) => draft.userId === call.me.id && (!wanted || draft.type === wanted),
    )
    own.sort((one, other) => other.at - one.at || other.id - one.id)
    return pageOf(own, page).map((draft) => draftRow(call, draft))
  },
  '/dxbox/del_box': ({ box_id }, { store, me }) => {
    const id = number(box_id)
    if (store.drafts.get(id)?.userId === me.id) store.drafts.remove(id)
    return null
  },
}
