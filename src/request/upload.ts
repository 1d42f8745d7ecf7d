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

/** Uploads one file. `onProgress` gets the percentage. Resolves with the answer whatever its `code`. */
export function uploadCommonFile(file: File, onProgress?: (percent: number) => void) {
  return new Promise<ApiAnswer<UploadResult>>((resolve, reject) => {
    const token = storage.get('token')
    // Only this older interface reports progress.
    const request = new XMLHttpRequest()
    request.open('POST', `${settings.host}/api/common/upload`)
    request.setRequestHeader('token', token)
    request.setRequestHeader('userLatLng', JSON.stringify(storage.get('userLatLng') || {}))
    request.responseType = 'json'
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(Math.round((loaded / total) * 100))
    request.onload = () => {
      if (request.status === 401) endSession(token)
      if (request.response) resolve(request.response)
      else reject(new Error(request.statusText))
    }
    request.onerror = () => reject(new Error('请求失败'))
    const form = new FormData()
    form.append('file', file)
    request.send(form)
  })
}
