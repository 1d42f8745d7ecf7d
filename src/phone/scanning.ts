import { registerPlugin } from '@capacitor/core'
import type { CapacitorBarcodeScannerPlugin } from '@capacitor/barcode-scanner'
import { onPhone } from './device'
import { onStage } from './stage'

// Its package would bring a browser's scanner too.
const scanner = registerPlugin<CapacitorBarcodeScannerPlugin>('CapacitorBarcodeScanner')

/** The phone's own scanner, for QR codes alone, with the camera at the back and however the phone is held. */
const scanOnPhone = async () =>
  (await scanner.scanBarcode({ hint: 0, cameraDirection: 1, scanOrientation: 3, scanInstructions: ' ' }))
    .ScanResult

/** The text of one QR code. Rejects when the user leaves the scanner. */
export async function scanCode() {
  const text = await (onPhone ? scanOnPhone() : onStage<string>(() => import('./views/Scanner.vue')))
  if (!text) throw new Error('已取消扫码')
  return text
}
