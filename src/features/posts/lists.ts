import type { Flag } from '@contract'
import type { PagedListOf } from '@/hooks/usePagedList'
import { appVersion } from '@/phone/system'

/**
 * Other versions show people and circles without what they have published. No build has this one: that is given, and
 * nobody repairs or removes it.
 */
export const showsPublished = appVersion === '1.0.301'

interface Look {
  /** What a tap on the writer opens; without this it opens the post. */
  opens?: 'writer' | 'face'
  /** A tap on the place shows it on a map. */
  map?: true
  /**
   * `once`: whom the reader follows already, he only reads about here. `plainly`: nobody asks before somebody is followed no
   * longer.
   */
  follow?: true | 'once' | 'plainly'
  /** A tap on a picture shows it full screen. */
  preview?: true
  /** A post has a title, too. */
  titled?: true
  /** All pictures and three lines of the text show, the circle is a link, and the controls have words in place of figures. */
  roomy?: true
}

const looksOf = <Kind extends string>(looks: Record<Kind, Look>) => looks

/** What can be done on the cards of each list beside opening the post. */
export const looks = looksOf({
  square: { opens: 'writer', map: true, follow: true, preview: true },
  followed: { map: true, preview: true },
  recommended: { map: true, follow: true, preview: true, titled: true },
  topic: { opens: 'face', follow: true, preview: true },
  favourites: { follow: 'plainly' },
  circle: { follow: 'once' },
  person: {},
  hot: { roomy: true },
})

export type PostListKind = keyof typeof looks

/** Whoever is followed, or no longer, is so in all of his rows. */
export const markFollowed = <Row extends { user_id: number; is_sub: Flag }>(
  list: Pick<PagedListOf<Row>, 'change'>,
  user_id: number,
  is_sub: Flag,
) => list.change((row) => (row.user_id === user_id ? { ...row, is_sub } : row))
