import { Clipboard } from '@capacitor/clipboard'
import { toast } from '@/runtime/feedback'
import { openLink } from './device'
import { choose } from './stage'

/** Follows when the phone has no app for what was opened last. */
let otherwise = () => {}
addEventListener('unopened', () => otherwise())

/** Opens an address in the app that it is for. `instead` follows where the phone has none. */
export function openElsewhere(address: string, instead: () => void) {
  otherwise = instead
  openLink(address)
}

async function showNumber(number: string) {
  const copies = await choose<boolean>({
    title: '未能打开拨号盘',
    lines: [number],
    choices: [
      { text: '复制号码', outcome: true, main: true },
      { text: '关闭', outcome: false },
    ],
  })
  if (!copies) return
  await Clipboard.write({ string: number }).then(
    () => toast('已复制到剪贴板'),
    () => toast('复制失败，请重试'),
  )
}

/** The user may have paid for the number: a tablet without a dialer shows it. */
export const dial = (number: string) => openElsewhere(`tel:${number}`, () => showNumber(number))
