import { apiPost } from '@/request/api'
import { storage } from '@/runtime/storage'

/** Whether somebody is signed in. Asked before every step that needs a user. */
export async function checkToken() {
  if (!storage.get('token')) return false
  try {
    return (await apiPost('/token/check')).code === 1
  } catch {
    // A refused session is gone by now. Without an answer the step itself finds out.
    return !!storage.get('token')
  }
}
