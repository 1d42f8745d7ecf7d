import { isMobile } from '@contract'
import { dialog, type DialogAnswer, type PermissionItem } from './dialog'
import { explain } from './explain'
import { openDialer } from '@/phone/calls'
import { scanCode } from '@/phone/scanning'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'

declare global {
  /** True once the user was told what the phone will ask for, whatever the answer. */
  interface AppStorage {
    hasAgreedhandleUpImg: boolean
    hasAgreedCamera: boolean
    hasAgreedPhone: boolean
  }
}

/** What stops working when the user declines. */
const losses = {
  hasAgreedhandleUpImg: { permission: '相册', feature: '图片上传功能' },
  hasAgreedCamera: { permission: '相机', feature: '扫描功能' },
  hasAgreedPhone: { permission: '电话', feature: '拨打联系电话' },
}

type Flag = keyof typeof losses

/** Resolves when the user agrees. Asks once; from then on the phone's own question has to do. */
function explainOnce(flag: Flag, show: (answers: Record<DialogAnswer, () => void>) => void) {
  if (storage.get(flag)) return
  return new Promise<void>((resolve, reject) =>
    show({
      confirm() {
        storage.set(flag, true)
        resolve()
      },
      cancel() {
        const { permission, feature } = losses[flag]
        storage.set(flag, true)
        toast(`未授权${permission}权限，${feature}无法使用`, 2000)
        reject(new Error(`用户拒绝${permission}权限`))
      },
      leave: () => reject(new Error('用户未选择')),
    }),
  )
}

/** Runs a step of the phone. When the phone refuses it, the explanation comes again next time. */
async function tryOnPhone<Result>(flag: Flag, step: () => Promise<Result>) {
  try {
    return await step()
  } catch (failure) {
    if (String(failure).includes('permission denied')) storage.remove(flag)
    throw failure
  }
}

const cameraAndStorage: PermissionItem[] = [
  {
    img: '/static/img/generalPurpose/icon_permission_camera.png',
    title: '相机',
    content: [
      '1、获取拍照和录像权限，应用于个人相册、图片动态；',
      '2、扫描分享二维码；',
      '3、识别信息，快速跳转到对应页面；',
    ].join('\n'),
  },
  {
    img: '/static/img/generalPurpose/icon_permission_storage.png',
    title: '储存',
    content: '用于从手机相册选择图片，或保存上传后的图片',
  },
]

const cameraQuestion = {
  contentTips: '我们承诺仅在此功能中使用相机权限，不会在后台私自调用',
  contentList: JSON.stringify(cameraAndStorage),
  cancelText: '暂不使用',
  confirmText: '下一步',
}

/** Goes before every picture that is taken or chosen. Rejects when the user declines. */
export async function requestImagePermission() {
  await explainOnce('hasAgreedhandleUpImg', (answers) =>
    explain({
      title: '开启相机和媒体权限',
      content: '我们需要获取以下权限以完成图片拍摄和上传：',
      ...cameraQuestion,
      ...answers,
    }),
  )
}

/** What the app's own QR codes lead to, by their `type`. */
const shareTargets: Partial<Record<string, (id: string) => Promise<boolean>>> = {
  square: (id) => openPage('/gyq/index/index', { id }),
  work: (id) => openPage('/pagesZ/zhaoPingXiangQin', { id }),
  worker: (gy_id) => openPage('/gyq/detail/gyDynamicInfo', { gy_id }),
}

/** They show any address or words that they are given: no code of the app leads there. */
const closedToCodes = /^\/(components\/dialog|utils\/webview)/

async function followCode(text: string) {
  if (/https?:\/\/\S/.test(text)) {
    const target = await attempt(() => ask('/gyq/scan', { urlLink: text }))
    if (!target) return
    // Some codes name the page without its first stroke.
    const path = `/${target.path.replace(/^\//, '')}`
    if (closedToCodes.test(path)) return toast('无法识别该二维码')
    await openPage(`${path}?${target.query}`)
    return
  }
  const code = new URLSearchParams(text)
  const open = code.get('behavior') === 'share' && shareTargets[code.get('type') ?? '']
  if (!open) return toast('无法识别该二维码')
  showLoading('跳转中，请稍后')
  await open(code.get('shard') ?? '').finally(hideLoading)
}

/** Scans a QR code and opens what it stands for. */
export async function scanQrCode() {
  try {
    await explainOnce('hasAgreedCamera', (answers) =>
      explain({
        title: '开启相机权限',
        content: '我们需要使用您的相机权限来扫描二维码:',
        ...cameraQuestion,
        ...answers,
      }),
    )
    await followCode(await tryOnPhone('hasAgreedCamera', scanCode))
  } catch (failure) {
    console.error('扫码错误', failure)
  }
}

function refuseNumber(): never {
  toast('请输入正确的手机号')
  throw new Error('手机号格式错误')
}

/**
 * Opens the dialer with a number, which may be that of an office or of another country. Rejects when there is none, or
 * when the user declines.
 */
export async function dialNumber(number: string) {
  if (!number) refuseNumber()
  await explainOnce('hasAgreedPhone', (answers) =>
    dialog.confirm({
      title: '申请电话权限说明',
      content: [
        '我们需要使用您的电话权限来拨打联系电话。',
        `1. 拨打招聘方电话：${number}`,
        '2. 联系求职者',
        '3. 沟通工作详情',
        '',
        '我们承诺仅在此通话功能中使用电话权限，不会私自拨打电话或获取通话记录。',
      ].join('\n'),
      cancelText: '取消',
      confirmText: '同意并拨打',
      ...answers,
    }),
  )
  await tryOnPhone('hasAgreedPhone', () => openDialer(number))
}

/** The same for a number that has to be a mobile one. Rejects also when it isn't. */
export async function dialPhone(number: string) {
  if (!isMobile(number)) refuseNumber()
  await dialNumber(number)
}
