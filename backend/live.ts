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

/** The open sockets, each with the session that it signed in with. */
export class Live {
  private readonly sockets = new Map<WebSocket, string>()

  constructor(private readonly sessions: Table<Session>) {}

  /** Takes a new connection. What its signed-in user says goes to `take`. A frame that can't be read is dropped. */
  accept(socket: WebSocket, take: (userId: number, frame: Frame) => void) {
    socket.on('message', (message) => {
      try {
        const frame = record(JSON.parse(String(message)))
        if (frame.conversationType === 'LOGIN') this.signIn(socket, text(frame.token))
        const token = this.sockets.get(socket)
        const session = this.sessions.find((session) => session.token === token && !session.kicked)
        if (session) take(session.userId, frame)
      } catch {
        /* A foreign frame changes nothing. */
      }
    })
    socket.on('close', () => this.sockets.delete(socket))
  }

  private signIn(socket: WebSocket, token: string) {
    this.sockets.set(socket, token)
    // Signed in elsewhere before this socket was there to hear of it.
    const session = this.sessions.find((session) => session.token === token)
    if (session?.kicked) this.tellKicked(session)
  }

  /** Sends a frame to every place where the user is signed in. */
  send(userId: number, name: string, data: unknown) {
    const tokens = new Set(this.sessions.filter((s) => s.userId === userId && !s.kicked).map((s) => s.token))
    this.sendWhere((token) => tokens.has(token), name, data)
  }

  /** Tells the device of a session that it was ended, and why. */
  tellKicked(session: Session) {
    this.sendWhere((token) => token === session.token, 'onSystemEmergencyMessage', kickOf(session))
  }

  private sendWhere(wanted: (token: string) => boolean, name: string, data: unknown) {
    for (const [socket, token] of this.sockets) if (wanted(token)) socket.send(JSON.stringify({ name, data }))
  }
}
