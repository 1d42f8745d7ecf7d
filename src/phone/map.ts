/*
 * Hands a place to the phone's map app through a `maps:` or `geo:` address, depending on the
 * platform. In a browser a dialog with a static map picture takes its place.
 */
import type { WorkAddress } from '@contract'
import { toast } from '@/runtime/feedback'
import { mapPicture } from './mapPicture'
import { onPhone } from './device'
import { openElsewhere } from './otherApps'
import { askOutcome } from './stage'
import { platform } from './system'

/** Shows a place on the phone's map, from where the user can go there. */
export async function openMap({ name, address, ...position }: WorkAddress) {
  if (onPhone) {
    // Latitude goes first, as in 24.5,118.1. Encoding the label keeps an & in a name from starting
    // another parameter.
    const place = `${position.latitude},${position.longitude}`
    const label = encodeURIComponent(name || address)
    const map = platform === 'ios' ? `maps://?ll=${place}&q=${label}` : `geo:${place}?q=${place}(${label})`
    return openElsewhere(map, () => toast('手机上没有地图应用', 3000))
  }
  return askOutcome<void>({
    title: name,
    image: mapPicture(position, 358),
    lines: [address, '在手机上，这里会打开地图应用。'],
    choices: [{ text: '返回 Zentrovi', outcome: undefined, main: true }],
  })
}
