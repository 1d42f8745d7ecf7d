import type { ApiAnswer } from '@contract'
import { storage } from '@/runtime/storage'
import { settings } from '@/settings'
import { endSession } from './api'

export interface UploadResult {
  /** The stored path, which most forms send on. */
  url: string
  /** The full address, to show the file. */
  fullurl: string
}

/** An upload that stands still for so long is given up, so that nobody waits for ever. */
const longestSilence = 30_000

interface UploadOptions {
  onProgress?: (percent: number) => void
  /** What the form of the upload holds besides the file. */
  fields?: Record<string, string>
  /** Ends it, or keeps it from beginning. */
  signal?: AbortSignal
}

/** Uploads one file. No code is promised: it has arrived when the answer has the address that is needed. */
export function uploadCommonFile(file: File, { onProgress, fields = {}, signal }: UploadOptions = {}) {
  return new Promise<Partial<ApiAnswer<Partial<UploadResult> | null>>>((resolve, reject) => {
    const fail = () => reject(new Error('请求失败'))
    if (signal?.aborted) return fail()
    const token = storage.get('token')
    // Only this older interface reports progress.
    const request = new XMLHttpRequest()
    request.open('POST', `${settings.host}/api/common/upload`)
    request.setRequestHeader('token', token)
    request.setRequestHeader('userLatLng', JSON.stringify(storage.get('userLatLng') || {}))
    request.responseType = 'json'
    let silence = 0
    function listen() {
      clearTimeout(silence)
      silence = window.setTimeout(() => request.abort(), longestSilence)
    }
    request.upload.onprogress = ({ loaded, total }) => {
      listen()
      onProgress?.(Math.round((loaded / total) * 100))
    }
    request.onloadend = () => clearTimeout(silence)
    request.onload = () => {
      if (request.status === 401) endSession(token)
      if (request.response) resolve(request.response)
      else reject(new Error(request.statusText))
    }
    request.onerror = request.onabort = fail
    signal?.addEventListener('abort', () => request.abort())
    const form = new FormData()
    for (const [name, value] of Object.entries(fields)) form.append(name, value)
    form.append('file', file)
    request.send(form)
    listen()
  })
}
