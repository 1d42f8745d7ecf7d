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

/** Puts topics after a text, unless they stand in it. */
export const addMarks = (text: string, marks: string[]) =>
  marks.reduce((before, next) => (before.includes(next) ? before : `${before}${next} `), text)
