/** Ends a request with a code and a text for the user. */
export class Refusal extends Error {
  constructor(
    readonly msg: string,
    readonly code: number,
    readonly data: unknown,
    readonly status: number,
  ) {
    super(msg)
  }
}

/** Ends the request with a text for the user. */
export function refuse(msg: string, code = 0, data: unknown = null, status = 200): never {
  throw new Refusal(msg, code, data, status)
}
