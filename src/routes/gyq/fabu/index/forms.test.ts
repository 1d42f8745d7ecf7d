/*
 * Feeds picturesOf three shapes of draft: uploads joined by commas, uploads as an array, and an
 * `imgList` alone. Each must give full web addresses that storedPath turns back into the same two
 * paths, in order.
 */
import { expect, test } from 'vitest'
import { storedPath } from '@/app/globalData'
import { picturesOf } from './forms'

test.each([
  [
    {
      files_url: '/uploads/1.png,/uploads/2.png',
      imgList: ['file:///storage/1.jpg', 'file:///storage/2.jpg'],
    },
  ],
  [{ files_url: ['/uploads/1.png', 'https://app.cn/uploads/2.png'], imgList: [] }],
  [{ imgList: ['file:///storage/3.jpg', 'https://app.cn/uploads/1.png', 'https://app.cn/uploads/2.png'] }],
])('a draft brings the pictures that others can see: %o', (draft) => {
  const pictures = picturesOf(draft)
  expect(pictures.every((address) => address.startsWith('http'))).toBe(true)
  expect(pictures.map(storedPath)).toEqual(['/uploads/1.png', '/uploads/2.png'])
})
