import type { Call } from '../answering'
import { number, text } from '../read'
import { refuse } from '../refusal'
import type { DraftContent } from './records'

interface Named {
  /** The draft that a form began with. */
  cg_id?: unknown
  request_id?: unknown
}

export function ownDraft({ store, me }: Call, id: unknown) {
  const draft = store.drafts.get(number(id))
  return draft?.userId === me.id ? draft : undefined
}

/** Whether a record of the user's has come from this request. */
export function isSent({ me }: Call, { request_id }: Named) {
  const request = text(request_id, 100)
  return (record: { userId: number; request: string }) =>
    request !== '' && record.userId === me.id && record.request === request
}

/** The draft that a form goes on with. Another kind of form has taken its name by mistake, and must not take its place. */
function draftOf(call: Call, sent: Named, type: DraftContent['type']) {
  const draft = ownDraft(call, sent.cg_id) ?? call.store.drafts.find(isSent(call, sent))
  return !draft || draft.type === type ? draft : refuse('草稿箱里是另一种内容，请重新打开后再试')
}

/** Keeps what was written. Under its name it is one draft, however often it arrives: the last words count. */
export function keepDraft(call: Call, sent: Named, content: DraftContent) {
  const { store, me } = call
  const draft = draftOf(call, sent, content.type)
  const kept = { ...content, userId: me.id, request: text(sent.request_id, 100), at: store.now() }
  if (draft) Object.assign(draft, kept)
  else store.drafts.add(kept)
}

/** What is published is no draft any more. */
export const dropDraft = (call: Call, sent: Named, type: DraftContent['type']) =>
  call.store.drafts.remove(draftOf(call, sent, type)?.id ?? 0)
