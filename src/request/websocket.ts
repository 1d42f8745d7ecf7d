import type { LoginFrame, PingFrame, WsFrame } from '@contract'
import { storage } from '@/runtime/storage'
import { getDeviceType } from '@/tool'

const RECONNECT_DELAY = 3000
/** Connecting takes several ways there and back. What takes longer begins anew. */
const CONNECTING_PATIENCE = 16_000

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
  private renewal?: ReturnType<typeof setTimeout>

  /** `timeout` is the time between two heartbeats. */
  constructor(
    private readonly url: string,
    private readonly timeout: number,
    private readonly receive: (frame: WsFrame) => void,
    private readonly onConnected: () => void,
    private readonly onHeartbeat: () => void,
  ) {
    this.connect()
  }

  /** Also in place of a connection that looks open and is dead. */
  connect() {
    this.closeConnection()
    const socket = (this.socketTask = new WebSocket(this.url))
    this.renewAfter(CONNECTING_PATIENCE)
    socket.addEventListener('open', () => {
      this.stopTimers()
      this.send(createLoginFrame())
      this.onConnected()
      this.heartbeatInterval = setInterval(() => {
        this.send(createPingFrame())
        this.onHeartbeat()
      }, this.timeout)
    })
    socket.addEventListener('message', ({ data }) => this.receive(JSON.parse(data) as WsFrame))
    socket.addEventListener('close', () => {
      if (socket !== this.socketTask) return
      this.stopTimers()
      this.renewAfter(RECONNECT_DELAY)
    })
  }

  /** Connects anew after a while, unless that is called off. */
  private renewAfter(delay: number) {
    this.renewal ??= setTimeout(() => this.connect(), delay)
  }

  private stopTimers() {
    clearInterval(this.heartbeatInterval)
    clearTimeout(this.renewal)
    this.renewal = undefined
  }

  /** False when the connection is down: the frame is lost then. */
  send(frame: object) {
    if (this.socketTask?.readyState !== WebSocket.OPEN) return false
    this.socketTask.send(JSON.stringify(frame))
    return true
  }

  /** Closes for good. */
  closeConnection() {
    this.stopTimers()
    this.socketTask?.close()
    this.socketTask = undefined
  }
}
