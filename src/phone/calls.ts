import { askOutcome } from './stage'

/** Opens the dialer with the number filled in. The user places the call. */
export async function openDialer(number: string) {
  const call = await askOutcome<boolean>({
    title: '电话',
    lines: [number],
    choices: [
      { text: '呼叫', outcome: true, main: true },
      { text: '返回 Zentrovi', outcome: false },
    ],
  })
  if (call) location.href = `tel:${number}`
}
