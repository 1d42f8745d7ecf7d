/** A topic within a text: its title between two "#", without a blank. */
const mark = /#[^\s#]+#/g

/** The pieces of a text, each by itself: what stands between topics, and the topics. */
export const splitMarks = (text: string) =>
  text.split(/(#[^\s#]+#)/).map((piece, place) => ({ piece, isTopic: place % 2 === 1 }))

/** A text as it is sent: its words, and apart from them the topics, each once. */
export const readMarks = (text: string) => ({
  content: text.replace(mark, '').trim(),
  topics: [...new Set(text.match(mark))],
})

export const toMark = (title: string) => `#${title.replace(/[\s#]+/g, '')}#`

/** Puts a topic after a text. A "#" that was left open there would swallow it without a blank. */
function addMark(text: string, next: string) {
  if (readMarks(text).topics.includes(next)) return text
  const isOpen = /#[^\s#]+$/.test(splitMarks(text).at(-1)!.piece)
  return `${text}${isOpen ? ' ' : ''}${next} `
}

/** Puts topics after a text, unless they stand in it. */
export const addMarks = (text: string, marks: string[]) => marks.reduce(addMark, text)
