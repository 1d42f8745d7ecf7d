/*
 * Runs the app as it would run on a phone, apart from the backend that serves it. The first test
 * checks that signing in, pictures and chat work from there. The others replace the phone's
 * plugins with handlers that grant, refuse or never answer, and record what the app asks of them.
 * The Android test also ends the app in the middle of taking a picture, while the iPhone test
 * follows each refusal to what the app offers instead.
 */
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
    // The backend's address, read before the app is opened from elsewhere. Within this test it
    // hides the imported backend, so the store can't be reached by that name.
    const backend = new URL(page.url()).origin
    const missing = await openOwnApp(page)
    await shown(page, '同意并接受').tap()
    await shown(page, '暂不授权').tap()
    await open(page, '/utils/login/login')
    await signIn(page, '13800000002', '密码')
    const face = front(page).locator(`img[src^="${backend}/uploads/faces/"]`).first()
    // naturalWidth stays 0 until the picture has loaded, so an image with a wrong address fails
    // here although its element exists.
    await expect.poll(() => face.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)

    await open(page, '/pagesZ/zhaoPingXiangQin?id=6')
    await page.getByText('在线聊天').tap()
    await page.getByText('确定', { exact: true }).tap()
    await page.getByPlaceholder('新消息').locator('visible=true').fill('还招人吗？')
    await shown(page, '发送').tap()
    await page.getByText('未读').waitFor()
    // Checked last, so that whatever the list gathers while the pages are in use counts too.
    expect(missing).toEqual([])
  },
)

/** Stands for a file that the phone has made. */
const photo = `data:image/jpeg;base64,${Buffer.of(0xff, 0xd8, 0xff).toString('base64')}`
/**
 * Makes a handler that fails as a plugin would, with an error that carries the code. Calling the
 * result throws; without a code the property stays undefined.
 */
const refuse = (message: string, code?: string) => () => {
  throw Object.assign(new Error(message), { code })
}

test('an Android phone that shares only the rough place takes pictures and tells of news, also after it was ended', async () => {
  const page = await phone({ mobile: '13800000002' })
  const asked: Record<string, unknown[]> = {}
  // Makes a handler that records its options under a name and gives a fixed answer. Before the
  // first call there is no list under that name, which is why the checks poll.
  const note = (name: string, answer?: object) => (options: object) => {
    ;(asked[name] ??= []).push(options)
    return answer
  }
  const taken: object[] = []
  // getPhoto never settles, as when the system ends the app behind the camera. The picture arrives
  // by appRestoredResult instead, which has nothing to give until taken is filled.
  await openOnPhone(page, 'android', {
    'Geolocation.checkPermissions': () => ({ location: 'prompt-with-rationale', coarseLocation: 'granted' }),
    'Geolocation.getCurrentPosition': note('fix', { coords: { latitude: 24.4798, longitude: 118.0894 } }),
    'CapacitorBarcodeScanner.scanBarcode': refuse('Camera access wasn’t provided', 'OS-PLUG-BARC-0007'),
    'NativeSettings.openAndroid': note('settings'),
    'Camera.getPhoto': () => new Promise(() => {}),
    'App.addListener': ({ eventName }) => eventName === 'appRestoredResult' && taken[0],
    'LocalNotifications.checkPermissions': () => ({ display: 'granted' }),
    'LocalNotifications.schedule': note('news', { notifications: [] }),
  })
  // Only the rough place is granted, so the app mustn't ask for an exact one.
  await expect.poll(() => asked.fix).toEqual([expect.objectContaining({ enableHighAccuracy: false })])

  await open(page, '/gyq/qrcode/index?id=1')
  await button(page, '扫一扫').tap()
  await shown(page, '下一步').tap()
  await shown(page, '去设置').tap()
  await expect.poll(() => asked.settings).toEqual([{ option: 'application_details' }])

  await open(page, '/pagesUtils/yiJianFanKui')
  const description = () => front(page).getByPlaceholder('请描述您遇到的问题')
  await description().fill('地图上找不到我的工地')
  await button(page, '添加图片').tap()
  await shown(page, '拍照').tap()
  await leaveApp(page, true)
  // Filled between leaving and starting again: the next start is the one that must find the
  // picture.
  taken.push({ pluginId: 'Camera', methodName: 'getPhoto', success: true, data: { webPath: photo } })
  // Loading the address anew wipes what the page held in memory, so both the typed text and the
  // picture have to be brought back.
  await page.goto('https://localhost/')
  await expect.poll(() => description().inputValue()).toBe('地图上找不到我的工地')
  await front(page).locator('figure').waitFor()
  // Once it looks where it is, it has started whole.
  await expect.poll(() => asked.fix).toHaveLength(2)

  await leaveApp(page, true)
  // The follow is reported while the app is left, and so must reach the phone as a notification of
  // its own.
  notifyWhile(backend.store, true, worker, { kind: 'follow', fromId: boss })
  await expect
    .poll(() => asked.news)
    .toEqual([
      { notifications: [expect.objectContaining({ body: '你有新的通知', isExactNotification: false })] },
    ])
})

test('an iPhone explains what it asks for without a way around it, and leads to its settings after a refusal', async () => {
  const page = await phone({ fresh: true })
  // Shared by two handlers: asking for the position turns prompt into denied, so a later check of
  // the permission gives the same answer as the refusal.
  let location = 'prompt'
  const shared: object[] = []
  await openOnPhone(page, 'ios', {
    'Geolocation.checkPermissions': () => ({ location, coarseLocation: location }),
    'Geolocation.getCurrentPosition': () => {
      location = 'denied'
      return refuse('Location permission request was denied.', 'OS-PLUG-GLOC-0003')()
    },
    'Camera.pickImages': refuse('User denied access to photos'),
    'Filesystem.writeFile': () => ({ uri: 'file:///cv.pdf' }),
    'FileViewer.openDocumentFromLocalPath': refuse('Could not open the document.', 'OS-PLUG-FLVW-0008'),
    'Share.share': (message) => void shared.push(message),
  })
  await shown(page, '开启你的位置').waitFor()
  // The explanation has a single button, so the user can't turn it down before the system has put
  // its own question.
  expect(await page.getByRole('alertdialog').getByRole('button').allTextContents()).toEqual(['下一步'])
  await shown(page, '下一步').tap()
  await shown(page, '未授权位置权限，定位功能无法使用').waitFor()

  await open(page, '/utils/login/login')
  await signIn(page, '13800000001', '密码')
  // The token shows that signing in has finished. Opening the next page earlier could find nobody
  // signed in.
  await expect.poll(() => page.evaluate(() => !!localStorage.getItem('token'))).toBe(true)
  await open(page, '/pagesUtils/yiJianFanKui')
  await button(page, '添加图片').tap()
  await shown(page, '下一步').tap()
  await shown(page, '从相册选择').tap()
  await shown(page, '未授权相机或相册权限，无法选择图片').waitFor()
  // The sheet is still open after the refusal and has to be closed before the test goes on.
  await shown(page, '取消').tap()

  await open(page, '/pagesUtils/zaiXianJianLiDianZiBan?id=2')
  await button(page, '下载').tap()
  await shown(page, '打开文件').tap()
  await shown(page, '发送到其他应用').tap()
  await expect.poll(() => shared).toEqual([{ dialogTitle: '分享到', files: ['file:///cv.pdf'] }])
})
