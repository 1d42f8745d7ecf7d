import { expect, test } from 'vitest'
import { notifyWhile } from '../../backend/notices/notify'
import { boss, worker } from '../../backend/testing'
import { leaveApp, openOnPhone, openOwnApp } from './bridge'
import { backend, button, front, open, phone, shown, signIn } from './phone'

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

/** Stands for a file that the phone has made. */
const photo = `data:image/jpeg;base64,${Buffer.of(0xff, 0xd8, 0xff).toString('base64')}`
const refuse = (message: string, code?: string) => () => {
  throw Object.assign(new Error(message), { code })
}

test('an Android phone that shares only the rough place takes pictures and tells of news, also after it was ended', async () => {
  const page = await phone({ mobile: '13800000002' })
  const asked: Record<string, unknown[]> = {}
  const note = (name: string, answer?: object) => (options: object) => {
    ;(asked[name] ??= []).push(options)
    return answer
  }
  let taken: object | undefined
  await openOnPhone(page, 'android', {
    'Geolocation.checkPermissions': () => ({ location: 'prompt-with-rationale', coarseLocation: 'granted' }),
    'Geolocation.getCurrentPosition': note('fix', { coords: { latitude: 24.4798, longitude: 118.0894 } }),
    'CapacitorBarcodeScanner.scanBarcode': refuse('Camera access wasn’t provided', 'OS-PLUG-BARC-0007'),
    'NativeSettings.openAndroid': note('settings'),
    'Camera.getPhoto': () => new Promise(() => {}),
    'App.addListener': ({ eventName }) => eventName === 'appRestoredResult' && taken,
    'LocalNotifications.checkPermissions': () => ({ display: 'granted' }),
    'LocalNotifications.schedule': note('news', { notifications: [] }),
  })
  await expect.poll(() => asked.fix).toEqual([expect.objectContaining({ enableHighAccuracy: false })])

  await open(page, '/gyq/qrcode/index?id=1')
  await button(page, '扫一扫').tap()
  await shown(page, '下一步').tap()
  await shown(page, '去设置').tap()
  await expect.poll(() => asked.settings).toEqual([{ option: 'application_details' }])

  await open(page, '/pagesUtils/yiJianFanKui')
  const description = () => front(page).getByPlaceholder('请描述你遇到的问题')
  await description().fill('地图上找不到我的工地')
  await button(page, '添加图片').tap()
  await shown(page, '拍照').tap()
  await leaveApp(page, true)
  taken = { pluginId: 'Camera', methodName: 'getPhoto', success: true, data: { webPath: photo } }
  await page.goto('https://localhost/')
  await expect.poll(() => description().inputValue()).toBe('地图上找不到我的工地')
  await front(page).locator('figure').waitFor()

  await leaveApp(page, true)
  notifyWhile(backend.store, true, worker, { kind: 'follow', fromId: boss })
  await expect
    .poll(() => asked.news)
    .toEqual([{ notifications: [expect.objectContaining({ body: '你有新的通知' })] }])
})
