import { expect, test } from 'vitest'
import { openOwnApp } from './bridge'
import { front, open, phone, shown, signIn } from './phone'

test(
  'an app that comes from the phone itself signs in, shows faces and chats',
  { timeout: 300_000 },
  async () => {
    const page = await phone()
    const backend = new URL(page.url()).origin
    const missing = await openOwnApp(page)
    await shown(page, '同意并接受').tap()
    await shown(page, '暂不授权').tap()
    await open(page, '/utils/login/login')
    await signIn(page, '13800000002', '密码')
    const face = front(page).locator(`img[src^="${backend}/uploads/faces/"]`).first()
    await expect.poll(() => face.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)

    await open(page, '/pagesZ/zhaoPingXiangQin?id=6')
    await page.getByText('在线聊天').tap()
    await page.getByText('确定', { exact: true }).tap()
    await page.getByPlaceholder('新消息').locator('visible=true').fill('还招人吗？')
    await shown(page, '发送').tap()
    await page.getByText('未读').waitFor()
    expect(missing).toEqual([])
  },
)
