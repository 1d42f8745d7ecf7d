/**
 * Keeps the browser's history in step with the open pages, so that its back button, a reload and a copied
 * address work. Each entry holds the addresses of all pages that were open, bottom to top; the entry below the
 * first page is empty, so that the back button reaches the app before it leaves it.
 */
type Entry = string[]

interface Handlers {
  /** The user went back or forward to where these pages were open. */
  onMove: (addresses: string[]) => void
  /** The user opened an address by hand or by a link. */
  onAddress: (address: string) => void
}

const same = (a: Entry, b: Entry) => a.length === b.length && a.every((address, i) => address === b[i])
const entry = () => (history.state ?? []) as Entry
const typed = () => decodeURI(location.hash.slice(1))

let arrived: (() => void) | undefined
let steps = Promise.resolve()

function go(distance: number) {
  return new Promise<void>((resolve) => {
    arrived = resolve
    history.go(distance)
  })
}

/** Makes the history end with the given pages. */
export function recordPages(addresses: string[]) {
  steps = steps.then(async () => {
    const surplus = entry().length - addresses.length
    if (surplus > 0) await go(-surplus)
    for (let depth = entry().length + 1; depth <= addresses.length; depth++)
      history.pushState(addresses.slice(0, depth), '', '#' + addresses[depth - 1])
    if (!same(entry(), addresses)) history.replaceState(addresses, '', '#' + addresses.at(-1))
  })
}

/** Answers what was open before a reload, or the address that the app was started with. */
export function startHistory({ onMove, onAddress }: Handlers): string[] {
  addEventListener('popstate', () => {
    if (arrived) {
      arrived()
      arrived = undefined
    } else if (history.state) onMove(entry())
    else onAddress(typed())
  })
  if (entry().length) return entry()
  const address = typed()
  history.replaceState([], '', '#')
  return address ? [address] : []
}
