import type { LoginFrame, PingFrame, WsFrame } from '@contract'
import { storage } from '@/runtime/storage'
import { getDeviceType } from '@/tool'

const RECONNECT_DELAY = 3000

const position = () => storage.get('userLatLng') || ({ longitude: '', latitude: '' } as const)

/** Tells the backend whose connection this is. */
export const createLoginFrame = (): LoginFrame => ({
  conversationType: 'LOGIN',
  token: storage.get('token'),
  'device-type': getDeviceType(),
  ...position(),
})

const createPingFrame = (): PingFrame => ({ conversationType: 'PING', ...position() })

/** A connection to the backend that signs in, keeps itself alive and comes back after every drop. */
export class WebSocketClient {
  private socketTask?: WebSocket
  private heartbeatInterval?: ReturnType<typeof setInterval>
  private reconnectTimeOut?: ReturnType<typeof setTimeout>

  /** `timeout` is the time between two heartbeats. */
  constructor(
    private readonly url: string,
    private readonly timeout: number,
    private readonly receive: (frame: WsFrame) => void,
    private readonly onConnected: () => void,
  ) {
    this.connectSocketInit()
  }

  private connectSocketInit() {
    const socket = new WebSocket(this.url)
    socket.addEventListener('open', () => {
      this.send(createLoginFrame())
      this.onConnected()
      this.heartbeatInterval = setInterval(() => this.send(createPingFrame()), this.timeout)
    })
    socket.addEventListener('message', ({ data }) => this.receive(JSON.parse(data)))
    socket.addEventListener('close', () => this.reconnect())
    this.socketTask = socket
  }

  private reconnect() {
    clearInterval(this.heartbeatInterval)
    if (this.socketTask) this.reconnectTimeOut = setTimeout(() => this.connectSocketInit(), RECONNECT_DELAY)
  }

  /** False when the connection is down: the frame is lost then. */
  send(frame: object) {
    if (this.socketTask?.readyState !== WebSocket.OPEN) return false
    this.socketTask.send(JSON.stringify(frame))
    return true
  }

  /** Closes for good. */
  closeConnection() {
    clearInterval(this.heartbeatInterval)
    clearTimeout(this.reconnectTimeOut)
    this.socketTask?.close()
    this.socketTask = undefined
  }
}
