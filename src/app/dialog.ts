import { emit, on } from '@/runtime/events'
import { goBack, openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

export type DialogAnswer = 'confirm' | 'cancel' | 'mask'

declare global {
  interface AppEvents {
    mela_common_dialog: DialogAnswer
    /** Empty when the user left the page without an answer. */
    permission_common_dialog: DialogAnswer | ''
  }
  interface AppStorage {
    /** When the dialog of each throttle key was last let through. */
    localList: { key: string; dateTime: number }[]
  }
}

interface DialogOptions {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** Runs once the dialog has closed: it can open and close pages as usual. */
  confirm?: () => unknown
  cancel?: () => unknown
  /** Dialogs under the same key show at most once in `time` seconds. */
  key?: string
  time?: number
}

interface RightsOptions extends DialogOptions {
  /** A second line under `content`. */
  contentTips?: string
  /** False hides the link that offers to buy rights. */
  isEquity?: boolean
}

interface PermissionOptions extends DialogOptions {
  contentTips?: string
  /** JSON text of a `PermissionItem[]`. */
  contentList?: string
}

export interface PermissionItem {
  /** Path of one of the app's pictures. */
  img: string
  title: string
  content: string
}

interface DialogService<Options> {
  /** One button. */
  alert: (options?: Options) => boolean
  /** Two buttons. False when its key kept the dialog from showing. */
  confirm: (options?: Options) => boolean
}

function throttle(key: string, seconds = 30) {
  const shown = storage.get('localList') || []
  const now = Date.now()
  if (shown.some((entry) => entry.key === key && now - entry.dateTime < seconds * 1000)) return false
  storage.set('localList', [...shown.filter((entry) => entry.key !== key), { key, dateTime: now }])
  return true
}

type AnswerEvent = 'mela_common_dialog' | 'permission_common_dialog'

/** Only the dialog opened last is waited for. */
const stopWaiting: { [Event in AnswerEvent]?: () => void } = {}

function createDialog<Options extends DialogOptions>(
  page: string,
  event: AnswerEvent,
): DialogService<Options> {
  const open =
    (type: 'alert' | 'confirm', content: string) =>
    ({ confirm, cancel, key, time, ...texts }: DialogOptions = {}) => {
      if (key && !throttle(key, time)) return false
      void openPage(page, { type, isMaskClose: 0, content, title: '提示', ...texts }).then((opened) => {
        if (!opened) return
        const answers = { confirm, cancel, mask: undefined }
        stopWaiting[event]?.()
        stopWaiting[event] = on(event, async (answer) => {
          try {
            if (answer) await answers[answer]?.()
          } catch (failure) {
            console.error(failure)
          }
        })
      })
      return true
    }
  return { alert: open('alert', '这是一条提示'), confirm: open('confirm', '这是一条可选择的确认框') }
}

/** Most questions and notices. */
export const dialog = createDialog('/components/dialog/dialog', 'mela_common_dialog')
/** Before a contact that costs points or a bought right. */
export const connectDialog = createDialog<RightsOptions>(
  '/components/dialog/connectDialog',
  'mela_common_dialog',
)
/** Before something is deleted or left. */
export const defaultDialog = createDialog<RightsOptions>(
  '/components/dialog/defaultDialog',
  'mela_common_dialog',
)
/** Says what a permission is for before the phone asks. */
export const dialogPermission = createDialog<PermissionOptions>(
  '/components/dialog/dialogPermission',
  'permission_common_dialog',
)

/** Closes the dialog that shows and hands its answer over. */
export async function answerDialog(answer: DialogAnswer) {
  await goBack()
  emit('mela_common_dialog', answer)
}
