import { loadCode } from '@/runtime/load'
import { onPhone } from './device'
import { askOutcome } from './stage'

/** Opens the dialer with the number filled in. The user places the call. */
export async function openDialer(number: string) {
  if (onPhone) return (await loadCode(() => import('./otherApps'))).dial(number)
  return askOutcome<void>({
    title: '拨号',
    lines: [number, '在手机上，这里会打开拨号盘。'],
    choices: [{ text: '返回 Zentrovi', outcome: undefined, main: true }],
  })
}
