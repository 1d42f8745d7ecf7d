import { loadCode } from '@/runtime/load'
import { onPhone } from './device'

/** A browser keeps its cache to itself: the files that it has loaded for the app stand for it. */
const loaded = () => performance.getEntriesByType('resource') as PerformanceResourceTiming[]

/** What a phone has put aside for the app: loaded pictures, photos that were taken, documents that were looked at. */
async function openFolder() {
  const { Directory, Filesystem } = await loadCode(() => import('@capacitor/filesystem'))
  const directory = Directory.Cache
  const list = async (path: string) => (await Filesystem.readdir({ path, directory })).files
  async function sizeOf(path: string): Promise<number> {
    const sizes = (await list(path)).map(({ name, type, size }) =>
      // A folder may go while it is looked at.
      type === 'directory' ? sizeOf(`${path}/${name}`).catch(() => 0) : size,
    )
    return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  }
  async function clear() {
    const removals = (await list('')).map(({ name: path, type }) =>
      type === 'directory'
        ? Filesystem.rmdir({ path, directory, recursive: true })
        : Filesystem.deleteFile({ path, directory }),
    )
    // What is in use stays, and doesn't hold back the others.
    await Promise.allSettled(removals)
  }
  return { size: () => sizeOf(''), clear }
}

/** Bytes. */
export async function cacheSize() {
  if (onPhone) return (await openFolder()).size()
  return loaded().reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
}

export async function clearCache() {
  if (onPhone) await (await openFolder()).clear()
  else performance.clearResourceTimings()
}
