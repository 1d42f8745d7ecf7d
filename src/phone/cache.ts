import { loadCode } from '@/runtime/load'
import { onPhone } from './device'

/** A browser keeps its cache to itself: the files that it has loaded for the app stand for it. */
const loaded = () => performance.getEntriesByType('resource') as PerformanceResourceTiming[]

/** What a phone has put aside for the app: photos that were taken, documents that were looked at. */
async function openFolder() {
  const { Directory, Filesystem } = await loadCode(() => import('@capacitor/filesystem'))
  const directory = Directory.Cache
  const { files } = await Filesystem.readdir({ path: '', directory })
  return {
    files: files.filter(({ type }) => type === 'file'),
    remove: (path: string) => Filesystem.deleteFile({ path, directory }),
  }
}

/** Bytes. */
export async function cacheSize() {
  if (onPhone) return (await openFolder()).files.reduce((sum, { size }) => sum + size, 0)
  return loaded().reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
}

export async function clearCache() {
  if (!onPhone) return performance.clearResourceTimings()
  const { files, remove } = await openFolder()
  await Promise.all(files.map(({ name }) => remove(name)))
}
