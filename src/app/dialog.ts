import { watch } from 'vue'
import { toAddress } from '@/runtime/address'
import { toast } from '@/runtime/feedback'
import { onUnload, usePage, type Page } from '@/runtime/page'
import { closeDialog, openPage, openPages, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    /** When the dialog of each throttle key was last let through. */
    localList: { key: string; dateTime: number }[]
  }
}

/** What follows an answer. It runs once the dialog has closed: it can open and close pages as usual. */
interface Answers {
  confirm?: () => unknown
  cancel?: () => unknown
  /** The user left the dialog without an answer. */
  leave?: () => unknown
}

export type DialogAnswer = keyof Answers
/** What a dialog ends with: an answer, or its user goes to buy rights. */
export type DialogEnd = DialogAnswer | 'rights'

interface DialogOptions extends Answers {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** Dialogs under the same key show at most once in `time` seconds. */
  key?: string
  time?: number
  /** Nobody needs the answer once the page that asks has closed: the question closes with it. */
  ofPage?: true
  /** Asks once more when the user is back from buying rights. Without it the same question returns. */
  again?: () => unknown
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

/** Who waits for the open dialogs, by the address of each one's page. */
const waiting = new Map<string, Partial<Record<DialogEnd, () => unknown>> & { asking?: Page }>()

/** The dialog is over. One that couldn't be opened counts as left. */
async function finish(address: string, answer: DialogEnd) {
  const answers = waiting.get(address)
  waiting.delete(address)
  try {
    await answers?.[answer]?.()
  } catch (failure) {
    console.error(failure)
  }
}

/** Leads to the rights that are sold. Back from there the user is asked anew: it may take something else by now. */
async function sellRights(again: () => unknown) {
  const asking = topPage()
  if (!asking || !(await openPage('/pagesUtils/waiguaUtils', { asked: 1 }))) return
  const stop = asking.hook('show', () => {
    stop()
    again()
  })
}

function createDialog<Options extends DialogOptions>(page: string): DialogService<Options> {
  const open = (type: 'alert' | 'confirm', content: string) => {
    const show = (options: DialogOptions = {}) => {
      const { confirm, cancel, leave, key, time, ofPage, again = () => show(options), ...texts } = options
      if (key && !throttle(key, time)) return false
      const values = { type, isMaskClose: 0, content, title: '提示', ...texts }
      const address = toAddress(page, values)
      const asking = ofPage && topPage()
      waiting.set(address, { confirm, cancel, leave, rights: () => sellRights(again), asking })
      void openPage(page, values).then((opened) => {
        // A toast would lie over its words.
        if (opened) toast('')
        else void finish(address, 'leave')
      })
      return true
    }
    return show
  }
  return { alert: open('alert', '这是一条提示'), confirm: open('confirm', '这是一条可选择的确认框') }
}

/** Most questions and notices. */
export const dialog = createDialog('/components/dialog/dialog')
/** Before a contact that costs points or a bought right. */
export const connectDialog = createDialog<RightsOptions>('/components/dialog/connectDialog')
/** Before something is deleted, ended or left. */
export const defaultDialog = createDialog<RightsOptions>('/components/dialog/defaultDialog')
/** Says what a permission is for before the phone asks. */
export const dialogPermission = createDialog<PermissionOptions>('/components/dialog/dialogPermission')

/** For the page of a dialog: gives the function that takes the answer and closes the page. */
export function useAnswer(close?: () => unknown) {
  const page = usePage()
  let given: DialogEnd = 'leave'
  onUnload(() => finish(page.address, given))
  const asking = waiting.get(page.address)?.asking
  if (asking)
    watch(
      () => openPages().includes(asking),
      () => closeDialog(page),
    )
  return (answer: DialogEnd) => {
    given = answer
    if (close) close()
    else void closeDialog(page)
  }
}
