import type { Call } from '../answering'
import { number } from '../read'
import { refuse } from '../refusal'
import type { DraftContent } from './records'

interface Sent {
  /** The draft that a form began with. */
  cg_id?: unknown
}

export function ownDraft({ store, me }: Call, id: unknown) {
  const draft = store.drafts.get(number(id))
  return draft?.userId === me.id ? draft : undefined
}

/** The draft that a form goes on with. Another kind of form has taken its id by mistake, and must not take its place. */
function draftOf(call: Call, { cg_id }: Sent, type: DraftContent['type']) {
  const draft = ownDraft(call, cg_id)
  return !draft || draft.type === type ? draft : refuse('草稿箱里是另一种内容，请重新打开后再试')
}

/** Keeps what was written. */
export function keepDraft(call: Call, sent: Sent, content: DraftContent) {
  const { store, me } = call
  const draft = draftOf(call, sent, content.type)
  const kept = { ...content, userId: me.id, at: store.now() }
  if (draft) Object.assign(draft, kept)
  else store.drafts.add(kept)
}

/** What is published is no draft any more. */
export const dropDraft = (call: Call, sent: Sent, type: DraftContent['type']) =>
  call.store.drafts.remove(draftOf(call, sent, type)?.id ?? 0)
