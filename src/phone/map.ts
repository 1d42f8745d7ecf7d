import type { WorkAddress } from '@contract'
import { mapPicture } from './mapPicture'
import { askOutcome } from './stage'

/** Shows a place on the phone's map, from where the user can go there. */
export const openMap = ({ name, address, ...position }: WorkAddress) =>
  askOutcome<void>({
    title: name,
    image: mapPicture(position, 358),
    lines: [address, '在手机上，这里会打开地图应用。'],
    choices: [{ text: '返回 Zentrovi', outcome: undefined, main: true }],
  })
