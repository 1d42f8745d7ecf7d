/*
 * Downloads a file from the backend with the user's token, saves it among the app's documents and
 * asks whether to open it. Declining shows where the file lies instead.
 */
import { dialog } from '@/app/dialog'
import { documentFolder, openDocument, saveDocument } from '@/phone/documents'
import { platform } from '@/phone/system'
import { downloadFile } from '@/request/download'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import { settings } from '@/settings'

interface FileRequest {
  /** Path and query below the backend's API. */
  url: string
  /** "pdf" */
  suffix: string
}

function offerToOpen(address: string, name: string) {
  // On iOS the place is named by folder, elsewhere by the file's full path.
  const place = platform === 'ios' ? '“文件”应用的Zentrovi文件夹' : documentFolder + name
  dialog.confirm({
    title: '文件加载完成',
    content: '点击打开预览',
    confirmText: platform === 'ios' ? '打开文件' : '确定',
    confirm: () => openDocument(address, name),
    cancel: () => toast(`简历下载成功,文件保存到${place}`, 3000),
  })
}

/** Saves a file into the app's documents and offers to open it. */
async function download({ url, suffix }: FileRequest) {
  showLoading('简历加载中')
  try {
    const content = await downloadFile(`${settings.host}/api${url}`, {
      headers: { token: storage.get('token') },
    })
    // The time in milliseconds keeps later downloads from sharing a name.
    const name = `${Date.now()}.${suffix}`
    // The dialog isn't awaited, so the loading sign goes away while it is still open.
    offerToOpen(await saveDocument(name, content), name)
  } catch {
    toast('文件下载失败')
  } finally {
    hideLoading()
  }
}

export const UseFileDownloadHooks = () => ({ download })
