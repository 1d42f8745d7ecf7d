/**
 * A topic within a text: its title between two "#", without a blank. After a letter or a digit a "#" begins none: "3#楼" is a
 * building. One that is too long is plain text, too.
 */
const mark = /([a-z\d]#|#[^\s#]{1,98}#)/i

/** The pieces of a text, each by itself: what stands between topics, and the topics. */
export const splitMarks = (text: string) =>
  text.split(mark).map((piece, place) => ({ piece, isTopic: place % 2 === 1 && piece.startsWith('#') }))

/** A text as it is sent: its words, and apart from them the topics, each once. */
export function readMarks(text: string) {
  const pieces = splitMarks(text)
  const pick = (wanted: boolean) =>
    pieces.filter(({ isTopic }) => isTopic === wanted).map(({ piece }) => piece)
  return { content: pick(false).join('').trim(), topics: [...new Set(pick(true))] }
}

export const toMark = (title: string) => `#${title.replace(/[\s#]+/g, '')}#`

/** Puts a topic after a text, and a blank before it where it would be read as something else. */
function addMark(text: string, next: string) {
  const { content, topics } = readMarks(text)
  if (topics.includes(next)) return text
  const isRead = readMarks(text + next).content === content
  return `${text}${isRead ? '' : ' '}${next} `
}

/** Puts topics after a text, unless they stand in it. */
export const addMarks = (text: string, marks: string[]) => marks.reduce(addMark, text)
