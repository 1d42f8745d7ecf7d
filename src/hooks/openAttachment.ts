import { wholeAddress } from '@/app/globalData'
import { dialog } from '@/app/dialog'
import { viewDocument } from '@/phone/documents'
import { isDocument } from '@/phone/fileName'
import { previewPictures } from '@/phone/preview'
import { downloadFile } from '@/request/download'
import { hideLoading, showLoading } from '@/runtime/feedback'

export interface Attachment {
  name: string
  /** "pdf" and "word" are documents, everything else is a picture. */
  type: string
  /** Whole, or as it is stored. */
  address: string
}

/** Opens what is attached to something: a document in the phone's viewer, a picture full screen. */
export async function openAttachment({ name, type, address }: Attachment) {
  const whole = wholeAddress(address)
  if (!isDocument(type)) return previewPictures([whole])
  const stop = new AbortController()
  showLoading('加载中...', { mask: true, cancel: () => stop.abort() })
  try {
    // What had failed to upload has no address: the site itself would open.
    if (whole === wholeAddress('')) throw new Error('No address')
    const content = await downloadFile(whole, { signal: stop.signal })
    const [ending] = /^pdf$/i.test(type) ? ['.pdf'] : (/\.docx?$/i.exec(new URL(whole).pathname) ?? ['.docx'])
    await viewDocument(content, name + ending)
  } catch {
    if (!stop.signal.aborted) dialog.alert({ title: '提示', content: '文件预览失败，请稍后再试' })
  } finally {
    hideLoading()
  }
}
