import type { WsFrames } from '@contract'
import type { WebSocket } from 'ws'
import { record, text } from './read'
import type { Session } from './records'
import type { Table } from './table'

/** What the device of a kicked session is told. */
export const kickOf = ({ token, kicked }: Session) => ({
  type: 'TIMKickedElem',
  message: { msg: kicked ?? '', token },
})

type Frame = ReturnType<typeof record>

const give = <Name extends keyof WsFrames>(socket: WebSocket, name: Name, data: WsFrames[Name]) =>
  socket.send(JSON.stringify({ name, data }))

/** The open sockets, each with the session that it signed in with. */
export class Live {
  private readonly sockets = new Map<WebSocket, string>()

  constructor(private readonly sessions: Table<Session>) {}

  /** Takes a new connection. What its signed-in user says goes to `take`. A frame that can't be read is dropped. */
  accept(socket: WebSocket, take: (userId: number, frame: Frame) => void) {
    socket.on('message', (message) => {
      try {
        const frame = record(JSON.parse(String(message)))
        if (frame.conversationType === 'PING') return give(socket, 'onHeartbeat', null)
        if (frame.conversationType === 'LOGIN') this.sockets.set(socket, text(frame.token))
        const token = this.sockets.get(socket)
        const session = this.sessions.find((session) => session.token === token)
        if (session && !session.kicked) take(session.userId, frame)
        // Its user must not believe that he was heard.
        else if (session) give(socket, 'onSystemEmergencyMessage', kickOf(session))
        else if (token) give(socket, 'onSessionEnded', { token })
      } catch {
        /* A foreign frame changes nothing. */
      }
    })
    socket.on('close', () => this.sockets.delete(socket))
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
    for (const [socket, token] of this.sockets) if (wanted(token)) give(socket, name, data)
  }
}
