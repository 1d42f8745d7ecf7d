import { loadCode } from '@/runtime/load'
import { onPhone } from './device'
import { keep, toDataUrl } from './files'
import { shareOnPhone } from './sharing'
import { choose } from './stage'
import { platform } from './system'

/** Below Android's folder of documents. An iPhone has one for each app. */
const folder = platform === 'android' ? '731_qk/download/' : ''

/** Where the phone's file manager shows what was saved. */
export const documentFolder = `/Documents/${folder}`

/** Writes a file to the phone: among the user's documents, or where the phone may clear it away. */
async function write(name: string, content: Blob, place: 'Documents' | 'Cache') {
  const { Directory, Filesystem } = await loadCode(() => import('@capacitor/filesystem'))
  const [, data = ''] = (await toDataUrl(content)).split(',')
  // Whoever attached a file to something has named it: it must not lead elsewhere.
  const file = name.replace(/[/\\]/g, '_')
  const path = place === 'Documents' ? folder + file : file
  return (await Filesystem.writeFile({ path, data, directory: Directory[place], recursive: true })).uri
}

/** Keeps a file where the user finds it. Answers what opens it. */
export async function saveDocument(name: string, content: Blob) {
  if (onPhone) return write(name, content, 'Documents')
  const address = URL.createObjectURL(content)
  keep(address, name)
  return address
}

/** How an iPhone and Android say that nothing opens a document. */
const noViewer = ['OS-PLUG-FLVW-0008', 'OS-PLUG-FLVW-0010']

async function openOnPhone(path: string) {
  const { FileViewer } = await loadCode(() => import('@capacitor/file-viewer'))
  try {
    await FileViewer.openDocumentFromLocalPath({ path })
  } catch (failure) {
    if (!noViewer.includes((failure as { code?: string }).code ?? '')) throw failure
    const wantsToShare = await choose({
      title: '手机上没有能打开此文件的应用',
      choices: [
        { text: '发送到其他应用', outcome: true, main: true },
        { text: '取消', outcome: false },
      ],
    })
    if (wantsToShare) await shareOnPhone({ files: [path] })
  }
}

/**
 * Shows a document, by what `saveDocument` answered, in the phone's own viewer. A browser keeps it that has none, or opens
 * nothing so long after the tap.
 */
export async function openDocument(address: string, name: string) {
  if (onPhone) return openOnPhone(address)
  if (!navigator.pdfViewerEnabled || !window.open(address)) keep(address, name)
}

/** The same for a document that isn't kept. A browser shows PDF files alone: it keeps the others among its downloads. */
export async function viewDocument(content: Blob, name: string) {
  if (onPhone) return openOnPhone(await write(name, content, 'Cache'))
  if (!name.endsWith('.pdf')) return keep(URL.createObjectURL(content), name)
  // Whatever it says that it is, it is shown as nothing else.
  return openDocument(URL.createObjectURL(new Blob([content], { type: 'application/pdf' })), name)
}
