import { afterEach, expect, test, vi } from 'vitest'

/** What the phone was asked for, and the links that it was handed. */
const asked = vi.hoisted(() => [] as unknown[])
/** Stands for every plugin of the phone. */
const plugin = vi.hoisted(() => {
  window.Capacitor = { isNativePlatform: () => true }
  const answers: Record<string, unknown> = {
    checkPermissions: { display: 'prompt' },
    requestPermissions: { display: 'granted' },
    getAlbumsPath: { path: '/albums' },
    writeFile: { uri: 'file:///cv.pdf' },
    readdir: {
      files: [
        { name: 'photo.jpg', type: 'file' },
        { name: 'WebView', type: 'directory' },
      ],
    },
    scanBarcode: { ScanResult: 'type=work' },
    getPhoto: { webPath: 'data:image/jpeg;base64,AAAA' },
  }
  const act = (name: string) => async (options?: unknown) => {
    asked.push(name, options)
    return answers[name]
  }
  return new Proxy({} as Record<string, unknown>, { get: (_, name: string) => act(name) })
})

vi.mock('./device', async (load) => ({
  ...(await load<typeof import('./device')>()),
  openLink: (address: string) => void asked.push(address),
}))
vi.mock('@capacitor/core', async (load) => ({
  ...(await load<typeof import('@capacitor/core')>()),
  registerPlugin: () => plugin,
}))

vi.mock('@capacitor/app', () => ({ App: plugin }))
vi.mock('@capacitor/camera', () => ({ Camera: plugin, CameraResultType: {}, CameraSource: {} }))
vi.mock('@capacitor/clipboard', () => ({ Clipboard: plugin }))
vi.mock('@capacitor/file-viewer', () => ({ FileViewer: plugin }))
vi.mock('@capacitor/filesystem', () => ({ Filesystem: plugin, Directory: {} }))
vi.mock('@capacitor/local-notifications', () => ({ LocalNotifications: plugin }))
vi.mock('@capacitor/share', () => ({ Share: plugin }))
vi.mock('@capacitor-community/media', () => ({ Media: plugin }))
vi.mock('capacitor-native-settings', () => ({ NativeSettings: plugin, AndroidSettings: {}, IOSSettings: {} }))

/** A view over the pages: a stand-in, or a question of the app's own. */
const showScreen = vi.hoisted(() => vi.fn())
vi.mock('@/runtime/stack', () => ({ showScreen }))
afterEach(() => {
  asked.length = 0
  showScreen.mockReset()
})

const place = { name: '集美学村', address: '银江路', latitude: 24.5, longitude: 118.1 }
const card = { title: '招木工', picture: '', url: 'https://town/job', path: '/job' }
const pdf = new Blob(['%PDF'], { type: 'application/pdf' })

test.each<[name: string, use: () => Promise<unknown>, asked: unknown, answer?: unknown]>([
  ['calls', async () => (await import('./calls')).openDialer('13800000002'), 'tel:13800000002'],
  ['map', async () => (await import('./map')).openMap(place), expect.stringMatching(/^geo:24\.5,118\.1\?q=/)],
  [
    'update',
    async () => (await import('./update')).installUpdate({ path: 'https://town/app.apk', changelog: '' }),
    'https://town/app.apk',
  ],
  ['cache', async () => (await import('./cache')).clearCache(), { path: 'photo.jpg' }],
  [
    'a folder in it',
    async () => (await import('./cache')).clearCache(),
    { path: 'WebView', recursive: true },
  ],
  ['settings', async () => (await import('./system')).openSettings(), 'openAndroid'],
  ['leaving', async () => (await import('./system')).quitApp(), 'exitApp'],
  ['notifications', async () => (await import('./notifications')).notificationAccess(), 'checkPermissions'],
  [
    'asking for them',
    async () => (await import('./notifications')).requestNotifications(),
    'requestPermissions',
    'granted',
  ],
  ['their settings', async () => (await import('./notifications')).openNotificationSettings(), 'openAndroid'],
  ['scanner', async () => (await import('./scanning')).scanCode(), 'scanBarcode', 'type=work'],
  [
    'documents',
    async () => (await import('./documents')).saveDocument('../cv.pdf', pdf),
    expect.objectContaining({ path: '731_qk/download/.._cv.pdf', data: 'JVBERg==' }),
    'file:///cv.pdf',
  ],
  [
    'viewer',
    async () => (await import('./documents')).viewDocument(pdf, 'cv.pdf'),
    { path: 'file:///cv.pdf' },
  ],
  [
    'album',
    async () => (await import('./album')).saveVideo('https://town/site.mp4'),
    { path: 'https://town/site.mp4', albumIdentifier: '/albums/Zentrovi' },
    true,
  ],
  [
    'chat',
    async () => (await import('./wechat')).shareMiniProgram(card),
    expect.objectContaining({ text: '招木工', url: expect.stringMatching(/\/#\/job$/) }),
    'done',
  ],
  ['moments', async () => (await import('./wechat')).shareWebPage(card), 'share', 'done'],
  [
    'text',
    async () => (await import('./wechat')).shareText('来干活'),
    expect.objectContaining({ text: '来干活' }),
    true,
  ],
])('%s: the phone itself', async (_name, use, wanted, answer) => {
  expect(await use()).toEqual(answer)
  expect(asked).toContainEqual(wanted)
  expect(showScreen).not.toHaveBeenCalled()
})

test('a number that no dialer takes is shown, and can be copied', async () => {
  showScreen.mockResolvedValue(true)
  await (await import('./calls')).openDialer('13800000002')
  dispatchEvent(new Event('unopened'))
  // The sheet's code comes first.
  await expect.poll(() => asked, { timeout: 30_000 }).toContainEqual({ string: '13800000002' })
})

test('pictures come from the camera that the user chooses', async () => {
  showScreen.mockResolvedValue('camera')
  const [photo] = await (await import('./pictures')).choosePictures(6)
  expect(photo).toMatchObject({ type: 'image/jpeg', size: 3 })
})

const transfer = { mchId: '', appId: '', package: '' }

test.each<[name: string, use: () => Promise<unknown>]>([
  ['transfer', async () => (await import('./merchantTransfer')).requestMerchantTransfer(transfer)],
  ['Alipay', async () => (await import('./alipay')).authorizeAlipay()],
  ['carrier', async () => (await import('./oneClick')).verifyNumber()],
])('%s: a sentence, and nothing that pretends to be it', async (_name, use) => {
  await expect(use()).rejects.toMatchObject({ msg: expect.stringContaining('当前版本暂不支持') })
  expect(showScreen).not.toHaveBeenCalled()
})

test('who has no one-click sign-in gets the SMS code', async () => {
  expect(await (await import('./oneClick')).preLogin()).toBe(false)
})
