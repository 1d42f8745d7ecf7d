/*
 * Turns the ending of the phone's share sheet into one of three words instead of an exception.
 */
import type { ShareOptions } from '@capacitor/share'
import { loadCode } from '@/runtime/load'
import { isCancelled } from './device'

export type ShareOutcome = 'done' | 'cancelled' | 'failed'

/** The phone's share sheet, where WeChat stands among the others. */
export async function shareOnPhone(message: ShareOptions): Promise<ShareOutcome> {
  // This stays outside the `try`: a rejected load reaches the caller and isn't reported as
  // 'failed'.
  const { Share } = await loadCode(() => import('@capacitor/share'))
  try {
    await Share.share({ dialogTitle: '分享到', ...message })
    return 'done'
  } catch (failure) {
    return isCancelled(failure) ? 'cancelled' : 'failed'
  }
}
