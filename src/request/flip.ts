import type { Api } from '@contract'
import { newName } from '@/tool'
import { apiPost } from './api'

type FlipPath = { [P in keyof Api]: 'request_id' extends keyof Api[P]['body'] ? P : never }[keyof Api]

/** What was flipped without an answer, and how it stood then. */
const unanswered = new Map<string, { isOn: unknown; request_id: string }>()

/**
 * Turns something on or off by a path that flips it. `isOn` is how it stands on the page. Tapped again after a lost
 * answer it is the same request: the backend flips once, and its answer tells what holds.
 */
export async function flip<P extends FlipPath>(path: P, body: Api[P]['body'], isOn: unknown) {
  const subject = path + JSON.stringify(body)
  const last = unanswered.get(subject)
  const request = last && last.isOn === isOn ? last : { isOn, request_id: newName() }
  unanswered.set(subject, request)
  const answer = await apiPost(path, { ...body, request_id: request.request_id })
  unanswered.delete(subject)
  return answer
}
