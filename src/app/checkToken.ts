import { apiPost } from '@/request/api'
import { currentLoading, hideLoading, showLoading } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'

/** Whether somebody is signed in. Asked before every step that needs a user. */
export async function checkToken() {
  if (!storage.get('token')) return false
  // On a good line nothing flickers, and what somebody else shows stays.
  let own: unknown
  const late = setTimeout(() => {
    if (currentLoading.value) return
    showLoading()
    own = currentLoading.value
  }, 300)
  try {
    return (await apiPost('/token/check')).code === 1
  } catch {
    // A refused session is gone by now. Without an answer the step itself finds out.
    return !!storage.get('token')
  } finally {
    clearTimeout(late)
    if (own && currentLoading.value === own) hideLoading()
  }
}
