import type { UserLatLng } from '@contract'
import type { User } from './records'
import type { Store } from './store'

/** One request, with the user that its token belongs to. */
export interface Call {
  store: Store
  /** Whoever reads what everybody may read. Absent for a visitor, and for whose session has ended. */
  user?: User
  /** Whoever asks for something of his own: absent for a visitor, but whose session has ended is asked to sign in. */
  caller?: User
  /** The signed-in user. A visitor is refused and asked to sign in. */
  me: User
  token: string
  position?: UserLatLng
  /** Where the request came in, such as `http://localhost:5173`. */
  origin: string
}

/** Fields as they arrive: known by name, their contents still to be read (see `read.ts`). */
export type Unchecked<Body> = { [Field in keyof Body]?: unknown }

/** An answer with a code of its own, such as "paid from the balance". */
export class Reply<Data> {
  constructor(
    readonly code: number,
    readonly data: Data,
    readonly msg = '',
  ) {}
}

/** The function behind each path: gives the data of a successful answer, a `Reply`, or refuses. */
export type Answers<Paths> = {
  [P in keyof Paths]: Paths[P] extends { body: infer Body; data: infer Data }
    ? (body: Unchecked<Body>, call: Call) => Data | Reply<Data> | Promise<Data | Reply<Data>>
    : never
}
