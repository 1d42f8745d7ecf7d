/*
 * Picks a user's notices by kind for the lists that show them, counts the unread ones among them,
 * and describes the person behind a notice.
 */
import type { Call } from '../answering'
import { ago } from '../wording'
import type { Notice, NoticeContent } from './records'

export type Kind = NoticeContent['kind']
/**
 * Narrows the content to the given kinds, so that a list can read their fields without checking
 * again.
 */
export type NoticeOf<K extends Kind> = Notice & { content: Extract<NoticeContent, { kind: K }> }

/** The user's own notices of some kinds, the latest first. */
export const own = <const K extends Kind>({ store, me }: Call, kinds: readonly K[]) =>
  store.notices
    .filter(({ userId, content }) => userId === me.id && (kinds as readonly Kind[]).includes(content.kind))
    .sort((a, b) => b.at - a.at || b.id - a.id) as NoticeOf<K>[]

/**
 * Without any kinds the count is 0.
 */
export const unread = (call: Call, ...kinds: Kind[]) => own(call, kinds).filter(({ read }) => !read).length

/** Who did it, and when. */
export function actor({ store }: Call, userId: number, at: number) {
  // The user must still be in the store, or this throws.
  const { avatar, realName, nickname } = store.users.get(userId)!
  return { avatar, real_name: realName, nickname, create_time: ago(store.now(), at) }
}
