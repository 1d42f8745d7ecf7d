import { onStage } from '@/phone/stage'
import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { settings } from '@/settings'

declare global {
  interface AppStorage {
    hasAgreedPrivacy: boolean
  }
}

/** Whether the user accepts the privacy policy. On Android nothing else of the app runs before; an iPhone doesn't ask. */
export async function askConsent() {
  if (settings.platform === 'ios' || storage.get('hasAgreedPrivacy')) return true
  const agreed = await onStage<boolean>(() => loadCode(() => import('./ConsentPrompt.vue'), Infinity))
  if (agreed) storage.set('hasAgreedPrivacy', true)
  return agreed
}
