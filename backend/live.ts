import type { WebSocket } from 'ws'
import { record, text } from './read'
import type { Store } from './store'

/** The open sockets, each with the session that it signed in with. */
export class Live {
  private readonly sockets = new Map<WebSocket, string>()

  constructor(private readonly store: Store) {}

  /** Takes a new connection. A frame that can't be read is dropped. */
  accept(socket: WebSocket) {
    socket.on('message', (message) => {
      try {
        this.receive(socket, record(JSON.parse(String(message))))
      } catch {
        /* A foreign frame changes nothing. */
      }
    })
    socket.on('close', () => this.sockets.delete(socket))
  }

  private receive(socket: WebSocket, frame: Partial<Record<string, unknown>>) {
    if (frame.conversationType === 'LOGIN') this.sockets.set(socket, text(frame.token))
  }

  /** Sends a frame to every place where the user is signed in. */
  send(userId: number, name: string, data: unknown) {
    const tokens = new Set(
      this.store.sessions.filter((s) => s.userId === userId && !s.kicked).map((s) => s.token),
    )
    this.sendWhere((token) => tokens.has(token), name, data)
  }

  sendToSession(session: string, name: string, data: unknown) {
    this.sendWhere((token) => token === session, name, data)
  }

  private sendWhere(wanted: (token: string) => boolean, name: string, data: unknown) {
    for (const [socket, token] of this.sockets) if (wanted(token)) socket.send(JSON.stringify({ name, data }))
  }
}
