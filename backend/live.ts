import type { WsFrames } from '@contract'
import type { WebSocket } from 'ws'
import { withAddresses } from './addresses'
import { record, text } from './read'
import type { Session } from './records'
import type { Table } from './table'

/** What the device of a kicked session is told. */
const kickOf = ({ token, kicked }: Session) => ({
  type: 'TIMKickedElem',
  message: { msg: kicked ?? '', token },
})

type Frame = ReturnType<typeof record>

interface Device {
  socket: WebSocket
  /** Where it reaches the backend. */
  origin: string
  /** The session that it signed in with. */
  token?: string
}

const give = <Name extends keyof WsFrames>({ socket, origin }: Device, name: Name, data: WsFrames[Name]) =>
  socket.send(JSON.stringify({ name, data: withAddresses(data, origin) }))

/** The open sockets. */
export class Live {
  private readonly devices = new Set<Device>()

  constructor(private readonly sessions: Table<Session>) {}

  /** Takes a new connection. What its signed-in user says goes to `take`. A frame that can't be read is dropped. */
  accept(socket: WebSocket, origin: string, take: (userId: number, frame: Frame) => void) {
    const device: Device = { socket, origin }
    socket.on('message', (message) => {
      try {
        const frame = record(JSON.parse(String(message)))
        if (frame.conversationType === 'LOGIN') device.token = text(frame.token)
        const { token } = device
        const session = this.sessions.find((session) => session.token === token)
        if (session && !session.kicked) take(session.userId, frame)
      } catch {
        /* A foreign frame changes nothing. */
      }
    })
    this.devices.add(device)
    socket.on('close', () => this.devices.delete(device))
  }

  /** Sends a frame to every place where the user is signed in. */
  send<Name extends keyof WsFrames>(userId: number, name: Name, data: WsFrames[Name]) {
    const tokens = new Set(this.sessions.filter((s) => s.userId === userId && !s.kicked).map((s) => s.token))
    this.sendWhere((token) => tokens.has(token), name, data)
  }

  /** Tells the device of a session that it was ended, and why. */
  tellKicked(session: Session) {
    this.sendWhere((token) => token === session.token, 'onSystemEmergencyMessage', kickOf(session))
  }

  private sendWhere<Name extends keyof WsFrames>(
    wanted: (token: string) => boolean,
    name: Name,
    data: WsFrames[Name],
  ) {
    for (const device of this.devices) if (device.token && wanted(device.token)) give(device, name, data)
  }
}
