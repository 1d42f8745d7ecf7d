import { expect, test } from 'vitest'
import { addMarks, readMarks, splitMarks } from './marks'

test.each([
  ['今晚浇板#夜里浇板##大干#，辛苦了', '今晚浇板，辛苦了', ['#夜里浇板#', '#大干#']],
  ['第# 一层 # 和 ## 半', '第# 一层 # 和 ## 半', []],
  [' #封顶# \n', '', ['#封顶#']],
  ['#封顶#又#封顶#', '又', ['#封顶#']],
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

test('a topic is added whole to a text that ends within another', () => {
  expect(readMarks(addMarks('今晚#大干', ['#封顶#']))).toEqual({ content: '今晚#大干', topics: ['#封顶#'] })
})
