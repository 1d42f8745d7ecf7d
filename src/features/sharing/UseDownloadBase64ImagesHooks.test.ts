/*
 * Plays through the answers a phone can give about its album, and checks both what the user is
 * told and whether a picture is saved.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { UseDownloadBase64ImagesHooks } from './UseDownloadBase64ImagesHooks'

/**
 * Hoisted because `vi.mock` runs before the imports. Both phone modules share this object, so a
 * row can still change `platform` after the import.
 */
const phone = vi.hoisted(() => ({
  platform: 'android',
  albumAccess: vi.fn(),
  requestAlbumAccess: vi.fn(),
  savePicture: vi.fn(),
  openAlbumSettings: vi.fn(),
}))
vi.mock('@/phone/album', () => phone)
vi.mock('@/phone/system', () => phone)

/**
 * Toasts and dialog titles land in one list, so their order is checked too.
 */
const said = vi.hoisted(() => [] as string[])
vi.mock('@/runtime/feedback', () => ({ toast: (text: string) => said.push(text) }))
vi.mock('@/app/dialog', () => ({ dialog: { confirm: ({ title }: { title: string }) => said.push(title) } }))

beforeEach(() => {
  // Emptied in place, as the mocks hold on to this very array.
  said.length = 0
  phone.savePicture.mockReset()
})

test.each([
  // An iPhone asks once, an Android phone until the user agrees.
  ['android', undefined, 'granted', ['图片保存成功']],
  ['android', 'denied', 'granted', ['图片保存成功']],
  ['android', 'denied', 'denied', ['相册访问权限']],
  ['ios', undefined, 'granted', ['开始下载', '图片保存成功']],
  ['ios', undefined, 'denied', ['授权失败,已拒绝']],
  ['ios', 'denied', 'granted', ['相册访问权限']],
  ['ios', 'restricted', 'granted', ['权限校验错误']],
  ['ios', 'granted', 'denied', ['图片保存成功']],
])('%s, before %s, when asked %s: %j', async (platform, before, asked, told) => {
  phone.platform = platform
  phone.albumAccess.mockReturnValue(before)
  phone.requestAlbumAccess.mockResolvedValue(asked)
  await UseDownloadBase64ImagesHooks().download('data:image/png;base64,')
  // In the last row asking would be refused, so a saved picture proves that nobody asked.
  expect(said).toEqual(told)
  expect(phone.savePicture).toHaveBeenCalledTimes(told.includes('图片保存成功') ? 1 : 0)
})
