import { loadCode } from '@/runtime/load'
import { onPhone } from './device'
import { keep, toDataUrl } from './files'

/** Writes a file to the phone: among the app's documents, or where the phone may clear it away. */
async function write(name: string, content: Blob, place: 'External' | 'Cache') {
  const { Directory, Filesystem } = await loadCode(() => import('@capacitor/filesystem'))
  const [, data = ''] = (await toDataUrl(content)).split(',')
  // Whoever attached a file to something has named it: it must not lead elsewhere.
  const path = name.replace(/[/\\]/g, '_')
  return (await Filesystem.writeFile({ path, data, directory: Directory[place] })).uri
}

/** Keeps a file in the app's own documents, which needs no permission. Answers what opens it. */
export async function saveDocument(name: string, content: Blob) {
  if (onPhone) return write(name, content, 'External')
  const address = URL.createObjectURL(content)
  keep(address, name)
  return address
}

/** Shows a document in the phone's own viewer. */
export async function openDocument(address: string) {
  if (!onPhone) return void window.open(address)
  const { FileViewer } = await loadCode(() => import('@capacitor/file-viewer'))
  await FileViewer.openDocumentFromLocalPath({ path: address })
}

/** The same for a document that isn't kept. A browser shows PDF files alone: it keeps the others among its downloads. */
export async function viewDocument(content: Blob, name: string) {
  if (onPhone) return openDocument(await write(name, content, 'Cache'))
  if (!name.endsWith('.pdf')) return keep(URL.createObjectURL(content), name)
  // Whatever it says that it is, it is shown as nothing else.
  const file = new Blob([content], { type: 'application/pdf' })
  if (!window.open(URL.createObjectURL(file))) throw new Error('No viewer')
}
