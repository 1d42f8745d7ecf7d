import type { Id } from '@contract'
import { knownPosition } from '@/app/position'
import { toast } from '@/runtime/feedback'

interface Origin {
  latitude: Id
  longitude: Id
}

/** Where a search of what is near begins: at the place that its page was handed, or else where the phone is. Says so when nobody knows. */
export async function searchOrigin(handed: Origin): Promise<Origin | undefined> {
  if (handed.latitude) return handed
  const position = await knownPosition()
  if (!position) return void toast('位置获取失败')
  return { latitude: position.latitude, longitude: position.longitude }
}
