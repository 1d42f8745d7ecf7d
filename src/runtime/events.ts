declare global {
  /** What each global event carries. Declared (in a `declare global` block) beside the code that emits it. */
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface AppEvents {}
}

type Handler<Name extends keyof AppEvents> = (payload: AppEvents[Name]) => void

const handlers = new Map<keyof AppEvents, Set<(payload: never) => void>>()

/** Listens until the returned function is called. Pages use `onEvent`, which ends with the page. */
export function on<Name extends keyof AppEvents>(name: Name, handler: Handler<Name>) {
  const listening = handlers.get(name) ?? new Set()
  handlers.set(name, listening.add(handler))
  return () => {
    listening.delete(handler)
  }
}

/** Listens for the next event only. */
export function once<Name extends keyof AppEvents>(name: Name, handler: Handler<Name>) {
  const stop = on(name, (payload) => {
    stop()
    handler(payload)
  })
  return stop
}

export function emit<Name extends keyof AppEvents>(name: Name, payload: AppEvents[Name]) {
  for (const handler of [...(handlers.get(name) ?? [])]) (handler as Handler<Name>)(payload)
}
