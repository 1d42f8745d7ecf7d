/*
 * Pins down what counts as a topic, and that splitting loses no character: the pieces joined again
 * give the text, blanks included. A title of 99 characters is one over the limit and stays plain
 * text.
 */
import { expect, test } from 'vitest'
import { addMarks, readMarks, splitMarks } from './marks'

test.each([
  ['今晚浇板#夜里浇板##大干#，辛苦了', '今晚浇板，辛苦了', ['#夜里浇板#', '#大干#']],
  ['第# 一层 # 和 ## 半', '第# 一层 # 和 ## 半', []],
  [' #封顶# \n', '', ['#封顶#']],
  ['#封顶#又#封顶#', '又', ['#封顶#']],
  ['3#楼和5#楼今天都封顶了#封顶#', '3#楼和5#楼今天都封顶了', ['#封顶#']],
  [`#${'长'.repeat(99)}#`, `#${'长'.repeat(99)}#`, []],
])('%j is sent as its words and its topics', (text, content, topics) => {
  expect(readMarks(text)).toEqual({ content, topics })
  expect(
    splitMarks(text)
      .map(({ piece }) => piece)
      .join(''),
  ).toBe(text)
})

test('a topic that stands in the text is not added again', () => {
  const text = addMarks('加油', ['#封顶#', '#大干#'])
  expect(addMarks(text, ['#封顶#'])).toBe(text)
  expect(readMarks(text)).toEqual({ content: '加油', topics: ['#封顶#', '#大干#'] })
})

// Joined without a blank, the first would be read as "#大干#" and the second would lose the opening
// "#" to "3#".
test.each(['今晚#大干', '浇到B3'])('a topic is added whole to %j', (text) => {
  expect(readMarks(addMarks(text, ['#封顶#']))).toEqual({ content: text, topics: ['#封顶#'] })
})
