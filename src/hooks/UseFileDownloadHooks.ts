import { dialog } from '@/app/dialog'
import { documentFolder, openDocument, saveDocument } from '@/phone/documents'
import { platform } from '@/phone/system'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import { settings } from '@/settings'

interface FileRequest {
  /** Path and query below the backend's API. */
  url: string
  /** "pdf" */
  suffix: string
}

/** A file that the backend writes on request. Of its answer only the status counts. */
async function fetchFile(url: string) {
  const reply = await fetch(`${settings.host}/api${url}`, {
    headers: { token: storage.get('token') },
    signal: AbortSignal.timeout(30_000),
  })
  if (reply.status !== 200) throw reply
  return reply.blob()
}

function offerToOpen(address: string, name: string) {
  const confirm = () => openDocument(address, name)
  const title = '文件加载完成'
  if (platform === 'ios')
    dialog.confirm({
      title,
      content: '如需保存到本地，需要打开文件点击储存',
      confirmText: '打开文件',
      confirm,
    })
  else
    dialog.confirm({
      title,
      content: '点击打开预览',
      confirm,
      cancel: () => toast(`简历下载成功,文件保存到${documentFolder}${name}`, 3000),
    })
}

/** Saves a file into the app's documents and offers to open it. */
async function download({ url, suffix }: FileRequest) {
  showLoading('简历加载中')
  try {
    const content = await fetchFile(url)
    const name = `${Date.now()}.${suffix}`
    offerToOpen(await saveDocument(name, content), name)
  } catch {
    toast('文件下载失败')
  } finally {
    hideLoading()
  }
}

export const UseFileDownloadHooks = () => ({ download })
