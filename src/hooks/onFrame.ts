import type { WsFrame, WsFrames } from '@contract'
import { onBeforeUnmount } from 'vue'
import { MyImChat } from '@/request/myImChat'

/** Hears the backend's live frames of a name for as long as the page is open. */
export function onFrame<Name extends keyof WsFrames>(name: Name, listener: (frame: WsFrame<Name>) => void) {
  MyImChat.on(name, listener)
  onBeforeUnmount(() => MyImChat.off(name, listener))
}
