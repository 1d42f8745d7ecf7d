/*
 * Runs describeFile over plain paths, bare names and content addresses, with or without a display
 * name.
 */
import { expect, test } from 'vitest'
import { describeFile } from './fileName'

const documents = 'content://com.android.providers/document/'

// `msf%3A1000042` decodes to `msf:1000042`, loses `:1000042` and gains `.pdf`. A bare number
// leaves just `.pdf`, which counts as a name without an ending.
test.each([
  ['/storage/%E6%8B%9B%E6%A0%87%20%E6%96%87%E4%BB%B6.docx', undefined, '招标 文件', 'word'],
  ['图纸.v2.PDF', undefined, '图纸.v2', 'pdf'],
  ['C:\\photos\\100%.jpeg', undefined, '100%', 'unknown'],
  ['/storage/.pdf', undefined, '.pdf', 'unknown'],
  [`${documents}17`, () => '清单.PDF', '清单', 'pdf'],
  [`${documents}17`, () => '', '未知文件', 'unknown'],
  [`${documents}msf%3A1000042`, undefined, 'msf', 'pdf'],
  [`${documents}1000042`, undefined, '.pdf', 'unknown'],
  [`${documents}%E6`, undefined, '未知文件', 'unknown'],
])('%s is called as its reader expects', (path, displayName, name, type) => {
  expect(describeFile(path, displayName)).toEqual({ name, type })
})
