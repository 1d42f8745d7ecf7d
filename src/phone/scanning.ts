import { onStage } from './stage'

/** The text of one QR code. Rejects when the user leaves the scanner. */
export async function scanCode() {
  const text = await onStage<string>(() => import('./views/Scanner.vue'))
  if (!text) throw new Error('已取消扫码')
  return text
}
