import { registerPlugin } from '@capacitor/core'
import type { CapacitorBarcodeScannerPlugin } from '@capacitor/barcode-scanner'
import { onPhone } from './device'
import { onStage } from './stage'
import { offerSettings } from './system'

// Its package would bring a browser's scanner too.
const scanner = registerPlugin<CapacitorBarcodeScannerPlugin>('CapacitorBarcodeScanner')

/** QR codes alone, by the camera at the back, however the phone is held. An iPhone wants to be told all of it. */
const request = {
  hint: 0,
  cameraDirection: 1,
  scanOrientation: 3,
  scanInstructions: ' ',
  scanButton: false,
} as const

const NO_CAMERA = 'OS-PLUG-BARC-0007'

async function scanOnPhone() {
  try {
    return (await scanner.scanBarcode(request)).ScanResult
  } catch (failure) {
    if ((failure as { code?: string }).code === NO_CAMERA) await offerSettings('未授权相机权限，无法扫码')
    throw failure
  }
}

/** The text of one QR code. Rejects when the user leaves the scanner. */
export async function scanCode() {
  const text = onPhone ? await scanOnPhone() : await onStage<string>(() => import('./views/Scanner.vue'))
  if (!text) throw new Error('已取消扫码')
  return text
}
