/**
 * Keeps the browser's history in step with the open pages, so that its back button, a reload and a copied
 * address work. Each entry holds the addresses of all pages that were open, bottom to top; the entry below the
 * first page is empty, so that the back button reaches the app before it leaves it.
 */
type Entry = readonly string[]

interface Handlers {
  /** The user went back or forward to where these pages were open. */
  onMove: (addresses: Entry) => void
  /** The user opened an address by hand or by a link. */
  onAddress: (address: string) => void
}

const entry = () => (history.state ?? []) as Entry
const typed = () => location.hash.slice(1)

let wanted: Entry = []
/** On the way back to an earlier entry: the browser takes its time. */
let moving = false

function write() {
  const depth = entry().length
  if (depth > wanted.length) {
    moving = true
    history.go(wanted.length - depth)
    return
  }
  if (entry().some((address, i) => address !== wanted[i]))
    history.replaceState(wanted.slice(0, depth), '', '#' + wanted[depth - 1])
  for (let length = depth + 1; length <= wanted.length; length++)
    history.pushState(wanted.slice(0, length), '', '#' + wanted[length - 1])
}

/** Makes the history end with the given pages. */
export function recordPages(addresses: Entry) {
  wanted = addresses
  if (!moving) write()
}

/** Answers what was open before a reload, or the address that the app was started with. */
export function startHistory({ onMove, onAddress }: Handlers): Entry {
  addEventListener('popstate', () => {
    if (moving) {
      moving = false
      write()
    } else if (history.state) onMove(entry())
    else onAddress(typed())
  })
  if (entry().length) return entry()
  const address = typed()
  history.replaceState([], '', '#')
  return address ? [address] : []
}
