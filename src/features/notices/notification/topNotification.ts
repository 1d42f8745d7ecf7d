import { h, render } from 'vue'
import { giveSignal } from '@/phone/signals'
import TopNotification from './TopNotification.vue'

export interface BannerOptions {
  /** Shows the banner; otherwise the notice is only heard and felt. */
  inApp?: boolean
  voice?: boolean
  vibration?: boolean
  messageTitle?: string
  messageTime?: string
  messageContent?: string
  /** Address of a picture, shown round. */
  messageImage?: string
  /** A short text at the end of the content line. */
  identitySwitching?: string
  tap?: () => void
}

/** Drops a notice in from the top of the screen, whatever page shows. */
export function $appPush(options: BannerOptions) {
  giveSignal(options)
  if (!options.inApp) return
  const holder = document.createElement('div')
  document.getElementById('app')!.append(holder)
  const onClose = () => {
    render(null, holder)
    holder.remove()
  }
  render(h(TopNotification, { ...options, onClose }), holder)
}
