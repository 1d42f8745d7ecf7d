import type { Api, ApiAnswer, Flag } from '@contract'
import { takeAgain } from '@/request/takeAgain'
import { usePage } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'
import { refreshPosts } from './refresh'

type Path = '/gyq/up_workers' | '/gyq/like_comment' | '/home/update_sub_user'

/**
 * Turns a like or a follow on or off. Its path only turns it over, and what the page shows may be old: what the user wants
 * is the opposite of what he sees, if need be by turning it over once more. `read` finds in an answer how it stands.
 */
export function useToggle() {
  const page = usePage()
  /** Nobody knows whether the last tap has changed something: lists are read anew as soon as they can be. */
  let isUnknown = false
  onSecondChance(() => {
    if (isUnknown) refreshPosts()
    isUnknown = false
  })
  return async function toggle<P extends Path>(
    path: P,
    body: Api[P]['body'],
    isOn: Flag,
    read: (answer: ApiAnswer<Api[P]['data']>) => Flag,
  ) {
    isUnknown = true
    // After a lost answer it is sent again, and may have been turned over twice by then.
    let answer = await takeAgain(path, body)
    if (answer && read(answer) === isOn) answer = await takeAgain(path, body)
    isUnknown = false
    if (answer) refreshPosts(page)
    return answer
  }
}
