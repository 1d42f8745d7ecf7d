import type { Api } from '@contract'
import { newName } from '@/tool'
import { takeAgain } from './takeAgain'

type NamedPath = { [P in keyof Api]: 'request_id' extends keyof Api[P]['body'] ? P : never }[keyof Api]

/** What was sent without an answer, and how it stood then. */
const unanswered = new Map<string, { isOn: unknown; request_id: string }>()

/**
 * `takeAgain` for what must happen once. Sent or tapped again after a lost answer it is the same request: the backend acts
 * once, and its answer tells what holds. A path that turns something on and off is told apart by `isOn`, how it stands on the page.
 */
export async function takeOnce<P extends NamedPath>(path: P, body: Api[P]['body'], isOn?: unknown) {
  const subject = path + JSON.stringify(body)
  const last = unanswered.get(subject)
  const request = last && last.isOn === isOn ? last : { isOn, request_id: newName() }
  unanswered.set(subject, request)
  const answer = await takeAgain(path, { ...body, request_id: request.request_id })
  unanswered.delete(subject)
  return answer
}
