import type { Api } from '@contract'
import { newName } from '@/tool'
import { takeAgain } from './takeAgain'

type NamedPath = { [P in keyof Api]: 'request_id' extends keyof Api[P]['body'] ? P : never }[keyof Api]

/** What was sent without an answer, and under which name. */
const unanswered = new Map<string, string>()

/**
 * `takeAgain` for what must happen once, on the paths that promise it. Sent or tapped again after a lost answer it is the
 * same request: the backend acts once, and its answer tells what holds.
 */
export async function takeOnce<P extends NamedPath>(path: P, body: Api[P]['body']) {
  const subject = path + JSON.stringify(body)
  const request_id = unanswered.get(subject) ?? newName()
  unanswered.set(subject, request_id)
  const answer = await takeAgain(path, { ...body, request_id })
  unanswered.delete(subject)
  return answer
}
