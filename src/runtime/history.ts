/**
 * The back key of a browser. A browser skips entries that were added without a tap, so the app adds one at its start
 * and lives on it. The back key leads from there to the floor below; the app closes what lies on top and returns by
 * itself. The entry also keeps the addresses of the open pages, for a reload and for whoever copies the address.
 */
type Addresses = readonly string[]

interface Entry {
  /** 0 is the floor. The app lives on 1, or higher up once an address was typed. */
  depth: number
  pages: Addresses
}

interface Handlers {
  /** The back key was pressed. Answers whether the app stays open. */
  onBack: () => boolean
  /** The user opened an address by hand or by a link. */
  onAddress: (address: string) => void
}

const entry = () => history.state as Entry | null
const typed = () => location.hash.slice(1)

let depth = 1
let pages: Addresses = []
/** Down to the floor and up again, without a back key. */
let detour = false

const write = () => history.replaceState({ depth, pages }, '', '#' + (pages.at(-1) ?? ''))

/** Keeps the addresses of the open pages, bottom to top. */
export function recordPages(addresses: Addresses) {
  pages = addresses
  // On the floor the app is on its way up again, or has been left.
  if (entry()?.depth !== 0) write()
}

/** A web page that was shown inside a page leaves entries of its own behind: the back key must not stop at them. */
export function skipInnerEntries() {
  if (!window.navigation?.canGoBack || !entry()?.depth) return
  detour = true
  navigation.back()
}

/** Answers what was open before a reload, or the address that the app was started with. */
export function startHistory({ onBack, onAddress }: Handlers): Addresses {
  addEventListener('popstate', () => {
    const from = depth
    depth = entry()?.depth ?? from + 1
    if (!entry()) onAddress(typed())
    else if (depth > from) write()
    else if (detour || onBack()) {
      detour = false
      if (depth) write()
      else history.forward()
    }
  })
  const before = entry()
  if (before?.depth) {
    depth = before.depth
    return (pages = before.pages)
  }
  pages = typed() ? [typed()] : []
  history.replaceState({ depth: 0, pages: [] }, '', '#')
  history.pushState({ depth, pages }, '', '#' + (pages[0] ?? ''))
  return pages
}
